namespace Engine.Tweens;

/// <summary>Something whose opacity, and that of all below it, can be changed.</summary>
public interface IFaded
{
    float Alpha { get; set; }
}
