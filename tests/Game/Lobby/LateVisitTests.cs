/*
 * Disturbs the way from the title to the lobby, once with a midnight during loading and once with
 * a return to the title. Both tests press play and wait for a certain scene, so that the
 * disturbance falls between login and lobby.
 */
using Tests.Game.Account;

namespace Tests.Game.Lobby;

/// <summary>Something happens between the login and the lobby.</summary>
public sealed class LateVisitTests : WorldTest
{
    /// <summary>
    /// In microseconds, so ten seconds: more than the two that are left before midnight.
    /// </summary>
    private const long SLOW_LOADING = 10_000_000;

    [Fact]
    public void TheLobbyOpensWithAllEventsOfANewDay()
    {
        clock.Now = new DateTimeOffset(2026, 3, 3, 23, 59, 58, TimeSpan.Zero);
        using Visit visit = new(world, folder, () => Visit.RememberWins(40));
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.Click(visit.Title!, "play");
        visit.WaitFor(() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.PatchScene, "the loading");
        visit.App.Run(SLOW_LOADING);
        visit.GoToLobby();
        // Other signs may stand before these, so only the last two are compared.
        Assert.Equal(["bingo", "treasure"], visit.Lobby!.mLeftWidgetDataInfo.Node.GetAll<UIEventWidget>().Select(sign => sign.Node.Name).TakeLast(2));
    }

    /// <summary>He reads that he has signed in elsewhere, and closes the news while the game is still loading.</summary>
    [Fact]
    public void WhoeverIsLedToTheTitleFindsNoLobbyThere()
    {
        using Visit visit = new(world, folder);
        visit.WaitFor(() => visit.Title != null, "the title");
        visit.Click(visit.Title!, "play");
        // Waits for the scene only, not for its window, so that the lobby is still on its way when
        // he is sent back.
        visit.WaitFor(() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene, "the lobby's scene");
        UIOptionPopup.SendLoginScene();
        visit.WaitFor(() => visit.Title != null, "the title");
        Assert.Null(Visit.Open<UIWindowLobby>());
    }
}
