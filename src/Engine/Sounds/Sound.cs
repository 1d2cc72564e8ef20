using Engine.Nodes;

namespace Engine.Sounds;

/// <summary>Where the app's sounds go. Until a card is opened, they pass in silence but in their own time.</summary>
public sealed class Sound : IDisposable
{
    public ISoundOutput? Output { get; set; }

    /// <summary>Makes sounds audible. A machine without a usable card stays silent and says so once.</summary>
    public void Open()
    {
        Output ??= CardOutput.Open();
        if (Output == null)
            Log.Info("No sound card can be used; the game is silent");
    }

    public void Dispose()
    {
        Output?.Dispose();
        Output = null;
    }
}
