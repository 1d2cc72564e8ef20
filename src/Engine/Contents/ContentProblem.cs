namespace Engine.Contents;

/// <summary>Something wrong in a content file, with its place.</summary>
/// <param name="Line">0 when it is wrong as a whole.</param>
public readonly record struct ContentProblem(string File, int Line, string What)
{
    public override string ToString() => Line == 0 ? $"{File}: {What}" : $"{File}({Line}): {What}";
}
