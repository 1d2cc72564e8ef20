namespace Shared.Marks;

/// <summary>The list has an entry for each one of another list in the row.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AsManyAsAttribute(string list) : Attribute
{
    public string List => list;
}
