using Tests.Game.Stage;

namespace Tests.Game.Lobby;

/// <summary>Whatever is pressed in the lobby, and in all that opens from it, there is always a way back.</summary>
public class LobbyClickerTests
{
    private const float TEN_MINUTES = 600;

    /// <summary>Seconds after which a player would believe that the game hangs.</summary>
    private const float PATIENCE = 30;

    // On these days, all kinds of events take their turn.
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 4)]
    [InlineData(3, 10)]
    [InlineData(4, 17)]
    [InlineData(5, 23)]
    public void NeverGetsStuck(ulong seed, int days)
    {
        using StageGame game = new(seed, days: days);
        game.Enter();
        Rng hand = new(seed);
        double start = game.App.Now(Clock.Ui);
        double lastFree = start;
        while (game.App.Now(Clock.Ui) < start + TEN_MINUTES)
        {
            Hand.DoAnything(hand);
            game.App.Step(hand.Int(1, 25));
            // Stages have a clicker of their own.
            if (StageGame.IsPlaying)
                ComeBackFarther(game);
            if (game.IsFree)
                lastFree = game.App.Now(Clock.Ui);
            Assert.True(game.App.Now(Clock.Ui) - lastFree < PATIENCE, $"stuck since {lastFree:0.0} s: {game.Describe()}");
        }
        Assert.Empty(game.Errors);
        game.WaitFor(() => !game.App.Input.Locks.Any, "the last lock goes");
    }

    // Somebody who has come so far finds every door open that there is.
    private static void ComeBackFarther(StageGame game)
    {
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10030);
        GameSceneManager.Instance.GamePlayEnd();
        game.WaitFor(() => GameSceneManager.Instance.GetCurScene() is LobbyScene, "the lobby");
    }
}
