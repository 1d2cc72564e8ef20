namespace Game.UI.Parts;

/// <summary>A sprite whose clip counts through pictures with numbered names.</summary>
public sealed class UISpriteAni : Sprite
{
    public string mSpriteBaseName = "";
    public int mSpriteIndex;

    /// <summary>Whether each picture has its own size.</summary>
    public bool mIsSnap;

    private int mPreSpriteIndex = -1;

    protected override void OnLateFrame()
    {
        if (mSpriteIndex == mPreSpriteIndex)
            return;
        mPreSpriteIndex = mSpriteIndex;
        this.SetSprite($"{mSpriteBaseName}{mSpriteIndex:D3}", mIsSnap);
    }
}

/// <summary>The same for clips that say when to change.</summary>
public class UISpriteAniEvent : Component
{
    public Sprite? mAniSprite;
    public string mAniStrName = "";

    public void SpriteChangeEvent(int index) => mAniSprite.SetSprite($"{mAniStrName}{index:D3}", snap: true);
}
