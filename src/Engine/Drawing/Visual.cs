using System.Numerics;

namespace Engine.Drawing;

/// <summary>Something with a place in the picture. It says what it looks like once; the quads are kept until that changes.</summary>
public abstract class Visual : Shaded, IFaded
{
    private Color tint = Color.White;

    /// <summary>The whole is multiplied by this. Of a widget, the opacity holds for what is below it too.</summary>
    public virtual Color Tint
    {
        get => tint;
        set
        {
            if (tint == value)
                return;
            bool isOnlyAlpha = tint.WithAlpha(value.A) == value;
            tint = value;
            OwnAlpha = value.A;
            if (HasLetters && !isOnlyAlpha)
                Redraw();
            else
                LooksChanged();
        }
    }

    public float Alpha
    {
        get => Tint.A;
        set => Tint = Tint.WithAlpha(value);
    }

    /// <summary>Adds light to what lies behind it instead of covering it.</summary>
    public bool Additive
    {
        get;
        set => SetTinted(ref field, value);
    }

    /// <summary>Drawn without colour.</summary>
    public bool Grey
    {
        get;
        set => SetShape(ref field, value);
    }

    /// <summary>How strongly the picture shines on top of itself; 0 is not at all.</summary>
    public float Glow
    {
        get;
        set => SetTinted(ref field, value);
    }

    internal Cached Cache { get; } = new();

    /// <summary>Letters bring the tint's colour themselves, and are made anew when the screen has another size.</summary>
    protected internal virtual bool HasLetters => false;

    /// <summary>Puts the quads into the mesh, in the node's own space.</summary>
    protected internal abstract void Draw(Mesh mesh);

    /// <summary>Asks for the quads anew. Call it when what <see cref="Draw"/> makes has changed.</summary>
    protected void Redraw()
    {
        Cache.ShapeIsStale = true;
        LooksChanged();
    }

    /// <summary>Has the sprite's page ready by the time that it is drawn.</summary>
    protected void Expect(string image)
    {
        if (Node != null && !App.IsHeadless)
            App.Pages.Expect(App.Assets.Sprite(image));
    }

    /// <summary>Stores a setting of the quads. Only a change asks for them anew.</summary>
    private protected void SetShape<T>(ref T field, T value)
    {
        if (Store(ref field, value))
            Redraw();
    }

    private void SetTinted<T>(ref T field, T value)
    {
        if (!Store(ref field, value))
            return;
        Cache.Tinted = null;
        LooksChanged();
    }

    /// <summary>The quads as they were drawn last, and what they depended on.</summary>
    internal sealed class Cached
    {
        public readonly Mesh Shape = new();
        public readonly Mesh Final = new();

        /// <summary>Whether <see cref="Final"/> holds the quads as they are shown now.</summary>
        public bool IsKept;

        /// <summary>Where in the picture its corners begin; below 0 when it isn't shown.</summary>
        public int Start = -1;

        /// <summary>Whether all of its quads are in the picture, each once and uncut.</summary>
        public bool IsWhole;
        public bool ShapeIsStale = true;
        public Vector4? Tinted;
        public int Place = -1;
        public int View = -1;
        public int Clip = -1;
        public int Letters = -1;
        public Panel? Panel;
        public Panel? ClippedBy;
    }
}
