namespace Game.Puzzle.Pieces;

/// <summary>The names of the animator states in which an obstacle rests, made once.</summary>
internal static class StepStates
{
    private static readonly string[] Names = [.. Enumerable.Range(0, 16).Select(step => $"step{step}")];

    public static string Name(int step) => step < Names.Length ? Names[step] : $"step{step}";
}
