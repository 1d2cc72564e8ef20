using Game.Puzzle.Board;

namespace Game.Effects;

/// <summary>Darkens what lies below it, softly both ways: several blasts in a row must not flicker.</summary>
public sealed class DimmingEffect : Component
{
    private const float FADE_SECONDS = 0.18f;

    public float darkness;

    private SpriteRenderer? veil;
    private Tween? fade;

    /// <summary>Grows light again and then goes back to its pool.</summary>
    public void Leave() => Fade(0).Ended(Node.ReturnOrDestroy);

    protected override void OnCreated() => veil = Node.Get<SpriteRenderer>(Search.BelowWithHidden);

    protected override void OnShown()
    {
        veil?.Alpha = 0;
        Fade(darkness);
    }

    private Tween Fade(float to)
    {
        fade?.Kill();
        float from = veil?.Alpha ?? 0;
        return fade = Change(Node, share => veil?.Alpha = from + (to - from) * share, FADE_SECONDS);
    }
}
