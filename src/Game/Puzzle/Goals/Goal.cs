namespace Game.Puzzle.Goals;

/// <summary>Something to reach before a phase is won.</summary>
public abstract class Goal
{
    public virtual void Reset() { }
    public abstract bool IsComplete(GameState state);
}
