namespace Engine.Contents;

/// <summary>The text is the path of an asset, or what takes the star's place in one. An empty text means none.</summary>
public sealed class AssetPathAttribute(string pattern = "*") : ContentRuleAttribute
{
    protected override string? Problem(object value) =>
        value is "" || App.Current.Assets.Has(pattern.Replace("*", (string)value)) ? null : $"there is no asset '{value}'";
}
