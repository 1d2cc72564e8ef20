/*
 * Shows one crest and hands its index to the callback on a tap; the mark is set only by SetInfo,
 * so a tap alone doesn't move it.
 */
namespace Game.Guilds;

/// <summary>A crest to choose.</summary>
public sealed class UIScrollItemGuildBadge : Component
{
    public Sprite mBadge = null!;
    public Node mSelected = null!;

    private int badge;
    private Action<int>? clickCallBack;

    public void SetInfo(GuildBadgeTable data, Action<int> clickCallBack, int selectedIndex)
    {
        (badge, this.clickCallBack) = (data.index, clickCallBack);
        mBadge.SetSprite(data.resources);
        mSelected.Active = data.index == selectedIndex;
    }

    public void OnClick() => clickCallBack?.Invoke(badge);
}
