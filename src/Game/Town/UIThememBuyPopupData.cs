namespace Game.Town;

public enum ThemePopupType
{
    NONE,

    /// <summary>Puts furniture that the player has on a floor that has other furniture.</summary>
    CHANGE,
    BUY,
}

/// <summary>What is to be paid for, and what follows once it is.</summary>
/// <param name="mMsg">The question, as it is shown.</param>
/// <param name="mSuccesCallBack">Given the furniture.</param>
public sealed record UIThememBuyPopupData(
    ThemePopupType mType, int mThemeIndex, string mMsg, int mGoldPrice, int mDiaPrice, Action<int>? mSuccesCallBack) : IUIInfoData;
