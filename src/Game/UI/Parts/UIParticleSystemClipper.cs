namespace Game.UI.Parts;

/// <summary>Cuts the effects below its node off where another panel is cut off, such as those that fly above a list.</summary>
public sealed class UIParticleSystemClipper : Component
{
    public Panel? m_targetPanel;

    protected override void OnLateFrame()
    {
        if (m_targetPanel.Live is not { Clips: true } target || target.Softness == Vector2.Zero || Node.Get<Panel>() is not { } own)
            return;
        own.Clip = target.ClipArea.Through(target.Node.MatrixTo(Node));
        own.Softness = target.Softness;
    }
}
