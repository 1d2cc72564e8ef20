namespace Game.Stage.Hud;

/// <summary>Holds what grows with the board in a wide window. There it lies around the middle, and its anchor rests.</summary>
public sealed class UIWideGroup : UIWideLook
{
    protected override void Show(bool isWide)
    {
        Node.Scale = new Vector2(WideStage.ScaleIn(App.Screen));
        Node.Position = Vector2.Zero;
        if (Node.Get<Anchor>() is not { } anchor)
            return;
        anchor.Enabled = !isWide;
        anchor.LayOut();
    }
}
