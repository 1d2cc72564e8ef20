namespace Shared.Marks;

/// <summary>Says what a value of the content stands for. The content build looks after it; nobody else has to.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public abstract class ContentMarkAttribute : Attribute;
