namespace Game.UI.Parts;

/// <summary>Lets nothing be touched until the player has seen the window that comes: his fast finger was meant for what lay below.</summary>
public sealed class UIFirstGlance : Component
{
    /// <summary>How long he needs, with the opening.</summary>
    private const float TIME = 0.75f;

    /// <summary>Does so for a window that needs it only now and then.</summary>
    public static void Give(Component window) => window.Run(Look(window.App.Input.Lock(window, window)));

    protected override void OnShown() => Give(this);

    /// <summary>Behind a curtain there is nothing to see yet.</summary>
    private static IEnumerator<Wait> Look(IDisposable untouched)
    {
        yield return Wait.Until(() => !UIUtils.IsCurtainDown);
        yield return Wait.Seconds(TIME, Clock.Ui);
        untouched.Dispose();
    }
}
