/*
 * Puts a player's data into the game's shared managers and opens one window on top of them. The
 * base class does the common part in Build and calls Open as its last act; each scene below
 * supplies Open, and Steps that first wait for the window to settle and then check it. Scenes that
 * need the window again keep it in a field, which Open fills and the steps' lambdas read later.
 * Since the managers are shared, Open may overwrite what Build has set, as some scenes do.
 */
using Game.Tools;
using Shared.Packets;
using Shared.Rows;

namespace Scenes;

/// <summary>A player with some helpers stands before or after a stage.</summary>
public abstract class StageWindowScene : VisualScene
{
    /// <summary>
    /// The ids become the keys of the inventory, so they must differ: ToDictionary throws at a
    /// duplicate. 100 has to be among them, as it is the one equipped below.
    /// </summary>
    private static readonly short[] Helpers = [100, 110, 120, 130, 140, 150, 160, 170];

    protected override void Build(Node root)
    {
        LoadedGame.Prepare(App.Fonts.Language);
        Parts.Ground(root, "#7cc4e8");
        UserManager user = UserManager.Instance;
        // The levels are spread by the id and stay between 4 and 10: 100 gives 10 % 7 + 4 = 7, 130
        // gives 6 + 4 = 10, and 140 gives 0 + 4 = 4.
        user.SetInvenInfo(ItemType.Character, Helpers.ToDictionary(
            id => (int)id, Inventory (id) => new Character { mIndex = id, mLevel = (short)(id / 10 % 7 + 4) }));
        user.SetEquip(100);
        user.SetBestStageIndex(StageModeType.Normal, 10030);
        user.SetClearStage(new StageClearInfo { mIndex = 10022, mGrade = 2 });
        user.SetLastSelectStage(StageModeType.Normal, 10022);
        AdManager.Instance.SetRecords(new AdRewardData());
        // Comes last, so that the window finds the player, the helpers and the chosen stage in
        // place.
        Open();
    }

    /// <summary>
    /// Runs at the end of Build, and again in the scenes that hand it over as the cancel action. It
    /// must therefore bear being repeated.
    /// </summary>
    protected abstract void Open();
}

/// <summary>The window before a stage.</summary>
public sealed class ReadyScene : StageWindowScene
{
    /// <summary>
    /// Passing Open as the cancel action brings the window back when it is cancelled, so the scene
    /// isn't left empty.
    /// </summary>
    protected override void Open() => UIWindowStageReady.Open(retry: false, enter: () => { }, cancel: Open);

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        yield return Check("it is open", () => UIManager.Instance.GetTopUI() is UIWindowStageReady);
    }
}

/// <summary>The list from which a helper is chosen.</summary>
public sealed class HelpersScene : StageWindowScene
{
    private UIWindowStageReady window = null!;

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        yield return Do("open the list", () => Touch.Click(window.Node.Find("window/body/helper/change_room/change")!));
        yield return Wait(0.4f);
        // Items count from 0, so 1 is the second.
        yield return Do("choose the second", () => Touch.Click(window.mCharacterList.GetItemObject(1)!));
        yield return Wait(0.4f);
        // Build has equipped 100, so any other buddy shows that the choice got through to the
        // UserManager.
        yield return Check("somebody else comes along", () => UserManager.Instance.GetBuddy() != 100);
        yield return Do("open it again", () => Touch.Click(window.Node.Find("window/body/helper/change_room/change")!));
        yield return Wait(0.4f);
    }

    /// <summary>
    /// The field is set anew at each opening, so the steps don't hold on to a window that was
    /// cancelled.
    /// </summary>
    protected override void Open() => window = UIWindowStageReady.Open(retry: false, enter: () => { }, cancel: Open)!;
}

/// <summary>A stage was won.</summary>
public sealed class ResultScene : StageWindowScene
{
    private UIWindowGameResult window = null!;

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(1);
        yield return Check("the first star has landed", () => window.Node.FindDeep("one")!.Active);
        yield return Wait(1.5f);
        // The sum of the two scores given in Open, 128450 + 6320 = 134770. The check is repeated
        // while the figure is still counting up, until its patience ends.
        yield return Check("the score is counted", () => window.mScoreText!.Text == "134,770");
        yield return Check("the helper is glad", () => window.mFriendPlace!.Get<StoryFace>(Search.Below)?.mLook == "happy");
    }

    /// <summary>
    /// The checks depend on these numbers: a change to either score changes the text that is
    /// expected above.
    /// </summary>
    protected override void Open() => window = UIManager.Instance.OpenModalWindow<UIWindowGameResult>(new UIGameReultData
    {
        mResult = 1,
        mGrade = 3,
        mStageId = 10022,
        mFirstClear = true,
        mEventRate = 1,
        mScore = 128450,
        mEvnetScore = 6320,
        mHartCount = 1,
        received =
        [
            new RewardItem { itemId = (int)GoodsType.Gold, quantity = 250 },
            new RewardItem { itemId = (int)GoodsType.Star, quantity = 3 },
            new RewardItem { itemId = 1100, quantity = 4 },
        ],
    })!;
}

/// <summary>Moves have run out.</summary>
public sealed class ContinueScene : StageWindowScene
{
    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        // The pattern asks for the type and the state of the offer at once, and a missing window
        // fails it without throwing.
        yield return Check("there is an offer", () => UIManager.Instance.GetTopUI() is UIMissionContinuePopup { mOffer.Active: true });
    }

    protected override void Open() => UIMissionContinuePopup.Open(continueCount: 0);
}

/// <summary>Moves have run out, and so have the offers.</summary>
public sealed class LostScene : StageWindowScene
{
    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        yield return Check("there is none left", () => UIManager.Instance.GetTopUI() is UIMissionContinuePopup { mOffer.Active: false });
    }

    /// <summary>
    /// The same window as in ContinueScene, but with a count of 3 in place of 0, at which the offer
    /// is no longer active.
    /// </summary>
    protected override void Open() => UIMissionContinuePopup.Open(continueCount: 3);
}

/// <summary>Somebody sings in place of an advert.</summary>
public sealed class AdvertScene : StageWindowScene
{
    private bool isPaid;

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        // The callback given in Open is what sets the flag, so this fails if the window pays
        // within the first 0.6 seconds.
        yield return Check("nothing is paid yet", () => !isPaid);
    }

    protected override void Open() => UIManager.Instance.OpenModalWindow<UIAdLoadingPopup>()!.SetInfo(() => isPaid = true);
}

/// <summary>The star map.</summary>
public sealed class StarsScene : StageWindowScene
{
    private UIWindowStarCollection window = null!;
    private short chosen;

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        yield return Do("look at those with missing stars", () => Touch.Click(window.Node.Find("window/tabs/missing_off")!));
        // The list at index 1 belongs to the tab that was tapped just before, and its item 0 is
        // the first stage with a star missing.
        yield return Do("tap the first", () => Touch.Click(window.mListViewArray[1].GetItemObject(0)!));
        // 10002 is the first stage in the loop below with a grade under 3, and it arrives here
        // through the window's callback.
        yield return Check("it is played", () => chosen == 10002);
        yield return Do("look at all", () => Touch.Click(window.Node.Find("window/tabs/all_off")!));
        yield return Wait(0.2f);
    }

    protected override void Open()
    {
        // Stages whose number leaves 2 when divided by 5 get two stars and the others three:
        // 10002, 10007 and so on to 10027, six in all. 10022 is among them and keeps the grade
        // that Build gave it.
        for (short stage = 10001; stage <= 10030; stage++)
            UserManager.Instance.SetClearStage(new StageClearInfo { mIndex = stage, mGrade = (short)(stage % 5 == 2 ? 2 : 3) });
        window = UIManager.Instance.OpenModalWindow<UIWindowStarCollection>()!;
        window.SetChangeStageSceneEvent((_, stage) => chosen = stage, tab: 0);
    }
}

/// <summary>The stages of the day.</summary>
public sealed class GuestsScene : StageWindowScene
{
    private UISpecialStageReady window = null!;

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        // Slot 0 holds the mission with grade 3, which has no star left to give, so the choice
        // should fall on slot 1 with grade 1.
        yield return Check("the first with stars to give is chosen", () => window.mSlots[1].mSelect!.Active);
    }

    protected override void Open()
    {
        window = UIManager.Instance.OpenModalWindow<UISpecialStageReady>()!;
        window.SetDataInfo(1, UserManager.Instance.GetCurrentServerTimeLong() + 50_000,
            [new SpecialMission { id = 13001, grade = 3 }, new SpecialMission { id = 13002, grade = 1 }, new SpecialMission { id = 13003 }]);
    }
}

/// <summary>The window before a fight against a boss.</summary>
public sealed class RaidReadyScene : StageWindowScene
{
    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        yield return Check("it is open", () => UIManager.Instance.GetTopUI() is UIWindowStageReady);
    }

    protected override void Open()
    {
        // The stage is taken from the table's first row and not written down, so it exists
        // whatever the table holds, as long as it isn't empty; First throws if it is.
        short stage = (short)GameTableManager.Instance.Rows<RaidStageTable>().First().index;
        GuildManager.Instance.SetRaidInfo(8102, 0, [new RaidBossData { bossKey = 1, bossId = 8102, lv = 3 }]);
        // Replaces the normal stage chosen in Build. The bossKey has to match the one in the
        // raid's data above, or the two would speak of different bosses.
        UserManager.Instance.SetLastSelectStage(StageModeType.Raid, stage, bossKey: 1);
        UIWindowStageReady.Open(retry: false, enter: () => { }, cancel: Open);
    }
}

/// <summary>The window before an errand.</summary>
public sealed class ErrandReadyScene : StageWindowScene
{
    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(0.6f);
        yield return Check("it is open", () => UIManager.Instance.GetTopUI() is UIWindowStageReady);
    }

    protected override void Open()
    {
        // The town is filled before it receives its errands, and the errands come before the
        // current one is asked for.
        TownKickStart.Fill(floors: 4, steps: 0);
        LobbyBGManager town = LobbyBGManager.Instance;
        town.ReceiveSubMissions(
            UserManager.Instance.GetCurrentServerTimeLong() + 50_000,
            [.. GameTableManager.Instance.Rows<SubMissionTable>().Take(3).Select(row => new SubMission { missionId = row.index, done = 1 })], null);
        // Without a current errand this becomes null. It is set before mLastSubMissionStage is
        // read for the choice of the stage.
        town.mLastSubMissionTable = town.GetCurSubMission()?.tableData;
        UserManager.Instance.SetLastSelectStage(StageModeType.Mission, town.mLastSubMissionStage);
        UIWindowStageReady.Open(retry: false, enter: () => { }, cancel: Open);
    }
}
