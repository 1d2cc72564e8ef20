namespace Game.Shop.Store;

/// <summary>
/// Stands in for a store on computers that have none: nobody is charged. Like a real one it remembers what was paid,
/// even if the game ends before the player has it.
/// </summary>
public sealed class LocalStore : IStore
{
    private const string UNCONFIRMED = "StoreUnconfirmed";
    private const float THINKING_TIME = 0.4f;

    private readonly Dictionary<int, ShopTable> products = [];
    private IStoreListener? listener;

    public bool Charges => false;

    public void Open(IReadOnlyList<ShopTable> products, IStoreListener listener)
    {
        this.listener = listener;
        this.products.Clear();
        foreach (ShopTable product in products)
            this.products[product.index] = product;
        listener.OnInitialized();
        foreach (StorePurchase paid in Read())
            listener.OnPurchased(paid);
    }

    // Prices stand in the table as whole dollars, and are shown as shops like to write them.
    public string PriceOf(int product) => products.TryGetValue(product, out ShopTable row)
        ? string.Create(LocailManager.Instance.GetNumberFormat(), $"${row.price - 0.01m:0.00}")
        : "";

    public void Buy(int product, long user) => UIUtils.DelayUnScaledTime(THINKING_TIME, () =>
    {
        List<StorePurchase> paid = Read();
        if (paid.Exists(other => other.Product == product))
        {
            listener?.OnPurchaseFailed(StoreFailure.DuplicateTransaction);
            return;
        }
        StorePurchase purchase = new($"{Guid.NewGuid():n}", product, user);
        Write([.. paid, purchase]);
        listener?.OnPurchased(purchase);
    });

    public void Confirm(StorePurchase purchase) => Write(Read().Where(other => other.Transaction != purchase.Transaction));

    private static List<StorePurchase> Read()
    {
        List<StorePurchase> paid = [];
        foreach (string line in LocalPrefs.GetStringFromKey(UNCONFIRMED).Split('\n'))
        {
            if (line.Split(' ') is [var transaction, var product, var user] && int.TryParse(product, out int index) && long.TryParse(user, out long key))
                paid.Add(new StorePurchase(transaction, index, key));
        }
        return paid;
    }

    private static void Write(IEnumerable<StorePurchase> paid) =>
        LocalPrefs.SetStringFromKey(UNCONFIRMED, string.Join('\n', paid.Select(one => $"{one.Transaction} {one.Product} {one.User}")));
}
