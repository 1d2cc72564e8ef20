namespace Game.UI.Parts;

/// <summary>Keeps an effect that doesn't hang on a panel on that panel's layer and order.</summary>
public sealed class UIEffectOrderLayer : Component
{
    public Panel? mPanel;

    protected override void OnLateFrame()
    {
        if (mPanel.Live is not { } panel || Node.Get<Renderer>() is not { } effect)
            return;
        effect.Layer = panel.Layer == Layer.Inherited ? Layer.Default : panel.Layer;
        effect.Order = panel.Order;
    }
}
