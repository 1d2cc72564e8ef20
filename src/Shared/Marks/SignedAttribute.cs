namespace Shared.Marks;

/// <summary>A whole number that may lie below 0. Everywhere else that is a slip.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SignedAttribute : Attribute;
