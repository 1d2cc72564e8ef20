namespace Game.Tables;

/// <summary>
/// The number, or each number of the list, is the key of a row of another table. Values below 1 mean none.
/// </summary>
public sealed class RefersToAttribute<T> : ContentRuleAttribute
{
    protected override string? Problem(object value)
    {
        int key = Convert.ToInt32(value);
        return key < 1 || GameTableManager.Instance.ContainsKey<T>(key) ? null : $"{typeof(T).Name} has no row {key}";
    }
}
