namespace Game.UI.Parts;

/// <summary>What other players see of somebody: a helper whom he likes, and how far that one has come.</summary>
public sealed class UIPlayerFace : Component
{
    public Sprite mIcon = null!;
    public Sprite mSlot = null!;
    public Node mLevelGroup = null!;
    public Label mLevel = null!;

    /// <param name="level">0 when nobody told it.</param>
    public void Show(int avatar, short level)
    {
        UIUtils.SetAvatarIcon(avatar, mIcon, mSlot);
        mLevel.Text = $"{level}";
        mLevelGroup.Active = level > 0;
    }
}
