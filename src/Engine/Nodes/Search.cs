namespace Engine.Nodes;

/// <summary>Where a component is looked for; the node itself always comes first.</summary>
public enum Search
{
    Here,
    Below,
    BelowWithHidden,
    Above,
}
