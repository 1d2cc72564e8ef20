namespace Game.Town.Tower;

/// <summary>The sign that stands on the next repair, with its price. Without enough stars it shows how many there are.</summary>
public sealed class UILobbyBGObjectBuy : Component
{
    /// <summary>The signs for whoever can pay, and for whoever can't yet.</summary>
    public Node mObjAble = null!;
    public Node mObjDisable = null!;
    public Label[] mLabelCost = [];

    /// <summary>The share of the price that is there.</summary>
    public Sprite mSprGauge = null!;

    public void SetCost(int cost, int stars)
    {
        (mObjAble.Active, mObjDisable.Active) = (stars >= cost, stars < cost);
        foreach (Label label in mLabelCost)
            label.Text = $"{cost}";
        mSprGauge.Fill = cost == 0 ? 1 : (float)stars / cost;
    }
}
