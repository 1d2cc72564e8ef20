/*
 * Tests the title at awkward moments: a second press, a slow server, a forced return between
 * scenes and a missing connection. Each test builds its own Visit, since it needs the title itself
 * or a special start, not the lobby that VisitTest offers. The common demand is that the player
 * ends at a screen he can use.
 */
using Tests.Game.Stage;

namespace Tests.Game.Account;

public sealed class TitleTests : WorldTest
{
    /// <summary>The curtain falls over the title when the town has answered. A press then left him in the dark for good.</summary>
    [Theory]
    [InlineData("play")]
    [InlineData("facebook")]
    public void ASecondPressNeverEndsInTheDark(string second)
    {
        // Tries a second press 0 to 11 frames after the first. Every round has its own subfolder,
        // so no computer remembers the player of the round before.
        const int LATEST = 12;
        for (int frames = 0; frames < LATEST; frames++)
        {
            using Visit visit = new(world, Path.Combine(folder, $"{frames}"));
            visit.WaitFor(() => visit.Title != null, "the title");
            UIWindowLogin title = visit.Title!;
            // Measured before the first click, because the button may be covered or gone
            // afterwards; the tap then goes to the place, whatever is there.
            Vector2 place = title.Node.FindChildRecursively(second)!.GetAll<TouchArea>().First().Middle;
            visit.Click(title, "play");
            visit.App.Step(frames);
            Touch.Tap(place);
            visit.App.StepFor(5);
            visit.WaitFor(() => !UIUtils.IsCurtainDown, $"light after a press {frames} frames later");
        }
    }

    [Fact]
    public void NobodyWaitsForHisTownInTheDark()
    {
        using Visit visit = new(world, folder);
        visit.WaitFor(() => visit.Title != null, "the title");
        // Only the lobby request is held up, by more than the 3 seconds stepped below, so the
        // check falls in the middle of the waiting.
        visit.App.Http.Delay = address => address.AbsolutePath.EndsWith("api/user/lobby") ? 5 : 0;
        visit.Click(visit.Title!, "play");
        visit.App.StepFor(3);
        Assert.Equal((GameSceneType.LoginScene, true, true),
            (GameSceneManager.Instance.GetCurSceneType(), UIUtils.IsLoadingShown, UIFade.IsFadeStateEnd(Fade.None)));
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // A slow answer must not be taken for a missing one, which would have put the game in
        // local mode.
        Assert.False(LocalModeManager.IsLocal);
    }

    /// <summary>He reads that he has signed in elsewhere just as one scene gives way to the next.</summary>
    [Theory]
    [InlineData(GameSceneType.LoginScene)]
    [InlineData(GameSceneType.StageScene)]
    public void WhoeverIsSentAwayBetweenTwoScenesFindsTheTitle(GameSceneType scene)
    {
        using Visit visit = new(world, folder);
        if (scene == GameSceneType.LoginScene)
        {
            visit.WaitFor(() => visit.Title != null, "the title");
            visit.Click(visit.Title!, "play");
        }
        else
        {
            visit.GoToLobby();
            visit.EnterStage();
            visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
            GameSceneManager.Instance.GamePlayEnd();
        }
        // The change has begun but the current scene is still the old one; the next check makes
        // sure that this narrow moment was hit.
        visit.WaitFor(() => GameSceneManager.Instance.IsChanging, "the way on");
        Assert.Equal(scene, GameSceneManager.Instance.GetCurSceneType());
        UIOptionPopup.SendLoginScene();
        visit.App.StepFor(10);
        Assert.NotNull(visit.Title);
    }

    /// <summary>Each button began a game in which no stage could be started.</summary>
    [Theory]
    [InlineData("play")]
    [InlineData("google")]
    public void WithoutAnyConnectionHeCanPlayAgainAfterALogout(string way)
    {
        using Visit visit = new(world, folder, () => App.Current.Http.IsCut = true);
        visit.GoToLobbyAlone();
        UIOptionPopup.SendLoginScene();
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.App.StepFor(1);
        visit.Click(visit.Title!, way);
        if (way != "play")
        {
            // Google cannot answer without a connection, so its error is closed first and "play"
            // has to work after it.
            visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "the reason");
            StageGame.Open<UINetworkErrorPopup>()!.Close();
            visit.App.StepFor(1);
            visit.Click(visit.Title!, "play");
        }
        visit.GoToLobbyAlone();
        visit.EnterStage();
        // Reaching the lobby is not enough: the stage must really start after the logout.
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
    }
}
