namespace Game.UI.Parts;

/// <summary>The price on a button. One in hearts is gone while no heart is taken.</summary>
public sealed class UIPrice : Component
{
    private const string HEART = "icon_heart";

    public Sprite mCoin = null!;
    public Node mCost = null!;

    protected override void OnFrame() =>
        mCoin.Node.Active = mCost.Active = mCoin.Image != HEART || !InventoryManager.Instance.IsUseHeartPeriod();
}
