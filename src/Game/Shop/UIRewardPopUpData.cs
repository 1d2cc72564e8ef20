namespace Game.Shop;

/// <summary>What was received, and what is said about it.</summary>
public sealed class UIRewardPopUpData : IUIInfoData
{
    public RewardItem[] mRewards = [];

    /// <summary>Runs when the popup for a single item has closed.</summary>
    public Action? mCloseCallback;

    /// <summary>The things come out of a package, by letter.</summary>
    public bool mIsPackage;

    /// <summary>The thing is furniture for a floor.</summary>
    public bool misTheme;

    /// <summary>What could be taken at once has been, and some is left.</summary>
    public bool mReciveAllItem;

    /// <summary>One more text for a single item; 0 for none.</summary>
    public int mStringKey;

    /// <summary>One more line for a single item, as it stands. Where it went by letter, that is said without it.</summary>
    public string mMailbox = "";
}
