namespace Shared.Marks;

/// <summary>
/// The number, or each number of the list, is the key of a row of another table. Values below 1 mean none.
/// </summary>
public sealed class RefersToAttribute<T> : RefersToAttribute
{
    public override Type Row => typeof(T);
}

/// <inheritdoc cref="RefersToAttribute{T}" />
public abstract class RefersToAttribute : ContentMarkAttribute
{
    public abstract Type Row { get; }
}
