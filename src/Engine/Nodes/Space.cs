namespace Engine.Nodes;

/// <summary>Whose measure a place is given in: the whole world's or the parent node's.</summary>
public enum Space
{
    World,
    Local,
}
