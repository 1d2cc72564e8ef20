namespace Engine.Widgets;

/// <summary>Of the toggles below it, only one is on. The others go off first.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether a click may turn the last one off.</summary>
    public bool CanBeNone { get; set; }

    public Toggle? On => Toggles.Find(toggle => toggle.On);

    private List<Toggle> Toggles => Node.GetAll<Toggle>(Search.BelowWithHidden);

    internal void TurnOffAllBut(Toggle chosen)
    {
        foreach (var other in Toggles)
        {
            if (other != chosen)
                other.On = false;
        }
    }

    internal void ShowOffAllBut(Toggle chosen)
    {
        foreach (var other in Toggles)
        {
            if (other != chosen && other.On)
                other.Show(false);
        }
    }
}
