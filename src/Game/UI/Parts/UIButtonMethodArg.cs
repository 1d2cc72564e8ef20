namespace Game.UI.Parts;

/// <summary>A number that a template gives to a button.</summary>
public sealed class UIButtonMethodArg : Component
{
    public int mInt;
}
