/*
 * Shows one lot of the wheel, and hands out its jump as a tween so that the spin can wait for its
 * end.
 */
namespace Game.Events.Roulette;

/// <summary>A prize on the wheel.</summary>
public sealed class UIScrollItemReward_EventRouletteBoard : Component
{
    private const float JUMP = 1.4f;
    private const float JUMP_TIME = 0.18f;

    public Node mItemParent = null!;
    public Label mItemCount = null!;

    private UIStandardItem? mStandardItem;

    public void SetInfo(GachaTable table)
    {
        // The item is created once and filled anew on later calls, so none pile up.
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        mStandardItem?.SetItem(table.itemId, isShowShadow: false);
        mItemCount.Text = UIUtils.GetCountComma(table.count);
    }

    /// <summary>Jumps for joy.</summary>
    public Tween Jump() => Resize(Node, new Vector2(JUMP), JUMP_TIME).Ease(Ease.OutSine).Loop(2, thereAndBack: true);
}
