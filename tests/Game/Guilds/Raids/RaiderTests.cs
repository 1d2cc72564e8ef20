using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Guilds.Raids;

public sealed class RaiderTests() : VisitTest(() => Visit.RememberWins(70))
{
    private const int HUGO = 8104;

    [Fact]
    public void ABossWhoTurnsUpAfterAStageLeadsToTheGuildThatFightsHim()
    {
        WebManager.Instance.RequestGuildCreate("Cake Thieves", "", joinType: 0, joinLv: 0, badge: 1, language: 0, callback: null);
        visit.WaitFor(GuildManager.Instance.IsMyGuildLeader, "a guild");
        StageGame.Open<UIWindowLobby>()!.OnStageEnter();
        WaitFor<UIWindowStageReady>().OnStageStart();
        visit.WaitFor(() => PuzzleStageManager.Instance.IsPlayersTurn, "the stage");
        UIWindowGameResult result = UIManager.Instance.OpenModalWindow<UIWindowGameResult>(new UIGameReultData
        {
            mResult = StageEndData.WON, mGrade = 3, mIsSpawnRaidBoss = true, mNewBossId = HUGO, mNewBossLevel = 1,
        })!;
        visit.WaitFor(() => result.mRaidBoss is { Node.ActiveInTree: true }, "the boss");
        visit.App.StepFor(2);

        visit.Click(result, "to_guild");

        WaitFor<UIWindowGuild>();
    }
}
