/*
 * Opens the reward popups for different sets of items and checks what they show and what follows
 * when they are confirmed. Build prepares the game and offers two buttons for trying the popups by
 * hand; Steps does not use them and opens the popups itself. The sets are slices of Chest, so the
 * order of its entries matters. Each popup is confirmed before the next is opened, since Shown
 * finds a window by type among the active ones.
 */
using Game.Player.Model;
using Game.Tools;

namespace Scenes;

/// <summary>Opens what the player sees when he has received something.</summary>
public sealed class RewardScene : VisualScene
{
    private const int RABBIT = 110;

    /// <summary>
    /// Steps relies on these positions: the first entry is named as gems, entries 2 and 3 make up
    /// the short list, and the character must stay outside both slices so that it hatches only with
    /// the whole chest.
    /// </summary>
    private static readonly RewardItem[] Chest =
    [
        new() { itemId = 6, quantity = 120 }, new() { itemId = RABBIT, quantity = 1 }, new() { itemId = 10, quantity = 4500 }, new() { itemId = 5, quantity = 3 },
        new() { itemId = 950800, quantity = 3 }, new() { itemId = 1110, quantity = 5 },
    ];

    protected override void Build(Node root)
    {
        LoadedGame.Prepare(App.Fonts.Language);
        InventoryManager.Instance.SetCharacterItem(new Character { mIndex = RABBIT, mLevel = 1 });
        Parts.Ground(root, "#7cc4e8");
        Parts.Button(root, "green", "One thing", 0, 200, 500, 150).Clicked.Add(() => UIUtils.ShowRewardPopup(Chest[..1]));
        Parts.Button(root, "plum", "A whole chest", 0, -200, 500, 150).Clicked.Add(() => UIUtils.ShowRewardPopup(Chest));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        // Counts the callbacks of the first popup, so that confirming twice can be told from
        // confirming once.
        int closed = 0;
        yield return Do("receive gems", () => UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(
            new UIRewardPopUpData { mRewards = Chest[..1], mStringKey = 4801902, mCloseCallback = () => closed++ }));
        yield return Wait(0.6f);
        yield return Check("they are named", () => Shown<UIRewardSinglePopUp>()!.mDesc!.Text == "Gems x120");
        yield return Do("say thanks twice", () =>
        {
            UIRewardSinglePopUp popup = Shown<UIRewardSinglePopUp>()!;
            popup.OnConfirm();
            popup.OnConfirm();
        });
        yield return Check("whoever gave them hears it once", () => closed == 1);
        yield return Wait(0.6f);
        // The end of the range is excluded, so this takes the entries with ids 10 and 5.
        yield return Do("receive two things", () => UIUtils.ShowRewardPopup(Chest[2..4]));
        yield return Wait(0.6f);
        // Index 1 is the second and last thing. The gap must be positive, or the button would
        // overlap it, and below 120, or the window would be too tall for its content.
        yield return Check("the window ends below them", () => RoomBelow(Shown<UIRewardTallPopUp>()!, last: 1) is > 0 and < 120);
        yield return Do("say thanks for them", () => Shown<UIRewardTallPopUp>()!.OnConfirm());
        yield return Wait(0.6f);
        // The first round mixes a direct item with a mailed one and expects the hint that more
        // comes by mail. In the second both are mailed, and the explanation for the whole delivery
        // takes its place.
        foreach (bool isAll in new[] { false, true })
        {
            // The with expressions make changed copies, so Chest itself keeps its values for the
            // steps that follow.
            yield return Do(isAll ? "receive two letters" : "receive gems and a letter",
                () => UIUtils.ShowRewardPopup([Chest[0] with { byMail = isAll ? (short)1 : (short)0 }, Chest[2] with { byMail = 1 }]));
            yield return Wait(0.6f);
            yield return Check("only what is in the mailbox is said to be there", () => Shown<UIRewardTallPopUp>() is { } popup
                && popup.mSendMaillExplainObject!.Active == isAll && popup.mMoreByMail!.Active != isAll);
            yield return Do("say thanks for both", () => Shown<UIRewardTallPopUp>()!.OnConfirm());
            yield return Wait(0.6f);
        }
        yield return Do("receive a chest", () => UIUtils.ShowRewardPopup(Chest));
        yield return Wait(0.6f);
        yield return Check("everything is listed", () => Shown<UIRewardTallPopUp>()!.mRewardScroll!.GetItemCount == Chest.Length);
        yield return Do("say thanks", () => Shown<UIRewardTallPopUp>()!.OnConfirm());
        yield return Wait(0.6f);
        // The hatching window has to open by itself once the chest is confirmed, and its data must
        // name RABBIT and not just any character.
        yield return Check("the rabbit among it hatches", () => Shown<UIWindowGachaResult>()?.GetInfoData() is UIWindowGachaResultData { mCharacterIdnex: RABBIT });
    }

    /// <summary>Between the last thing and the button.</summary>
    private static float RoomBelow(UIRewardTallPopUp popup, int last) =>
        popup.mRewardScroll!.GetItemObject(last)!.WidgetBounds(popup.mWindow!).Bottom - popup.mButton!.WidgetBounds(popup.mWindow!).Top;

    /// <summary>
    /// Gives null when no window of this type is active. Some checks test for that, while the steps
    /// that confirm a popup need it to be open.
    /// </summary>
    private static T? Shown<T>() where T : UIBaseWindow => UIManager.Instance.FindUIWindow<T>(active: true);
}
