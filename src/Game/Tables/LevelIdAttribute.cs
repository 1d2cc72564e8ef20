namespace Game.Tables;

/// <summary>Each number has a level file.</summary>
public sealed class LevelIdAttribute : ContentRuleAttribute
{
    protected override string? Problem(object value) =>
        App.Current.Assets.Has(ResourceUtils.GetLevelDataPath($"{value}.json")) ? null : $"there is no level {value}";
}
