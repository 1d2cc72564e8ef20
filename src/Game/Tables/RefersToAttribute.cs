namespace Game.Tables;

/// <summary>
/// The number, or each number of the list, is the key of a row of another table. Values below 1 mean none.
/// The content build fails when such a row is missing.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class RefersToAttribute(Type row) : Attribute
{
    public Type Row { get; } = row;
}

/// <inheritdoc />
public sealed class RefersToAttribute<T>() : RefersToAttribute(typeof(T));
