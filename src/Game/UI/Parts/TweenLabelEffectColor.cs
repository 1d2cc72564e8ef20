/*
 * Tweens a colour through Value, which looks up its target on first use and then works on either a
 * label's outline or a visual's tint, never both.
 */
namespace Game.UI.Parts;

/// <summary>Changes the colour around the letters of a text; on anything else that is drawn, the colour of the whole.</summary>
public sealed class TweenLabelEffectColor : UIValueTween<Color>
{
    private Label? mUilabel;
    private Visual? mMat;
    private bool mCached;

    public TweenLabelEffectColor() => from = to = Color.White;

    protected override Color Value
    {
        get
        {
            Find();
            return mUilabel?.Outline ?? mMat?.Tint ?? Color.Black;
        }
        set
        {
            Find();
            mUilabel?.Outline = value;
            mMat?.Tint = value;
        }
    }

    public static TweenLabelEffectColor Begin(Node node, float duration, Color color) => Begin<TweenLabelEffectColor>(node, duration, color);

    protected override Color Between(Color start, Color end, float share) => Color.Lerp(start, end, share);

    private void Find()
    {
        if (mCached)
            return;
        // Set before the search, so a node where nothing is found isn't searched again on each
        // step; components added later go unnoticed.
        mCached = true;
        mUilabel = Node.Get<Label>();
        mMat = mUilabel == null ? Node.Get<Visual>() : null;
        // A label below, even a hidden one, counts only when the node itself has neither label nor
        // visual.
        if (mMat == null)
            mUilabel ??= Node.Get<Label>(Search.BelowWithHidden);
    }
}
