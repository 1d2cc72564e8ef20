namespace Game.Shop.Store;

/// <summary>Takes real money. What was paid is reported again after each opening, until the game confirms that the player has it.</summary>
public interface IStore
{
    /// <summary>Whether the player really pays what stands on the button.</summary>
    bool Charges => true;

    /// <summary>Answers the listener, now or later.</summary>
    void Open(IReadOnlyList<ShopTable> products, IStoreListener listener);

    /// <summary>As players of this country read it; empty for what can't be bought.</summary>
    string PriceOf(int product);

    /// <summary>Answers the listener, now or later.</summary>
    void Buy(int product, long user);

    void Confirm(StorePurchase purchase);
}

/// <summary>Hears from the store, on the game's own thread.</summary>
public interface IStoreListener
{
    void OnInitialized();
    void OnInitializeFailed();
    void OnPurchased(StorePurchase purchase);

    /// <summary>The purchase waits until it is paid.</summary>
    void OnPurchaseDeferred(StorePurchase purchase);
    void OnPurchaseFailed(StoreFailure reason);
}

public enum StoreFailure
{
    /// <summary>The same thing was paid before and hasn't been confirmed yet.</summary>
    DuplicateTransaction,
    Other,
}

/// <summary>Something that was paid for.</summary>
/// <param name="User">Who bought it; 0 when the store doesn't know.</param>
public sealed record StorePurchase(string Transaction, int Product, long User);
