using Bench;
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Shop;

/// <summary>What is offered on a weekend to a player who has come some way.</summary>
public sealed class OfferTests : VisitTest
{
    private const int STAGES = 25;
    private const int TOY_HAMMER = 950800;
    private static readonly TimeSpan UntilSaturday = TimeSpan.FromDays(3);

    public OfferTests() => ComeBackAfter(UntilSaturday, PlayStages);

    [Fact]
    public void WhatIsOfferedAtTheDoorComesOnce()
    {
        Assert.Equal(["UIBoardWindow", "UIWindowAttendance", "UIPackageItemBuyPopUp", "UISpecialOfferPopup"], Greet().Distinct());
        User.ShowExistReturnGiftUI();
        Assert.Equal([], Greet());

        // By then the offer has gone, and there is a new pack.
        ComeBackAfter(TimeSpan.FromDays(7));
        Assert.Equal(["UIRewardSinglePopUp", "UIBoardWindow", "UIWindowAttendance", "UIPackageItemBuyPopUp"], Greet().Distinct());
    }

    [Fact]
    public void TheWeekendsPackIsSoldOnceAndComesByLetter()
    {
        Greet();
        UIUtils.ShortcutsUI(Shortcuts.WEEKLYPACKAGE);
        UIPackageItemBuyPopUp offer = StageGame.Open<UIPackageItemBuyPopUp>()!;
        Buy(offer);

        Assert.True(offer.mIsClose);
        Assert.DoesNotContain(User.GetSortEventMasterData(isLeft: false), it => it.name == nameof(LimitedEvent.WEEKLYPACKAGE));
        UIUtils.ShortcutsUI(Shortcuts.MAIL);
        visit.WaitFor(() => StageGame.Open<UIWindowMail>() != null, "the letters");
        visit.App.StepFor(1);
        UIScrollItemMail letter = StageGame.Open<UIWindowMail>()!.Node.GetAll<UIScrollItemMail>().First(it => it.mTitle!.Text == "Picnic pack");
        Assert.True(Touch.Click(letter.mItemParent!.Get<UIStandardItem>(Search.Below)!.Node));
        visit.App.StepFor(1);
        Assert.Equal(4, StageGame.Open<UIWindowPackagePopUp>()!.mRewardScroll.GetItemCount);
    }

    [Fact]
    public void ARefusedPurchaseUsesNothingUp()
    {
        Greet();
        InAppPurchaseManager.Instance.Store = new RefusingStore();
        InAppPurchaseManager.Instance.Initialize(initCallBack: null);
        UIUtils.ShortcutsUI(Shortcuts.WEEKLYPACKAGE);
        UIPackageItemBuyPopUp offer = StageGame.Open<UIPackageItemBuyPopUp>()!;
        Buy(offer);

        Assert.False(offer.mIsClose);
        Assert.Contains(User.GetSortEventMasterData(isLeft: false), it => it.name == nameof(LimitedEvent.WEEKLYPACKAGE));
    }

    /// <param name="isBought">Else he leaves for the town.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoGivesUpIsOfferedHelpOnce(bool isBought)
    {
        Greet();
        visit.Click(visit.Lobby!, "play");
        visit.App.StepFor(1);
        StageGame.Open<UIWindowStageReady>()!.OnStageStart();
        visit.WaitFor(() => StageGame.IsPlaying, "the stage");
        UIMissionContinuePopup.Open(continueCount: 0);
        UIMissionContinuePopup lost = StageGame.Open<UIMissionContinuePopup>()!;
        lost.OnClickNoEvent();
        UIPackageItemBuyPopUp help = StageGame.Open<UIPackageItemBuyPopUp>()!;
        visit.WaitFor(() => !visit.App.Input.Locks.Any, "the pack can be touched");

        if (!isBought)
        {
            UIEvent.Invoke<EventEscape>();
            visit.WaitFor(() => visit.Lobby != null, "the lobby");
            return;
        }
        int hammers = InventoryManager.Instance.GeSpecialItemCount(TOY_HAMMER);
        Buy(help);
        Assert.Equal((hammers + 3, false), (InventoryManager.Instance.GeSpecialItemCount(TOY_HAMMER), lost.mIsClose));
        lost.OnClickNoEvent();
        visit.WaitFor(() => StageGame.Open<UIWindowStageReady>() != null, "another try");
    }

    [Fact]
    public void WhoTakesAnOfferIsLeftInPeace()
    {
        Greet();
        visit.Lobby!.mRightWidgetDataInfo.mSpecialOfferWidget.OnClick();
        UISpecialOfferPopup offer = StageGame.Open<UISpecialOfferPopup>()!;
        Buy(offer);

        Assert.Equal((true, false), (offer.mIsClose, User.IsAvailableBuySpecialOffer()));
    }

    [Fact]
    public void AnOfferGoesWhenItsTimeIsOver()
    {
        Greet();
        UISpecialOfferWidget sign = visit.Lobby!.mRightWidgetDataInfo.mSpecialOfferWidget;
        long now = User.GetCurrentServerTimeLong();
        SpecialOfferInfo offer = User.GetSpecialOfferInfo();
        User.SetSpecialOfferInfo([new SpecialOfferInfo { packageIndex = offer.packageIndex, expire = now + 27 * 3600 + 5 * 60 + 9 }]);
        visit.App.StepFor(1.1f);
        Assert.StartsWith("27:05:0", sign.mRemainTime.Text);

        offer.expire = now;
        User.SetSpecialOfferInfo([offer]);
        Assert.False(sign.Node.Active);
        offer.expire = now + 100;
        User.SetSpecialOfferInfo([offer]);
        Assert.True(sign.Node.Active);
        offer.expire = now;
        visit.App.Step();
        Assert.False(sign.Node.Active);
    }

    private static UserManager User => UserManager.Instance;

    private void Buy(UIPackageOffer offer)
    {
        visit.App.StepFor(0.5f);
        visit.Click(offer, "buy");
        visit.WaitFor(() => StageGame.Open<UIShopBuyPopup>() != null, "the question");
        visit.App.StepFor(0.5f);
        UIShopBuyPopup question = StageGame.Open<UIShopBuyPopup>()!;
        visit.Click(question, "buy");
        visit.WaitFor(() => question.mIsClose, "the purchase");
        visit.App.StepFor(0.5f);
    }

    /// <summary>Closes what comes up in the lobby, until nothing more comes.</summary>
    private List<string> Greet()
    {
        List<string> seen = [];
        for (int frame = 0; frame < 100; frame++)
        {
            visit.App.Step();
            if (FindGreeter() is not { } greeter)
                continue;
            visit.App.StepFor(1);
            UIEvent.Invoke<EventEscape>();
            seen.Add(greeter.GetType().Name);
            frame = 0;
        }
        return seen;
    }

    private static UIBaseWindow? FindGreeter() => ((UIBaseWindow?[])
    [
        StageGame.Open<UIRewardSinglePopUp>(), StageGame.Open<UIBoardWindow>(), StageGame.Open<UIWindowAttendance>(),
        StageGame.Open<UIPackageItemBuyPopUp>(), StageGame.Open<UISpecialOfferPopup>(),
    ]).FirstOrDefault(window => window is { mIsClose: false });

    /// <summary>He has won some stages before the game looks.</summary>
    private void PlayStages()
    {
        SystemManager.Instance.Initialize();
        Visitor player = new Visitor(world, SystemManager.DeviceID).SignIn();
        for (short stage = GameTables.FIRST_STAGE; stage < GameTables.FIRST_STAGE + STAGES; stage++)
        {
            player.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = stage });
            player.Ask<PacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = stage, result = 1, starScore = 3 });
        }
    }

    private sealed class RefusingStore : IStore
    {
        private IStoreListener? listener;

        public void Open(IReadOnlyList<ShopTable> products, IStoreListener listener)
        {
            this.listener = listener;
            listener.OnInitialized();
        }

        public string PriceOf(int product) => "$1";
        public void Buy(int product, long user) => listener!.OnPurchaseFailed(StoreFailure.DuplicateTransaction);
        public void Confirm(StorePurchase purchase) { }
    }
}
