/*
 * Puts a scripted store in place of the real one and checks what the game confirms to it and
 * answers to the buyer. Shelf keeps the listener that the game hands it, and the tests call that
 * listener to report readiness, failure or payment. Confirmations and answers go into one list,
 * heard, so their order is checked as well. Buy starts a purchase in the game; Pay reports a
 * payment, whether or not one was asked for.
 */
using Bench;
using Game.Shop.Store;
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Shop;

/// <summary>A store that does what a test says, with a real server behind the game.</summary>
public sealed class StoreTests : VisitTest
{
    private const int GEMS = 921006;
    private const int UNKNOWN = 1;

    /// <summary>A pack that the server sells only to those to whom it was offered.</summary>
    private const int NOT_FOR_ALL = 950650;

    private readonly Shelf store = new();

    /// <summary>What was confirmed to the store, and what whoever asked was answered.</summary>
    private readonly List<string> heard = [];

    /// <summary>
    /// The store has to be set before Initialize, which leads to Shelf.Open and so fills in
    /// Listener. The tests use Listener right after this.
    /// </summary>
    public StoreTests()
    {
        store.Confirmed = product => heard.Add($"sold {product}");
        InAppPurchaseManager.Instance.Store = store;
        InAppPurchaseManager.Instance.Initialize(initCallBack: null);
    }

    [Fact]
    public void WhatTheStoreCanNotSellIsSaidAndForgotten()
    {
        // The store hasn't reported itself ready yet, so this purchase ends in a notice, and its
        // callback is never heard.
        Buy();
        Assert.NotNull(StageGame.Open<UIWindowToast>());

        store.Listener!.OnInitialized();
        Buy();
        store.Listener.OnPurchaseFailed(StoreFailure.Other);
        visit.App.StepFor(1);
        Pay(GEMS);
        // The payment comes after the purchase has failed. It is still delivered and confirmed,
        // but there is no "answer" entry, since the failed purchase no longer waits for one. The
        // next Buy and Pay add both entries, the confirmation first.
        Assert.Equal([$"sold {GEMS}"], heard);

        Buy();
        Pay(GEMS);
        Assert.Equal([$"sold {GEMS}", $"sold {GEMS}", "answer 0"], heard);
    }

    [Fact]
    public void WhatTheServerCanNotGiveNowStaysWithTheStore()
    {
        store.Listener!.OnInitialized();
        Buy();
        Pay(UNKNOWN);
        // There is no "sold" entry: a payment that the server can't honour must not be confirmed,
        // or the store would forget it. The buyer still gets the error code.
        Assert.Equal([$"answer {(int)ResponseError.NO_PRODUCT}"], heard);
    }

    [Fact]
    public void WhatSomebodyElsePaidForIsSentToHim()
    {
        Visitor moss = new Visitor(world, "another device").SignIn();
        int letters = Letters();
        store.Listener!.OnInitialized();
        Buy();
        // The payment carries the other player's key. It is confirmed, but the one who asked here
        // gets no answer, and the other's mail grows by one letter.
        Pay(GEMS, moss.Known.userKey);
        Assert.Equal([$"sold {GEMS}"], heard);
        Assert.Equal(letters + 1, Letters());

        int Letters() => moss.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody { lastIndex = -1 }).count;
    }

    [Fact]
    public void WhatWasRefusedIsStillOffered()
    {
        store.Listener!.OnInitialized();
        UIPackageItemBuyPopUp offer = UIManager.Instance.OpenModalWindow<UIPackageItemBuyPopUp>()!;
        offer.SetPackageItem(new EventData { name = nameof(LimitedEvent.WEEKLYPACKAGE) }, NOT_FOR_ALL, exit: null);
        visit.App.StepFor(0.5f);
        visit.Click(offer, "buy");
        visit.Click(WaitFor<UIShopBuyPopup>(), "buy");

        WaitFor<UIWindowDialogCommon>();
        // After the refusal the offer must still be open, and the dialog must be the only word
        // about it, without a notice besides.
        Assert.Equal((false, null), (offer.mIsClose, StageGame.Open<UIWindowToast>()));
    }

    [Fact]
    public void APriceThatNobodyPaysSaysSo()
    {
        const int COINS_FOR_GEMS = 922001;
        Assert.False(IsPlayed(GEMS));
        InAppPurchaseManager.Instance.Store = new LocalStore();
        Assert.True(IsPlayed(GEMS));
        // Even with LocalStore this product shows no such note, because it is paid for in gems and
        // not in money.
        Assert.False(IsPlayed(COINS_FOR_GEMS));

        static bool IsPlayed(int product)
        {
            UIShopBuyPopup question = UIManager.Instance.OpenModalWindow<UIShopBuyPopup>()!;
            question.SetData(GameTableManager.GetNullableData<ShopTable>(product)!.Value, callback: null);
            return question.mNoCharge!.Active;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AShelfWithPricesThatNobodyPaysSaysSo(bool isPaid)
    {
        if (!isPaid)
            InAppPurchaseManager.Instance.Store = new LocalStore();
        UIWindowShopHeart shop = UIManager.Instance.OpenModalWindow<UIWindowShopHeart>()!;
        visit.App.StepFor(0.5f);

        Assert.Equal(!isPaid, shop.Node.GetAll<UINoCharge>().Single().mNote.Active);
    }

    private void Buy() => InAppPurchaseManager.Instance.PurchageItem(
        GameTableManager.GetNullableData<ShopTable>(GEMS)!.Value, reply => heard.Add($"answer {reply.code}"));

    private void Pay(int product, long user = 0)
    {
        // A new receipt for each call makes every payment a different one. A user of 0 names no
        // particular player.
        store.Listener!.OnPurchased(new StorePurchase($"{Guid.NewGuid():n}", product, user));
        visit.App.StepFor(2);
    }

    private sealed class Shelf : IStore
    {
        public Action<int>? Confirmed;
        public IStoreListener? Listener { get; private set; }

        public void Open(IReadOnlyList<ShopTable> products, IStoreListener listener) => Listener = listener;
        public string PriceOf(int product) => "$1";
        /// <summary>
        /// Nothing happens here, so a purchase stays open until the test reports its outcome
        /// through Listener.
        /// </summary>
        public void Buy(int product, long user) { }
        public void Confirm(StorePurchase purchase) => Confirmed?.Invoke(purchase.Product);
    }
}
