namespace Engine.Contents;

/// <summary>The text names a sprite; a star in it stands for numbers from 1. An empty text means none.</summary>
public sealed class SpriteNameAttribute : ContentRuleAttribute
{
    protected override string? Problem(object value) => Problem((string)value);

    public static string? Problem(string name) =>
        name == "" || App.Current.Assets.Sprite(name.Replace('*', '1')) != null ? null : $"there is no sprite '{name}'";
}
