namespace Game.UI.Parts;

/// <summary>Enlarges a picture, with all that stands in it, until it covers the whole window.</summary>
public sealed class UIScreenCover : Component
{
    /// <summary>The picture's size. A wide one shows only its middle in a narrow window.</summary>
    public Vector2 mSize = new(Screen.DESIGN_WIDTH, Screen.DESIGN_HEIGHT);

    /// <summary>How far it reaches beyond the window, so that no edge shows while the view shakes.</summary>
    public Vector2 mExtra;

    /// <summary>Where a picture higher than the window is cut: -1 keeps its lower edge, 1 its upper one, 0 the middle.</summary>
    public float mKeeps;

    protected override void OnShown()
    {
        Own(App.Screen.Resized.Add(Fit));
        Fit();
    }

    private void Fit()
    {
        Vector2 units = App.Screen.Whole.Size + mExtra;
        float scale = Math.Max(units.X / mSize.X, units.Y / mSize.Y);
        Node.Scale = new Vector2(scale);
        Node.Position = new Vector2(0, -mKeeps * (scale * mSize.Y - units.Y) / 2);
    }
}
