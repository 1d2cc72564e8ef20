namespace Game.Characters;

/// <summary>One of the player's helpers, to be picked.</summary>
public sealed class UIScrollItemCharacter : Component
{
    public Sprite mIcon = null!;
    public Sprite mSlot = null!;

    /// <summary>Stands around the one who was picked before.</summary>
    public Node mSelectEquiped = null!;

    private int mIndex;
    private Action<int>? mClickCallBack;

    public void SetCharInfo(Character data, Action<int> clickCallBack, int selectedIndex)
    {
        (mIndex, mClickCallBack) = (data.mIndex, clickCallBack);
        mSelectEquiped.Active = mIndex == selectedIndex;
        UIUtils.SetAvatarIcon(mIndex, mIcon, mSlot);
    }

    public void OnCharacterClick() => mClickCallBack?.Invoke(mIndex);
}
