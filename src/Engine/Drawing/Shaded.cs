namespace Engine.Drawing;

/// <summary>What can fade: its opacity holds for all panels and widgets below it too.</summary>
public abstract class Shaded : Component
{
    /// <summary>At this opacity and below, things are neither seen nor touched.</summary>
    public const float INVISIBLE = 0.01f;

    private DrawOrder? order;

    /// <summary>How opaque the thing is in the end, with everything above it.</summary>
    public float AlphaInTree
    {
        get
        {
            DrawOrder.Refresh();
            float alpha = 1;
            for (Shaded? shaded = this; shaded != null; shaded = shaded.Above)
                alpha *= shaded.OwnAlpha;
            return alpha;
        }
    }

    /// <summary>Whether a player can see it, as far as opacity goes.</summary>
    public bool IsVisible => Node.ActiveInTree && AlphaInTree > INVISIBLE;

    internal float OwnAlpha { get; private protected set; } = 1;
    internal float AlphaNow { get; set; } = 1;

    /// <summary>The nearest panel or widget above, as of the last sorting.</summary>
    internal Shaded? Above { get; set; }

    internal DrawOrder DrawOrder => order ??= App.Service<DrawOrder>();

    /// <summary>Asks for a new picture.</summary>
    private protected void LooksChanged()
    {
        if (Node != null)
            DrawOrder.LooksStamp++;
    }

    /// <summary>Stores a setting of the looks. Only a change asks for a new picture.</summary>
    private protected void SetLooks<T>(ref T field, T value)
    {
        if (Store(ref field, value))
            LooksChanged();
    }

    /// <summary>Stores a setting of the place in the picture. Only a change asks for a new sorting.</summary>
    private protected void SetOrder<T>(ref T field, T value)
    {
        if (Store(ref field, value) && Node != null)
            DrawOrder.Reorder();
    }

    /// <summary>False when the field had this value already.</summary>
    private protected static bool Store<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        return true;
    }
}
