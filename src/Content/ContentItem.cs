namespace Content;

/// <summary>A finished asset on its way into a bundle.</summary>
/// <param name="Name">The full name, as the bundle lists it.</param>
/// <param name="Source">The file that its author would change.</param>
/// <param name="Line">Where it begins there, when the file makes several.</param>
/// <param name="Rows">Where each row of a table comes from there, when the table was made of something else.</param>
public sealed record ContentItem(string Bundle, string Name, byte[] Bytes, string Source, int Line = 0, IReadOnlyList<int>? Rows = null);
