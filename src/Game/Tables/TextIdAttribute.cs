namespace Game.Tables;

/// <summary>The number, or each number of the list, is a text. 0 means none.</summary>
public sealed class TextIdAttribute : ContentRuleAttribute
{
    protected override string? Problem(object value)
    {
        int id = Convert.ToInt32(value);
        GameTableManager tables = GameTableManager.Instance;
        return id <= 0 || tables.ContainsKey<TextTable>(id) || tables.ContainsKey<ResourceTextTable>(id) ? null : $"there is no text {id}";
    }
}
