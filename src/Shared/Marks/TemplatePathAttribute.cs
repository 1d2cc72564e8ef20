namespace Shared.Marks;

/// <summary>The text names a template, below a folder when one is given. An empty text means none.</summary>
public sealed class TemplatePathAttribute(string folder = "") : ContentMarkAttribute
{
    public string Folder => folder;
}
