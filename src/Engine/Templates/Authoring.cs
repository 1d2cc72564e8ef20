namespace Engine.Templates;

/// <summary>The name under which templates set a member, where it isn't the member's own.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>The content check fails when a template leaves this member empty.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RequiredAttribute : Attribute;

/// <summary>A member that templates don't set and copies don't take over.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotAuthoredAttribute : Attribute;
