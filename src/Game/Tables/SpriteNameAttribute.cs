namespace Game.Tables;

/// <summary>The text names a sprite. An empty text means none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SpriteNameAttribute : Attribute;
