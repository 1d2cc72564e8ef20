namespace Game.UI.Parts;

/// <summary>Enlarges a picture of the design's size, with all that stands in it, until it covers the screen.</summary>
public sealed class UIScreenCover : Component
{
    protected override void OnShown()
    {
        Own(App.Screen.Resized.Add(Fit));
        Fit();
    }

    private void Fit()
    {
        Vector2 units = App.Screen.Units;
        Node.Scale = new Vector2(Math.Max(units.X / Screen.DESIGN_WIDTH, units.Y / Screen.DESIGN_HEIGHT));
    }
}
