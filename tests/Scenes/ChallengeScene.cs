using Shared.Packets;

namespace Scenes;

/// <summary>The season's challenge, some steps up.</summary>
public sealed class ChallengeScene : StageWindowScene
{
    private UIWindowStageChallenge window = null!;

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(1);
        yield return Check("the player's own row is in view", () => window.mListView.GetItemObject(36) is { Active: true });
    }

    internal static RSChallengeLobbyPacketBody Season(int steps) => new()
    {
        challengeIdx = 1,
        finalStep = (short)steps,
        trophy = steps * 10,
        rank = 37,
        season = UserManager.Instance.GetCurrentServerTimeLong() + 290_000,
        top100 =
        [
            .. Enumerable.Range(1, 100).Select(rank => new RankData
            {
                rank = rank, trophy = 300 - rank * 2, avatar = 100 + rank % 12 * 10, name = rank % 3 == 0 ? "Captain Pip" : "Marigold",
            }),
        ],
    };

    protected override void Open()
    {
        UserManager.Instance.SetChallengeInfo(Season(steps: 7));
        UserManager.Instance.SetChallengeRefreshTime();
        window = UIManager.Instance.OpenModalWindow<UIWindowStageChallenge>()!;
    }
}

/// <summary>The last season's prize.</summary>
public sealed class ChallengePrizeScene : StageWindowScene
{
    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        yield return Check("it is shown once", () => UserManager.Instance.GetChallengeLastRank() == 0);
    }

    protected override void Open()
    {
        UserManager.Instance.SetChallengeLastRank(37);
        UIManager.Instance.OpenModalWindow<UIChallengeRewardPopup>();
    }
}
