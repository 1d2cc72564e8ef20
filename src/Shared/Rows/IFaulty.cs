namespace Shared.Rows;

/// <summary>A row that knows whether its values go together. One with a fault is told and passed over.</summary>
public interface IFaulty
{
    string? Fault { get; }
}
