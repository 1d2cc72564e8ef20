/*
 * Plays the windows about helpers through a whole visit: the draw machine, the crew list with its
 * pieces tab, the skill and story dialogs and the picker. Tests open a window, click nodes by
 * name, and compare the labels with the inventory or the game tables. Answers and animations need
 * time, so WaitFor or StepFor stands between a click and what depends on it. The last test needs
 * no window and calls the sort rule directly.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Characters;

/// <summary>Where helpers come from, with a real server behind it.</summary>
public sealed class CrewWindowTests : VisitTest
{
    [Fact]
    public void TheFirstDrawOfTheDayIsFreeAndHatches()
    {
        UIUtils.CreateGachaUI();
        UIWindowGacha machine = WaitFor<UIWindowGacha>();
        // The first group holds the free draw; once that is used, the second group takes its
        // place.
        Assert.Equal([true, false], machine.mGachaBtn.Select(group => group.Active));

        visit.Click(machine, "draw");
        UIWindowGachaResult egg = WaitFor<UIWindowGachaResult>();
        // The result window carries the index that was drawn. With it the test can check both the
        // inventory and the name on the screen without knowing the draw beforehand.
        int drawn = ((UIWindowGachaResultData)egg.GetInfoData()!).mCharacterIdnex;
        Assert.True(InventoryManager.Instance.GetCharacterLevel(drawn) > 0);
        Assert.Equal(GameTableManager.GetText(GameTableManager.GetNullableData<CharacterTable>(drawn)!.Value.name), egg.mCharName.Text);

        visit.Click(egg, "hello");
        visit.App.StepFor(1);
        Assert.Equal([false, true], machine.mGachaBtn.Select(group => group.Active));
        machine.OnKeyEscapeExcute();
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }

    /// <summary>The machine has its free draw where "Meet a helper" was.</summary>
    [Fact]
    public void AFingerThatGoesOnClickingDrawsNobody()
    {
        UIUtils.CreateInvenUI();
        // The place is taken once, from the crew window, and stays the same when another window
        // opens over it.
        Vector2 place = WaitFor<UIWindowInven>().Node.FindChildRecursively("draw")!.Get<TouchArea>()!.Middle;
        for (int i = 0; i < 8; i++)
        {
            Touch.Tap(place);
            visit.App.StepFor(0.6f);
        }
        // Proves that the finger does lie on a draw button; without this the test would also pass
        // if the later taps had hit nothing.
        Assert.Equal("draw", Touch.Find(place)?.Node.Name);
        Assert.IsType<UIWindowGacha>(UIManager.Instance.GetTopUI());
    }

    [Fact]
    public void WhoeverKnowsAllBringsPieces()
    {
        UIUtils.CreateGachaUI();
        UIWindowGacha machine = WaitFor<UIWindowGacha>();

        // The answer is handed in directly, so no server has to draw it. An item id of
        // MysteryPiece instead of a helper opens the pieces popup.
        machine.GachaCallBack(new RSCallBackData(0, success: true, new RSShopGachaPacketBody { itemId = (int)GoodsType.MysteryPiece, quantity = 10 }));
        UIRewardSinglePopUp pieces = WaitFor<UIRewardSinglePopUp>();
        Assert.Equal(("Mystery piece x10", true), (pieces.mDesc!.Text, pieces.mReplaceText!.Active));
    }

    [Fact]
    public void TheMachineCountsFilmsThatPayCoins()
    {
        int film = GameTableManager.Instance.ContentsConf!.freeGold;
        UIUtils.CreateGachaUI();
        UIWindowGacha machine = WaitFor<UIWindowGacha>();
        Assert.Equal("3/3", machine.mAdMovie.mLabelCount.Text);
        // Buys the product behind the film without playing one, which uses up one of the day's
        // three.
        WebManager.Instance.RequestShopBuy(film, _ => { });
        visit.WaitFor(() => machine.mAdMovie.mLabelCount.Text == "2/3", "one is less");

        visit.Click(machine, "film");
        // The film button leads to the shop, and the shop leads back to the machine. Closing that
        // one must still end in the lobby.
        WaitFor<UIWindowShop>().OnGachaClick();
        visit.App.StepFor(2);
        WaitFor<UIWindowGacha>().OnClose();
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }

    [Theory]
    [InlineData((short)1)]
    [InlineData((short)3)]
    public void YesterdaysFilmsDontCount(short watched)
    {
        int film = GameTableManager.Instance.ContentsConf!.freeGold;
        // A limit whose time ran out a second ago. Whether one or all three films were watched,
        // the count begins again at 3/3.
        GameTableManager.Instance.GetShopWrappingTable(film)!.mLimit =
            new ShopLimit { productId = film, count = watched, time = ServerClock.Seconds - 1 };
        UIUtils.CreateGachaUI();
        UIAdMovie films = WaitFor<UIWindowGacha>().mAdMovie;
        Assert.Equal((true, "3/3"), (films.Node.Active, films.mLabelCount.Text));
    }

    [Fact]
    public void EnoughPiecesMakeAHelper()
    {
        // Everybody begins with just enough pieces of the bear.
        const int BEAR = 120;
        int needed = GameTableManager.Instance.ContentsConf!.charSynthRequire;
        UIUtils.CreateInvenUI();
        UIWindowInven crew = WaitFor<UIWindowInven>();
        Assert.Equal(0, InventoryManager.Instance.GetCharacterLevel(BEAR));

        visit.Click(crew, "pieces_tab");
        visit.App.StepFor(0.5f);
        // Clicks the pieces one after the other until the label reads full, so the test needn't
        // know where the bear stands in the list. After eight tries it gives up.
        for (int i = 0; i < 8 && crew.mTopInfo[1].mProgressDescrition.Text != $"{needed}/{needed}"; i++)
            Touch.Click(crew.mInvenListArray[1].GetItemObject(i)!);
        visit.Click(crew, "join");
        UIWindowGachaResult egg = WaitFor<UIWindowGachaResult>();
        // The bear had level 0 before, so it is marked as new.
        Assert.True(egg.mNewMark.Active);
        visit.Click(egg, "hello");
        visit.App.StepFor(1);

        // Joining costs exactly the needed pieces: the level goes from 0 to 1 and the full count
        // drops to 0.
        Assert.Equal((1, $"0/{needed}"), (InventoryManager.Instance.GetCharacterLevel(BEAR), crew.mTopInfo[1].mProgressDescrition.Text));
        visit.Click(crew, "helpers_tab");
        visit.App.StepFor(0.5f);
        visit.Click(crew, "explain");
        UIWindowDialogSkillInfo skill = WaitFor<UIWindowDialogSkillInfo>();
        visit.App.StepFor(0.5f);
        Assert.Equal(("1", "2"), (skill.mCurrentExplain.mLevel.Text, skill.mNextExplain.mLevel.Text));
        visit.Click(skill, "fine");
        visit.App.StepFor(0.5f);
        visit.Click(crew, "about");
        UIWindowCharacterInfo story = WaitFor<UIWindowCharacterInfo>();
        visit.App.StepFor(0.5f);
        story.OnKeyEscapeExcute();
        visit.App.StepFor(0.5f);
        crew.OnSortClick();
        visit.App.StepFor(0.1f);
        // With the sort list open, the first Escape closes just the list, and the second one
        // leaves the window.
        crew.OnKeyEscapeExcute();
        Assert.False(crew.mSortingObject.Node.Active);
        crew.OnKeyEscapeExcute();
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        // No badge may be left once the new helper was joined and looked at.
        Assert.False(InventoryManager.Instance.GetCharacterBadge());
    }

    [Fact]
    public void TheFilmForPiecesIsNoNewsOnceItWasSeen()
    {
        UIUtils.CreateInvenUI();
        UIWindowInven crew = WaitFor<UIWindowInven>();
        Assert.True(InventoryManager.IsPieceAdvertWaiting());
        // Opening the pieces tab is what makes the film old news. The rest checks that this
        // outlasts a fresh window and the way back to the lobby.
        visit.Click(crew, "pieces_tab");
        visit.App.StepFor(0.5f);
        visit.Click(crew, "helpers_tab");
        visit.App.StepFor(0.5f);
        // The window begins anew after a draw.
        visit.Click(crew, "draw");
        WaitFor<UIWindowGacha>().OnClose();
        WaitFor<UIWindowInven>().OnClose();
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        Assert.False(InventoryManager.IsPieceAdvertWaiting());
    }

    [Fact]
    public void AdvertsBringPiecesOfAnybodyUntilTheDaysLastOne()
    {
        const int MYSTERY = (int)GoodsType.MysteryPiece;
        UIUtils.CreateInvenUI();
        UIWindowInven crew = WaitFor<UIWindowInven>();
        // Selects the mystery pieces, whose progress label is read below.
        crew.TutorialClickEvent(MYSTERY);
        int most = GameTableManager.Instance.ContentsConf!.adPieceDailyCnt;
        int before = Count();
        for (int watched = 0; watched < most; watched++)
        {
            visit.App.StepFor(0.5f);
            visit.Click(crew, "film");
            visit.App.StepFor(1);
            StageGame.Open<UIAdLoadingPopup>()!.OnClose();
            UIRewardSinglePopUp gift = WaitFor<UIRewardSinglePopUp>();
            // The label shows the pieces held before plus one reward for each film so far: after
            // the second film, before + 2 * adPieceReward. What follows the slash is left open.
            Assert.StartsWith($"{before + (watched + 1) * GameTableManager.Instance.ContentsConf.adPieceReward}/", crew.mTopInfo[1].mProgressDescrition.Text);
            gift.OnConfirm();
        }
        Assert.False(crew.Node.FindDeep("film")!.ActiveInTree);

        // Without an entry in the inventory the count is 0.
        static int Count() => InventoryManager.Instance.GetInventoryInfo<Pieces>(ItemType.CharacterPieces, MYSTERY)?.mCount ?? 0;
    }

    /// <summary>
    /// A full web address shows the button; an empty text or a bare file name hides it.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/fox", true)]
    [InlineData("", false)]
    [InlineData("fox_skill.mp4", false)]
    public void AFilmOfASkillIsWatchedOnTheWeb(string address, bool isThere)
    {
        Dictionary<int, SkillTable> skills = GameTableManager.Instance.FindTable<SkillTable>()!;
        // Rows are replaced during the walk, so it goes over a copy of the keys. All skills get
        // the address, so it doesn't matter which helper the window shows first.
        foreach (int skill in skills.Keys.ToArray())
            skills[skill] = skills[skill] with { movie = address };
        UIUtils.CreateInvenUI();
        UIWindowInven crew = WaitFor<UIWindowInven>();
        Node button = crew.Node.FindDeep("watch")!;
        Assert.Equal(isThere, button.ActiveInTree);

        if (isThere)
            visit.Click(crew, "watch");
        // Opened lists the pages the device was asked for: one after the click, none where the
        // button is hidden.
        Assert.Equal(isThere ? [address] : [], ((QuietMachine)visit.App.Device.Machine).Opened.Select(page => page.AbsoluteUri));
    }

    [Fact]
    public void ThePlayerPicksOneOfHisHelpers()
    {
        int picked = 0;
        UIWindowCharacterList faces = UIManager.Instance.OpenModalWindow<UIWindowCharacterList>()!;
        faces.SetInfo(index => picked = index, closeCallBack: null, IsShowSortButton: true);
        visit.App.StepFor(0.5f);
        // The last face in the list. A click on it reports the index and also closes the window,
        // which the last line checks.
        Assert.True(Touch.Click(faces.mInvenList.GetItemObject(faces.mInvenList.GetItemCount - 1)!));
        visit.App.StepFor(0.5f);
        Assert.True(InventoryManager.Instance.GetCharacterLevel(picked) > 0);
        Assert.Null(StageGame.Open<UIWindowCharacterList>());
    }

    /// <summary>
    /// Dill has level 0 and stays last under all four settings. Setting 1 sorts by name from A, 0
    /// by name from Z, 2 by level from the highest and 3 by level from the lowest. Ash and Cedar
    /// share level 2, and settings 2 and 3 then put the later name first.
    /// </summary>
    [Theory]
    [InlineData(1, "Ash Birch Cedar Dill")]
    [InlineData(0, "Cedar Birch Ash Dill")]
    [InlineData(2, "Birch Cedar Ash Dill")]
    [InlineData(3, "Cedar Ash Birch Dill")]
    public void WhomThePlayerHasComesFirst(int setting, string order)
    {
        List<UIWindowInven.CharacterUI> crew = [New("Dill", 0), New("Birch", 5), New("Ash", 2), New("Cedar", 2)];
        crew.Sort((x, y) => UIWindowInven.CharacterSort(x, y, setting));
        Assert.Equal(order, string.Join(' ', crew.Select(helper => helper.mName)));

        static UIWindowInven.CharacterUI New(string name, short level) => new() { mName = name, mLevel = level };
    }
}
