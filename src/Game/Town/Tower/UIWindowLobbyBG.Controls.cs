namespace Game.Town.Tower;

// What hangs on the tower: the price of the next repair, words of neighbours, and what can be done with the open floor.
public sealed partial class UIWindowLobbyBG
{
    // The price as it is on the screen; faces are measured in the tower.
    private const float SIGN_ROOM = 170;
    private const float SIGN_WIDTH = 180;
    private const float SIGN_TAIL = 36;
    private const float FACE_WIDTH = 140;

    private const int TEXT_THANKS = 1011044;

    /// <summary>What the price adds to the plate below the word.</summary>
    private const float PRICE_HEIGHT = 30;

    [SoundId] private const int FEAST_SOUND = 1000;

    /// <summary>Holds the signs, which keep their size on the screen however near the tower is.</summary>
    public Widget mSigns = null!;
    public UILobbyBGObjectBuy mBuyObj = null!;
    public UILobbyBGSpeak mSpeakObj = null!;

    /// <summary>Buttons on the outer wall of the open floor.</summary>
    public Node mObjCurFloor = null!;
    public Node mBtnFloorReward = null!;
    public Node mBtnChangeTheme = null!;

    /// <summary>The price of other furniture, and the lower one of a sale.</summary>
    public Label mObjChangeTheme = null!;
    public Label mObjChangeThemeFree = null!;
    public Node mChangePrice = null!;
    public Backing mChangePlate = null!;

    /// <summary>On weak machines, where the tower can't be thrown.</summary>
    public Node mBtnUpMoveFloor = null!;
    public Node mBtnDownMoveFloor = null!;

    /// <summary>Where another floor can be built, and the sign that there can't be one yet.</summary>
    public Node mBtnExpandFloor = null!;
    public Node mObjWaitUpdate = null!;

    /// <summary>Paper and fireworks for a whole floor.</summary>
    public Node mFeast = null!;

    /// <summary>A tour hasn't come to the price yet.</summary>
    private bool isBuyObjectHidden;

    /// <summary>The player wants to see the tower, and nothing to press.</summary>
    private bool isBare;

    /// <summary>What the tower serves for. Whatever hangs there is shown by this, in <see cref="UpdateCurUI"/>.</summary>
    private enum Use
    {
        /// <summary>The player can do all there is to do.</summary>
        Free,

        /// <summary>Something is still explained or built before the next price comes.</summary>
        BeforePrice,

        /// <summary>All signs fade with the rest of the lobby.</summary>
        OnlyLook,
        Repair,
        OtherTown,
        Talk,
    }

    /// <summary>Where several apply, the one that leaves less to do counts.</summary>
    private Use UsedFor => IsTalk ? Use.Talk
        : Town.IsDreaming ? Use.OtherTown
        : Town.IsDirectingBuyStep ? Use.Repair
        : isBare ? Use.OnlyLook
        : isBuyObjectHidden || isBuilding || Town.IsHurrying ? Use.BeforePrice
        : Use.Free;

    /// <summary>All signs on the tower, also those of errands.</summary>
    public IEnumerable<Widget> Signs => floors.SelectMany(floor => floor.ErrandSigns).Select(sign => sign.Get<Widget>()!).Prepend(mSigns);

    /// <summary>The roof makes way for another floor, so it asks, too.</summary>
    private bool IsFloorOffered => UsedFor is Use.Free or Use.BeforePrice && Town.IsExpandableFloor && floors.Count > 0;

    /// <summary>Shows what hangs on the tower now. Each thing has its line here.</summary>
    public void UpdateCurUI()
    {
        Use use = UsedFor;
        int top = Town.mCurMaxFloorIndex;
        ShowPrice(use is Use.Free or Use.OnlyLook && Town.IsAbleBuyStep && CurFloorIDX == top ? GetStepObject(top, Town.mStep + 1) : null);
        ShowFloorButtons(use is Use.Free or Use.BeforePrice or Use.OnlyLook && IsScaleLow);
        mBtnExpandFloor.Active = IsFloorOffered;
        mBtnExpandFloor.Position = new Vector2(0, MiddleOf(top + 1));
        mObjWaitUpdate.Active = use is not (Use.OtherTown or Use.Repair) && floors.Count >= Town.MaxFloor && Town.IsWhole(top);
        foreach (UIScrollItemLobbyTheme floor in floors)
            floor.UpdateSubMissionBtn(use is not Use.Talk && IsScaleLow);
    }

    /// <summary>A tour keeps the price out of sight until it comes to that.</summary>
    public void ShowBuyObject(bool isShown)
    {
        isBuyObjectHidden = !isShown;
        UpdateCurUI();
    }

    /// <summary>Goes to the next repair and offers it.</summary>
    public void OnClickBuyStep()
    {
        if (!Town.IsAbleBuyStep || Town.IsDirectingBuyStep || Town.AutoBuyCnt > 0)
            return;
        ScrollToCurStep(() =>
        {
            // Whoever leaves on the way there buys nothing.
            if (Node.ActiveInTree)
                UIManager.Instance.OpenModalWindow<UIWindowMapDeco>();
        });
    }

    /// <summary>Lets somebody say something. Only one speaks at a time.</summary>
    public void Speak(UILobbyBGPerson person, [TextId] int text)
    {
        if (mSpeakObj.IsOf(person))
            return;
        mSpeakObj.Node.Position = mSigns.Node.ToLocal(person.mSpeechPos.WorldPosition);
        mSpeakObj.SetSpeak(text, person);
        mSpeakObj.MakeRoom(mBuyObj.Node);
    }

    public void HideSpeech() => mSpeakObj.Node.Active = false;

    /// <summary>The errands of the day have changed.</summary>
    public void UpdateSubMissions()
    {
        foreach (UIScrollItemLobbyTheme floor in floors)
        {
            foreach (UILobbyBGPerson person in floor.People)
                person.UpdateCharacter();
        }
        UpdateCurUI();
    }

    public void OnClickSubMission(int f) => GoToFloor(f);

    /// <summary>Takes the gift of the open floor.</summary>
    public void OnClickClaimFloorReward() => ClaimFloorReward(taken: null);

    /// <summary>
    /// Builds a floor. Who has no furniture for it takes the gift of the one below first, since that may be some, and then
    /// looks for it in the shop.
    /// </summary>
    public void OnClickExpandFloor()
    {
        Town.SelectedFloorIDX_ToChange = Town.mCurMaxFloor;
        OnFocusTheme(Town.mCurMaxFloorIndex);
        Town.SetSelectableFloor();
        if (Town.UnusedTheme == 0 && Town.IsShowRewardFloor())
            ClaimFloorReward(Choose);
        else
            Choose();

        static void Choose()
        {
            if (Town.UnusedTheme == 0)
                Town.OpenThemeShopPopup();
            else
                LobbyBGManager.OpenSelectThemePopup();
        }
    }

    /// <summary>Offers other furniture for the open floor: the player's own, or that of the shop when all of his is in use.</summary>
    public void OnClickChangeTheme()
    {
        Town.SelectedFloorIDX_ToChange = CurFloorIDX;
        Town.SetSelectableFloor();
        UIWindowMapTheme.Open(isReopen: false, Town.UnusedTheme == 0 && Town.GetThemeTableList(isShop: true).Count > 0
            ? UIWindowMapTheme.TAB.Shop
            : UIWindowMapTheme.TAB.MyTheme);
    }

    /// <summary>Something to celebrate on a floor: its people laugh, and paper flies.</summary>
    public void Celebrate(int f)
    {
        SoundManager.Instance.PlaySound(FEAST_SOUND);
        mFeast.Active = false;
        mFeast.Active = true;
        foreach (UILobbyBGPerson person in GetThemeFromActiveByIDX(f)?.People ?? [])
            person.Rejoice();
    }

    private void ClaimFloorReward(Action? taken) => WebManager.Instance.RequestFloorReward((short)(CurFloorIDX + 1), reply =>
    {
        if (reply.success)
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(new UIRewardPopUpData
            {
                mRewards = (reply.body as RSFloorRewardPacketBody)?.received ?? [], mStringKey = TEXT_THANKS, mCloseCallback = taken,
            });
        UpdateCurUI();
    });

    private void ShowFloorButtons(bool isShown)
    {
        mObjCurFloor.Active = isShown;
        if (!isShown)
            return;
        bool hasGift = Town.IsShowRewardFloor();
        mBtnFloorReward.Active = hasGift;
        // Everybody needs the bakery.
        mBtnChangeTheme.Active = !hasGift && CurFloorIDX > 0 && Town.IsWhole(CurFloorIDX);
        ShowChangeCost();
        bool isWeak = mDragScrollViewCustom.IsUnableToMoveVertically;
        mBtnUpMoveFloor.Active = isWeak && Town.mUpFloorIDX != CurFloorIDX;
        mBtnDownMoveFloor.Active = isWeak && Town.mDownFloorIDX != CurFloorIDX;
        mObjCurFloor.Position = new Vector2(HALF_WIDTH - 40, MiddleOf(CurFloorIDX) - 20);
    }

    /// <summary>Puts the price of the next repair where it will be made.</summary>
    private void ShowPrice(UILobbyBGObject? next)
    {
        mBuyObj.Node.Active = next != null;
        if (next == null)
            return;
        int top = Town.mCurMaxFloorIndex;
        Vector2 place = next.TrBuy;
        place.Y = Math.Max(place.Y, AboveFaces(top, place.X));
        // What is repaired at the ceiling must not push the sign out of the room.
        place.Y = Math.Min(place.Y, FLOOR_HEIGHT / 2 - SIGN_ROOM / mDragScrollViewCustom.CurScale);
        mBuyObj.Node.Position = place + new Vector2(0, MiddleOf(top));
        mBuyObj.SetCost(Town.GetCurStepStarCost(), Town.mStar);
        mSpeakObj.MakeRoom(mBuyObj.Node);
    }

    /// <summary>How high a sign has to hang so that it hides nobody's face.</summary>
    private float AboveFaces(int f, float x)
    {
        float scale = mDragScrollViewCustom.CurScale;
        return (GetThemeFromActiveByIDX(f)?.People ?? [])
            .Select(person => mSigns.Node.ToLocal(person.mSpeechPos.WorldPosition) - new Vector2(0, MiddleOf(f)))
            .Where(head => Math.Abs(head.X - x) < (SIGN_WIDTH / scale + FACE_WIDTH) / 2)
            .Select(head => head.Y - SIGN_TAIL / scale)
            .DefaultIfEmpty(float.MinValue)
            .Max();
    }

    private void ShowChangeCost()
    {
        EventMasterData? sale = LobbyBGManager.ChangeSale;
        mObjChangeTheme.Text = UIUtils.GetCountComma(GameTableManager.Instance.ContentsConf?.themeChangeCost ?? 0);
        mObjChangeThemeFree.Text = UIUtils.GetCountComma(sale?.param2 ?? 0);
        mObjChangeTheme.Node.Active = sale == null;
        mObjChangeThemeFree.Node.Active = sale != null;
        // Who has nothing to swap comes to the shop, where nothing is to be had at that price.
        Town.SetSelectableFloor();
        bool canSwap = Town.UnusedTheme != 0;
        if (mChangePrice.Active == canSwap)
            return;
        mChangePrice.Active = canSwap;
        mChangePlate.Rim += new Vector2(0, canSwap ? PRICE_HEIGHT : -PRICE_HEIGHT);
    }
}
