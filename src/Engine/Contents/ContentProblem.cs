namespace Engine.Contents;

/// <summary>Something wrong in a content file, with its place.</summary>
public readonly record struct ContentProblem(string File, int Line, string What)
{
    public override string ToString() => $"{File}({Line}): {What}";
}
