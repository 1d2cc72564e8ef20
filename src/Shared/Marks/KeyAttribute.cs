namespace Shared.Marks;

/// <summary>No two rows of a table say the same here, not even in other capitals. A column called index needs no mark for that.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeyAttribute : Attribute;
