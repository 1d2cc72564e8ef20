namespace Game.Characters;

public sealed class UIWindowInvenData : IUIInfoData
{
    /// <summary>1 for helpers, 2 for pieces.</summary>
    public int mTabIndex;
}
