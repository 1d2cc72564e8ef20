namespace Game.UI.Parts;

/// <summary>Lets the clips of an animated object play effects by their id.</summary>
public sealed class AniEvent : Component
{
    public void ShowEffect(int index) => EffectManager.Instance.GetPoolOrInstanceObject(index);

    public void ShowEffectAttachParent(int index) => Attach(index);

    public void ShowEffectAttachParentScale(int index) => Attach(index)?.Scale = Vector2.One;

    private Node? Attach(int index)
    {
        Node? effect = EffectManager.Instance.GetPoolOrInstanceObject(index, Node);
        effect?.Rotation = 0;
        return effect;
    }
}
