namespace Game.Tables;

/// <summary>The number, or each number of the list, is a text that must exist in every language. 0 means none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextIdAttribute : Attribute;
