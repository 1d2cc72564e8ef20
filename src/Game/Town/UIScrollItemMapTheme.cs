/*
 * Shows one piece of furniture in the list of UIWindowMapTheme and carries out what the player may
 * do with it. The list calls SetInfo with a row number; that looks up the furniture, lets
 * FindState choose one state, and switches the row's parts by it. A tap goes by that state: a new
 * floor is asked for directly, while a swap or a purchase goes through UIThememBuyPopup, whose
 * success callback updates the town and the list. Each frame refreshes the time left on an offer.
 */
using Game.Town.Tower;

namespace Game.Town;

/// <summary>A row of the list of furniture, with what can be done with it.</summary>
public sealed class UIScrollItemMapTheme : Component
{
    private const int TEXT_FREE = 1003013;
    private const int TEXT_IN_USE_ALREADY = 1011010;
    private const int TEXT_START_FLOOR = 1011011;
    private const int TEXT_SWAP = 1011012;
    private const int TEXT_FINISH_FIRST = 1011013;
    private const int TEXT_BUY = 1011009;
    private const int TEXT_FROM_STAGE = 1011021;
    private const int TEXT_IN_USE = 1011038;
    /// <summary>
    /// Stands in for the best stage in test mode, so any limit below it counts as reached.
    /// </summary>
    private const int ANY_STAGE = 999;

    public Label mLabelTitle = null!;
    public UISpriteGray mSpriteTheme = null!;

    // One for each state.
    public Node mObjUsing = null!;
    public Node mObjSelect = null!;
    public Node mObjChange = null!;
    public Node mObjBuy = null!;
    public Node mObjLocked = null!;

    public Label mLabelUsingFloorNum = null!;
    public Label mLabelLock = null!;
    public Label mLabelGold = null!;
    public Label mLabelDia = null!;
    public Label mLabelChange = null!;
    public Node mObjPreview = null!;
    public Node mObjNew = null!;

    /// <summary>How long a special offer lasts.</summary>
    public Node mObjExpireTime = null!;
    public Label mLabelExpireTime = null!;
    public Node mMovieButton = null!;

    private FloorTable? mFloorTable;
    /// <summary>
    /// The time last written to the label, or -1 when it must be written afresh.
    /// </summary>
    private long shownSeconds;

    public enum State
    {
        /// <summary>Stands on a floor.</summary>
        Using,

        /// <summary>Can go on the new floor.</summary>
        Expandable,

        /// <summary>Can take the place of other furniture.</summary>
        ChangeAble,
        /// <summary>
        /// Not owned, and its stage limit is below the player's best stage.
        /// </summary>
        BuyAble,
        Locked,
    }

    public int mThemeID { get; private set; }
    public State mState { get; private set; }

    private static LobbyBGManager Town => LobbyBGManager.Instance;
    /// <summary>
    /// Null when the list is not open, which can happen before a reply arrives; hence the
    /// conditional calls on it.
    /// </summary>
    private static UIWindowMapTheme? List => UIManager.Instance.FindUIWindow<UIWindowMapTheme>(active: true);
    private static int ChangeCost => GameTableManager.Instance.ContentsConf?.themeChangeCost ?? 0;

    /// <summary>
    /// The "or" belongs to the pattern, so the condition is sold at times and either buyable or
    /// locked. It reads mState, so SetInfo must set that first.
    /// </summary>
    private bool IsSpecialOffer => mFloorTable is { themeList: FloorTable.SOLD_AT_TIMES } && mState is State.BuyAble or State.Locked;

    public void SetInfo(int index)
    {
        // The same index means different furniture on the two tabs, so the open tab is part of the
        // lookup.
        mFloorTable = Town.GetThemeTable(UIWindowMapTheme.CurTaB == UIWindowMapTheme.TAB.Shop, index);
        mMovieButton.Active = UIUtils.HasFilm(mFloorTable?.floorVideoLink);
        if (mFloorTable is not { } furniture)
            return;
        mThemeID = furniture.index;
        mLabelTitle.Text = GameTableManager.GetText(furniture.name);
        mSpriteTheme.Image = furniture.thumbnail;
        mState = FindState(furniture);
        mSpriteTheme.GrayScale = mState == State.Locked;
        mObjUsing.Active = mState == State.Using;
        mObjSelect.Active = mState == State.Expandable;
        mObjChange.Active = mState == State.ChangeAble;
        mObjBuy.Active = mState == State.BuyAble;
        mObjLocked.Active = mState == State.Locked;
        mObjPreview.Active = mState != State.Using;
        // IndexOf counts from 0 and floors from 1: furniture at index 3 is shown as floor 4.
        // Furniture that stands nowhere gives -1 and so 0.
        mLabelUsingFloorNum.Text = UIUtils.StringFormat(TEXT_IN_USE, Town.mListThemeId.IndexOf(mThemeID) + 1);
        mLabelLock.Text = UIUtils.StringFormat(TEXT_FROM_STAGE, furniture.stageLimit);
        mLabelChange.Text = PriceOf(LobbyBGManager.ChangeCostNow);
        mLabelGold.Text = PriceOf(furniture.goldPrice);
        // A coin price of 0 makes the furniture free, whatever the gem price says: 0 coins and 50
        // gems shows the free text on both labels.
        mLabelDia.Text = furniture.goldPrice == 0 ? PriceOf(0) : UIUtils.GetCountComma(furniture.diaPrice);
        mObjNew.Active = IsSpecialOffer;
        mObjExpireTime.Active = IsSpecialOffer && furniture.saleEndTime > 0;
        // The time left is never below 0, so -1 matches nothing and the label is rewritten for the
        // new furniture.
        shownSeconds = -1;
        SetTimer();
    }

    public void OnClickSelectTheme()
    {
        if (Town.mIsPreviewingTheme || mFloorTable == null)
            return;
        // Locked has no case, so a tap on a locked row does nothing.
        switch (mState)
        {
            case State.Using:
                UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_IN_USE_ALREADY);
                break;
            case State.Expandable:
                AskForNewFloor();
                break;
            case State.ChangeAble:
                OnClickChange();
                break;
            case State.BuyAble:
                OnClickBuy();
                break;
        }
    }

    public void OnClickPreviewTheme()
    {
        if (Town.mIsPreviewingTheme)
            return;
        List?.Close();
        UIManager.Instance.OpenModalWindow<UIWindowThemePreview>(new UIIntInfoData { mIntVal = mThemeID });
    }

    public void OnClickMovie() => UIUtils.PlayFilm(mFloorTable?.floorVideoLink);

    protected override void OnFrame() => SetTimer();

    /// <summary>
    /// The order matters: furniture on a floor is Using before ownership is asked. Owned furniture
    /// then depends on whether a new floor is being started, and only what is not owned is measured
    /// by stage. The comparison is strict: a limit of 20 is Locked at best stage 20 and BuyAble at
    /// 21.
    /// </summary>
    private State FindState(in FloorTable furniture)
    {
        if (Town.IsUsingTheme(furniture.index))
            return State.Using;
        if (Town.IsHavingTheme(furniture.index))
            return Town.IsExpandingFloor ? State.Expandable : State.ChangeAble;
        int stage = Town.IsTest ? ANY_STAGE : UserManager.Instance.GetBestStageNormalNum();
        return furniture.stageLimit < stage ? State.BuyAble : State.Locked;
    }

    private void SetTimer()
    {
        if (!mObjExpireTime.Active || mFloorTable is not { } furniture)
            return;
        // Held at 0 once the offer is over: an end of 1000 gives 60 at server time 940 and 0 at
        // 1010.
        long left = Math.Max(0, furniture.saleEndTime - UserManager.Instance.GetCurrentServerTimeLong());
        // Runs every frame, so the text is built only when the number has changed.
        if (left == shownSeconds)
            return;
        shownSeconds = left;
        mLabelExpireTime.Text = UIUtils.GetTimeString(left, TimeStringType.LongTimePattern4);
    }

    private void AskForNewFloor() => UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, Question(TEXT_START_FLOOR), answer =>
    {
        if (answer != DialogButtonClickType.Confirm)
            return;
        // Copied because the row may be given other furniture before the reply comes.
        int theme = mThemeID;
        // Step 0 begins a floor, so the number is one above the top: with 4 floors it asks for
        // floor 5.
        Town.RequestFloorBuyStep((short)(Town.mCurMaxFloor + 1), theme, step: 0, reply =>
        {
            if (reply.success)
            {
                Town.SelectTheme(theme);
                List?.Close();
                TutorialManager.Instance.SelectThemeTutorial(theme);
            }
            else
            {
                UIUtils.WebErrPopup(reply.code);
            }
        });
    });

    private void OnClickChange()
    {
        // Furniture can be swapped only on a floor whose repairs are all done.
        if (UIWindowLobbyBG.GetThemeStep(Town.SelectedFloorIDX_ToChange) < Town.mMaxStep)
        {
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_FINISH_FIRST);
            return;
        }
        // Passes the usual price, not the reduced one: the popup looks up a sale itself and needs
        // the usual price to show the discount.
        UIManager.Instance.OpenModalWindow<UIThememBuyPopup>(new UIThememBuyPopupData(
            ThemePopupType.CHANGE, mThemeID, Question(TEXT_SWAP), ChangeCost, mDiaPrice: 0, theme =>
            {
                Log("GoldUse", ("ThemeChange", (long)ChangeCost));
                Log("ThemeChange", ("FloorID", NameForLog(theme)));
                Town.SelectTheme(theme);
                List?.Close();
                // The completion check runs only when no lesson has taken up the choice.
                if (!TutorialManager.Instance.SelectThemeTutorial(theme))
                    Town.CheckThemeComplete(isComplete: false);
            }));
    }

    private void OnClickBuy()
    {
        // Reached only through OnClickSelectTheme, which has ruled out null. The local copy keeps
        // the callback on this furniture even if the row changes meanwhile.
        FloorTable furniture = mFloorTable!.Value;
        UIManager.Instance.OpenModalWindow<UIThememBuyPopup>(new UIThememBuyPopupData(
            ThemePopupType.BUY, mThemeID, UIUtils.StringFormat(TEXT_BUY, GameTableManager.GetText(furniture.name)), furniture.goldPrice, furniture.diaPrice, theme =>
            {
                Log("GoldUse", ("ThemePurchase", (long)furniture.goldPrice), ("FloorID", $"{theme}"));
                Log("ThemeGet", ("FloorID", NameForLog(theme)));
                if (Town.AddHaveTheme(theme))
                    List?.OnRefreshList();
                // There it can be used.
                List?.OnClickTab(UIWindowMapTheme.TAB.MyTheme);
                UIEvent.Invoke<EventGoodsChange>();
            }));
    }

    private string Question([TextId] int text) =>
        UIUtils.StringFormat(text, Town.SelectedFloor_ToChange, GameTableManager.GetText(mFloorTable!.Value.name));

    private static string PriceOf(int price) => price == 0 ? GameTableManager.GetText(TEXT_FREE) : UIUtils.GetCountComma(price);

    private static string NameForLog(int theme) =>
        GameTableManager.Instance.GetFloorTable(theme, out FloorTable? row) ? $"{theme}{GameTableManager.GetText(row!.Value.name)}" : $"{theme}";

    /// <summary>
    /// Sends nothing in test mode. Keys must differ within one call, as ToDictionary throws on a
    /// duplicate.
    /// </summary>
    private static void Log(string name, params (string Key, LogData Value)[] values)
    {
        if (!Town.IsTest)
            LogManager.Send(name, values.ToDictionary(value => value.Key, value => value.Value));
    }
}
