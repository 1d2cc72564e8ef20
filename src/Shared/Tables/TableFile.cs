namespace Shared.Tables;

/// <summary>A table file and the type of its rows. {0} in the name stands for the code of the language.</summary>
public sealed record TableFile(TableGroup Group, string Name, Type Row);
