namespace Game.Tables;

/// <summary>The text names a template, below a folder when one is given. An empty text means none.</summary>
public sealed class TemplatePathAttribute(string folder = "") : ContentRuleAttribute
{
    protected override string? Problem(object value)
    {
        string path = folder == "" ? (string)value : $"{folder}/{value}";
        return value is "" || App.Current.Assets.Has(path) ? null : $"there is no template '{path}'";
    }
}
