namespace Game.Shop.Store;

public enum InAppPurchaseState
{
    NONE,
    INITIALIZE,
    COMPLETE,
}

/// <summary>
/// Leads a purchase for real money from the store to the server. The store hears that all is well only when the server has
/// answered for good, so that nothing that was paid gets lost.
/// </summary>
public sealed class InAppPurchaseManager : Singleton<InAppPurchaseManager>, IStoreListener
{
    private const short STORE = 1;
    private const double BETWEEN_REQUESTS = 0.6;
    private const float BEFORE_MESSAGE = 0.1f;
    private const float BEFORE_DIALOG = 0.3f;

    [TextId] private const int TEXT_LOADING = 100000095;
    [TextId] private const int TEXT_ASKING = 100000135;
    private const int TEXT_ON_ITS_WAY = 100000148;
    private const int TEXT_FAILED = 1004017;

    /// <summary>After these, asking again would change nothing.</summary>
    private static readonly int[] LastWords =
        [(int)ResponseError.PURCHASED_LIMIT, (int)ResponseError.RECEIPT_NOT_VALID, (int)ResponseError.RECEIPT_USED];

    /// <summary>Handed to the server, and not yet confirmed to the store.</summary>
    private readonly List<StorePurchase> mPurchaseList = [];
    private readonly HashSet<string> mPendingList = [];

    /// <summary>Purchases of which the server may know, though its answer never came.</summary>
    private readonly HashSet<string> unanswered = [];
    private InAppPurchaseState mInitialize;
    private Action<bool>? mInitCallBack;
    private Action<RSCallBackData>? mPurchageCallBack;
    private double mSendTime = double.MinValue;

    public IStore Store { get; set; } = new LocalStore();

    public static bool IsInitializeComplete() => IsInstance() && Instance.mInitialize == InAppPurchaseState.COMPLETE;

    /// <param name="initCallBack">Is told whether things can be bought.</param>
    public void Initialize(Action<bool>? initCallBack)
    {
        mPurchageCallBack = null;
        mInitCallBack = initCallBack;
        UIIndicator.Instance.StartIndicator(isImmediate: true, strKey: TEXT_LOADING);
        if (!WebManager.IsConnectInternet())
        {
            EndInitialize(false);
            return;
        }
        mInitialize = InAppPurchaseState.INITIALIZE;
        mPurchaseList.Clear();
        GameTableManager tables = GameTableManager.Instance;
        if (tables.mInAppPurchaseList.Count == 0)
            tables.WrappingShopData();
        Store.Open(tables.mInAppPurchaseList, this);
    }

    /// <summary>Sees to it that prices are known, and that whatever was paid without an answer is handed over again.</summary>
    /// <param name="ready">Runs in any case; without a store there are no prices.</param>
    public void OpenStore(Action? ready = null)
    {
        if ((IsInitializeComplete() && unanswered.Count == 0) || !WebManager.IsConnectInternet())
            ready?.Invoke();
        else
            Initialize(_ => ready?.Invoke());
    }

    /// <summary>Whether the player has paid for this and hasn't got it yet.</summary>
    public bool IsOnItsWay(int index) => mPurchaseList.Exists(purchase => purchase.Product == index);

    /// <summary>Empty while the store can't sell the product.</summary>
    public string GetProductPrice(int index) => mInitialize == InAppPurchaseState.COMPLETE ? Store.PriceOf(index) : "";

    /// <param name="responseCallback">Is given the server's answer once it was paid; nothing when it wasn't.</param>
    public void PurchageItem(in ShopTable row, Action<RSCallBackData>? responseCallback)
    {
        if (!WebManager.IsConnectInternet())
        {
            UINetworkErrorPopup.OpenModal();
            return;
        }
        if (GetProductPrice(row.index) == "" || !UserManager.Instance.IsHaveUserkey())
        {
            TellFailure();
            return;
        }
        mPurchageCallBack = responseCallback;
        UIIndicator.Instance.StartIndicator(isImmediate: true, strKey: TEXT_ASKING);
        Store.Buy(row.index, UserManager.Instance.GetUserKey());
    }

    void IStoreListener.OnInitialized()
    {
        mInitialize = InAppPurchaseState.COMPLETE;
        EndInitialize(true);
    }

    void IStoreListener.OnInitializeFailed()
    {
        mInitialize = InAppPurchaseState.NONE;
        EndInitialize(false);
    }

    void IStoreListener.OnPurchaseDeferred(StorePurchase purchase) => mPendingList.Add(purchase.Transaction);

    void IStoreListener.OnPurchased(StorePurchase purchase)
    {
        if (purchase.User == 0)
            purchase = purchase with { User = UserManager.Instance.GetUserKey() };
        mPurchaseList.Add(purchase);
        // Several may be reported at once; the server gets them one after the other.
        double now = App.Current.Now(Clock.Wall);
        double wait = Math.Max(0, mSendTime + BETWEEN_REQUESTS - now);
        mSendTime = now + wait;
        if (wait > 0)
            UIUtils.DelayUnScaledTime((float)wait, () => SendRequestShopBuy(purchase));
        else
            SendRequestShopBuy(purchase);
    }

    void IStoreListener.OnPurchaseFailed(StoreFailure reason)
    {
        UIIndicator.Instance.StopIndicator();
        Action<RSCallBackData>? callback = mPurchageCallBack;
        mPurchageCallBack = null;
        if (reason != StoreFailure.DuplicateTransaction)
        {
            UIUtils.DelayUnScaledTime(BEFORE_MESSAGE, TellFailure);
            return;
        }
        UIUtils.DelayUnScaledTime(BEFORE_MESSAGE, () => callback?.Invoke(new RSCallBackData(0, success: false)));
        UIUtils.DelayUnScaledTime(BEFORE_MESSAGE + BEFORE_DIALOG, () =>
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_ON_ITS_WAY, _ => Initialize(null)));
    }

    private static void TellFailure() => UIWindowToast.Open(GameTableManager.GetText(TEXT_FAILED), 1);

    private void EndInitialize(bool success)
    {
        UIIndicator.Instance.StopIndicator();
        Once.Call(ref mInitCallBack, success);
    }

    private void SendRequestShopBuy(StorePurchase purchase)
    {
        string storeId = GameTableManager.GetNullableData<ShopTable>(purchase.Product)?.productId_g ?? "";
        if (purchase.User != UserManager.Instance.GetUserKey())
        {
            WebManager.Instance.RequestShopBuyOther(
                purchase.Product, purchase.User, STORE, storeId, purchase.Transaction, purchase.Transaction, purchase.Transaction,
                reply => Settle(purchase, reply));
            return;
        }
        WebManager.Instance.RequestShopBuy(
            purchase.Product, STORE, storeId, purchase.Transaction, purchase.Transaction, purchase.Transaction,
            (short)(mPendingList.Contains(purchase.Transaction) ? 1 : 0), reply =>
            {
                Settle(purchase, reply);
                UIIndicator.Instance.StopIndicator();
                Once.Call(ref mPurchageCallBack, reply);
            });
    }

    private void Settle(StorePurchase purchase, RSCallBackData reply)
    {
        if (reply.code == RSCallBackData.NO_REPLY)
            unanswered.Add(purchase.Transaction);
        if (!reply.success && !LastWords.Contains(reply.code))
            return;
        if (mPurchaseList.Remove(purchase))
            Store.Confirm(purchase);
        unanswered.Remove(purchase.Transaction);
    }
}
