namespace Game.Puzzle.Goals;

/// <summary>How far a helper's skill is charged, and how often it was used.</summary>
/// <param name="needed">What makes it ready.</param>
/// <param name="blocks">The blocks that charge it when they are destroyed; one that is named twice counts twice.</param>
public sealed class SkillCharge(int needed, IReadOnlyList<int> blocks)
{
    public int Needed => needed;
    public int Collected { get; private set; }
    public int Uses { get; private set; }
    public bool IsReady => Collected >= needed;

    public int Percent => needed == 0 ? 0 : IsReady ? 100 : (int)MathF.Floor(Collected * 100f / needed);

    /// <summary>Told of each step before it counts.</summary>
    public Signal<int> Adding { get; } = new();
    public Signal Added { get; } = new();

    public void Count(int blockID)
    {
        for (int i = 0; i < blocks.Count; i++)
        {
            if (blocks[i] == blockID)
                Add(1);
        }
    }

    public void Add(int charge)
    {
        Adding.Raise(charge);
        Collected = Math.Min(Collected + charge, needed);
        Added.Raise();
    }

    /// <summary>Sets the charge of a play that goes on.</summary>
    public void Restore(int charge) => Collected = charge;

    /// <summary>Begins to collect anew. False, and nothing spent, when it isn't ready.</summary>
    public bool Use()
    {
        if (!IsReady)
            return false;
        Collected = 0;
        Uses++;
        return true;
    }
}
