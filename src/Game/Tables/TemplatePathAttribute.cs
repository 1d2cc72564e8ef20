namespace Game.Tables;

/// <summary>The text names a template, below a folder when one is given. An empty text means none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplatePathAttribute(string folder = "") : Attribute
{
    public string Folder { get; } = folder;
}
