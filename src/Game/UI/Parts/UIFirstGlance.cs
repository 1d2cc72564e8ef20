namespace Game.UI.Parts;

/// <summary>Lets nothing be touched until the player has seen the window that comes: his fast finger was meant for what lay below.</summary>
public sealed class UIFirstGlance : Component
{
    /// <summary>How long he needs, with the opening.</summary>
    private const float TIME = 0.75f;

    protected override void OnShown() => After(TIME, App.Input.Lock(this, this).Dispose, nameof(UIFirstGlance), Clock.Ui);
}
