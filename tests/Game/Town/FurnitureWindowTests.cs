/*
 * Walks through the furniture windows as a player would: the list with its two tabs, the preview
 * on the tower, the popup that asks for payment, and the feast at the end. Furnish sets up a town
 * of three whole floors with chosen furniture in the player's hands, and Row finds a line of the
 * list that is open. The tests press the buttons and then ask the town what it has become, so that
 * window and town are checked against each other. Sales are tested by placing an event around the
 * server time.
 */
namespace Tests.Game.Town;

/// <summary>Choosing, trying and paying for furniture.</summary>
public sealed class FurnitureWindowTests : TownWindowTest
{
    private const int HARBOUR = 93100;
    private const int LIBRARY = 94000;
    private const long NOW = 1_000_000;

    /// <summary>The town has three floors; the list stands at the player's own furniture or at the shop.</summary>
    [Theory]
    [InlineData("owned", false, LIBRARY, "ChangeAble")]
    [InlineData("owned", true, LIBRARY, "Expandable")]
    [InlineData("owned", true, 92100, "Using")]
    [InlineData("", false, LIBRARY, "BuyAble")]
    public void ARowKnowsWhatCanBeDone(string owned, bool isNewFloor, int theme, string state)
    {
        Furnish(owned == "owned" ? [LIBRARY, 92100] : []);
        // The floors have the indices 0 to 2, so 3 means a floor yet to be built, and 1 one whose
        // furniture is swapped. 92100 already stands at index 2 and is "Using" even for a new
        // floor.
        Town.SelectedFloorIDX_ToChange = isNewFloor ? 3 : 1;
        UIWindowMapTheme.Open(isReopen: false, owned == "owned" ? UIWindowMapTheme.TAB.MyTheme : UIWindowMapTheme.TAB.Shop);
        WaitFor<UIWindowMapTheme>();
        Assert.Equal(state, $"{Row(theme).mState}");
    }

    /// <summary>Furniture is seen on the tower, bought, and put in the place of other.</summary>
    [Fact]
    public void IsTriedBoughtAndPutInPlace()
    {
        Furnish([92100]);
        // 7000 has to pay for the café and then for the swap.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 7000);
        View.OnFocusTheme(1);
        Press(View.mBtnChangeTheme);
        // All of his is in use.
        Assert.Equal(UIWindowMapTheme.TAB.Shop, UIWindowMapTheme.CurTaB);
        WaitFor<UIWindowMapTheme>();
        Press(Row(HARBOUR).mObjPreview);
        UIWindowThemePreview preview = WaitFor<UIWindowThemePreview>();
        // The preview stands at index 2, the top of the tower, although floor 1 is to be changed.
        // That is why 92100 has to be back there after leaving.
        Assert.Equal(("Harbour Café", HARBOUR, true), (preview.mLabelTheme.Text, Town.GetThemeID(2), Town.IsDreaming));
        Press(preview, "leave");
        WaitFor<UIWindowMapTheme>();
        Assert.Equal((92100, false, UIWindowMapTheme.TAB.Shop), (Town.GetThemeID(2), Town.IsDreaming, UIWindowMapTheme.CurTaB));

        Press(Row(HARBOUR).mObjBuy.Find("gold")!);
        Press(WaitFor<UIThememBuyPopup>().mGoldBuyButton);
        Assert.True(Town.IsHavingTheme(HARBOUR));
        // The list is still open after the purchase, and its row now offers the swap instead of
        // the price.
        Assert.True(Shown<UIWindowMapTheme>()!.mObjChange.Active);
        Press(Row(HARBOUR).mObjChange);
        UIThememBuyPopup swap = WaitFor<UIThememBuyPopup>();
        // A swap can be paid in gold only.
        Assert.False(swap.mDiaBuyButton.Active);
        Press(swap.mGoldBuyButton);

        UIWindowThemeComplete done = WaitFor<UIWindowThemeComplete>();
        Assert.Equal((HARBOUR, "A new look!"), (Town.GetThemeID(1), done.mLabelTitle.Text));
        Assert.Null(Shown<UIWindowMapTheme>());
    }

    /// <summary>Whoever has nothing left for a new floor is led to the shop, and back with what was bought.</summary>
    [Fact]
    public void ANewFloorFindsItsFurniture()
    {
        Furnish([]);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 7000);
        Press(View.mBtnExpandFloor);
        WaitFor<UIWindowMapTheme>();
        Press(Row(HARBOUR).mObjBuy.Find("gold")!);
        Press(WaitFor<UIThememBuyPopup>().mGoldBuyButton);
        // For a new floor there is nothing to swap, so what was bought is offered for selection.
        Assert.False(Shown<UIWindowMapTheme>()!.mObjChange.Active);
        Press(Row(HARBOUR).mObjSelect);
        Press(WaitFor<UIWindowDialogCommon>(), "confirm");
        // Index 3 is the fourth floor, which didn't exist before.
        Assert.Equal(HARBOUR, Town.GetThemeID(3));
    }

    /// <summary>The third floor gives the café away, once.</summary>
    [Fact]
    public void NobodyPaysUnwarnedForAGift()
    {
        Open(floors: 3, steps: 10);
        // Ask opens a fresh popup each time, so the second answer shows that the floor's reward
        // has been taken.
        Assert.Equal((true, "It comes free with floor 3, once that’s whole."), Ask());
        Town.SetReceivedFloorReward(3);
        Assert.False(Ask().IsGift);

        (bool IsGift, string Words) Ask()
        {
            UIManager.Instance.OpenModalWindow<UIThememBuyPopup>(new UIThememBuyPopupData(ThemePopupType.BUY, HARBOUR, "?", 6000, 240, null));
            UIThememBuyPopup popup = WaitFor<UIThememBuyPopup>();
            // Closed before its labels are read, so that the next call doesn't meet a popup still
            // open.
            popup.Close();
            return (popup.mGift.Active, popup.mLabelGift.Text);
        }
    }

    [Fact]
    public void WhoLacksCoinsPaysNothing()
    {
        Furnish([]);
        // One coin less than the 6000 that the gift test names as the price of the café.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 5999);
        Town.OpenThemeShopPopup();
        WaitFor<UIWindowMapTheme>();
        Press(Row(HARBOUR).mObjBuy.Find("gold")!);
        Press(WaitFor<UIThememBuyPopup>().mGoldBuyButton);
        Assert.NotNull(Shown<UIWindowDialogCommon>());
        Assert.False(Town.IsHavingTheme(HARBOUR));
        // The popup stays open beneath the message, so the player can still choose another way.
        Assert.NotNull(Shown<UIThememBuyPopup>());
    }

    [Fact]
    public void TheShopNeverSwapsTheBakery()
    {
        Open(floors: 3, steps: 4);
        Town.SetCurFloorIDX(0);
        Town.OpenThemeShopPopup();
        // The town was looking at floor 0, the bakery, so the choice moves up to the next one.
        Assert.Equal(1, Town.SelectedFloorIDX_ToChange);
    }

    /// <summary>The sale makes swaps cheaper, and nothing else.</summary>
    [Theory]
    [InlineData(ThemePopupType.CHANGE, -1, 1, "500")]
    [InlineData(ThemePopupType.CHANGE, -2, -1, "1,000")]
    [InlineData(ThemePopupType.BUY, -1, 1, "1,000")]
    public void ASaleHasItsTime(ThemePopupType type, int begins, int ends, string price)
    {
        UserManager.Instance.SetServerTime(NOW);
        // The times are hundreds of seconds around now: -1 and 1 enclose it, while -2 and -1 ended
        // 100 seconds ago.
        UserManager.Instance.mArrayEventMasterData = [new EventMasterData { id = 7, name = "CHANGESALE", param2 = 500, begin = NOW + begins * 100, end = NOW + ends * 100 }];
        UIManager.Instance.OpenModalWindow<UIThememBuyPopup>(new UIThememBuyPopupData(type, HARBOUR, "?", 1000, 40, null));
        UIThememBuyPopup popup = WaitFor<UIThememBuyPopup>();
        Assert.Equal((price, price == "500"), (popup.mGoldPrice.Text, popup.mDiscountObj.Active));
        // The percentage counts only while the discount is shown. Without one the label is
        // compared with itself, and its text doesn't matter.
        Assert.Equal(price == "500" ? "-50%" : popup.mLabelDiscount.Text, popup.mLabelDiscount.Text);
    }

    /// <summary>The list, too, tells what a swap costs now.</summary>
    [Fact]
    public void DuringASaleTheListIsCheaperToo()
    {
        UserManager.Instance.SetServerTime(NOW);
        UserManager.Instance.mArrayEventMasterData = [new EventMasterData { id = 7, name = "CHANGESALE", param2 = 500, begin = NOW - 100, end = NOW + 100 }];
        Furnish([LIBRARY]);
        Town.SelectedFloorIDX_ToChange = 1;
        UIWindowMapTheme.Open(isReopen: false, UIWindowMapTheme.TAB.MyTheme);
        // The price appears twice, in the heading and on the row, and both must have the sale in
        // them.
        Assert.Equal(("Swapping a floor: 500", "500"), (WaitFor<UIWindowMapTheme>().mLabelChangeCost.Text, Row(LIBRARY).mLabelChange.Text));
    }

    /// <summary>With furniture that comes by letter stands who moves in later. In the bakery that is nobody.</summary>
    [Theory]
    [InlineData(HARBOUR, "Harbour Café", "box_slot_frame_blue", true)]
    [InlineData(90100, "Bakery", "box_slot_frame_unknown", false)]
    public void ComesByLetter(int theme, string name, string slot, bool isHome)
    {
        UIMailThemeGet letter = UIManager.Instance.OpenModalWindow<UIMailThemeGet>()!;
        letter.SetThemeIndex(theme);
        Assert.Equal((name, slot, isHome), (letter.mLabelTitle.Text, letter.mSpriteCharacterSlot.Image, letter.mObjHelper.Active));
    }

    /// <summary>Leaving the lobby in the middle of a preview leaves no trace of it.</summary>
    [Fact]
    public void APreviewCanBeTornDown()
    {
        Furnish([]);
        UIManager.Instance.OpenModalWindow<UIWindowThemePreview>(new UIIntInfoData { mIntVal = HARBOUR });
        Assert.True(Town.IsDreaming);
        // This takes the window away without its "leave" button, so the preview must undo itself
        // when it is removed.
        UIManager.Instance.RemoveUISubTopLayer();
        Assert.Equal((false, 92100), (Town.IsDreaming, Town.GetThemeID(2)));
    }

    private void Furnish(int[] owned)
    {
        // Open knows only the number of floors and steps. SetFloors then says what the player
        // owns, and the view has to be refreshed to show it.
        Open(floors: 3, steps: 10);
        // What is bought here is open by then, and cheap enough to stand at the top.
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10040);
        Town.SetFloors([90100, 91100, 92100], 10, owned, [HARBOUR], [1, 2, 3]);
        View.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
    }

    /// <summary>
    /// Looks in the open window at each call, so a row is never kept from a list that has since
    /// been refilled. Hidden rows don't count, and a theme that isn't listed makes First throw.
    /// </summary>
    private static UIScrollItemMapTheme Row(int theme) => Shown<UIWindowMapTheme>()!.mListView.mItemParent
        .GetAll<UIScrollItemMapTheme>(Search.Below).First(row => row.mThemeID == theme && row.Node.ActiveInTree);
}
