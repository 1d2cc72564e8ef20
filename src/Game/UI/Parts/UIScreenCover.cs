namespace Game.UI.Parts;

/// <summary>Enlarges a picture of the design's size, with all that stands in it, until it covers the screen.</summary>
public sealed class UIScreenCover : Component
{
    /// <summary>Where a picture higher than the screen is cut: -1 keeps its lower edge, 1 its upper one, 0 the middle.</summary>
    public float mKeeps;

    protected override void OnShown()
    {
        Own(App.Screen.Resized.Add(Fit));
        Fit();
    }

    private void Fit()
    {
        Vector2 units = App.Screen.Units;
        float scale = Math.Max(units.X / Screen.DESIGN_WIDTH, units.Y / Screen.DESIGN_HEIGHT);
        Node.Scale = new Vector2(scale);
        Node.Position = new Vector2(0, -mKeeps * (scale * Screen.DESIGN_HEIGHT - units.Y) / 2);
    }
}
