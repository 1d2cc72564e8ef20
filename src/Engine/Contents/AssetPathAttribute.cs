namespace Engine.Contents;

/// <summary>The text is the path of an asset. An empty text means none.</summary>
public sealed class AssetPathAttribute : ContentRuleAttribute
{
    protected override string? Problem(object value) =>
        value is "" || App.Current.Assets.Has((string)value) ? null : $"there is no asset '{value}'";
}
