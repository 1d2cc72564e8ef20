namespace Engine.Animation;

internal enum ParameterKind { Bool, Int, Trigger }

internal readonly record struct Parameter(string Name, ParameterKind Kind, int Default);

internal enum Comparison { Equal, NotEqual, Greater, Less }

/// <summary>One requirement of a transition on a parameter.</summary>
internal readonly record struct Requirement(int Parameter, Comparison How, int Value)
{
    public bool Holds(int[] values) => How switch
    {
        Comparison.Equal => values[Parameter] == Value,
        Comparison.NotEqual => values[Parameter] != Value,
        Comparison.Greater => values[Parameter] > Value,
        _ => values[Parameter] < Value,
    };
}

/// <summary>A way to another state: when all requirements hold and, if named, that much of the clip has played.</summary>
internal sealed record Transition(int To, Requirement[] When, float? After)
{
    /// <summary>Whether a trigger starts it, so that it may also restart the state it leads to.</summary>
    public required bool HasTrigger { get; init; }
}

internal readonly record struct ClipEvent(long At, string Method, int? Value);

/// <summary>What a state plays: values over time and calls at certain moments.</summary>
internal sealed record Clip(string Name, long Length, bool Loops, Track[] Tracks, ClipEvent[] Events)
{
    public static Clip Still { get; } = new("", 0, false, [], []);

    /// <summary>When the round began in which so much has played; 0 for a clip that plays once.</summary>
    public long RoundOf(long played) => Loops && Length > 0 ? Math.Max(0, played) / Length * Length : 0;
}

internal sealed record State(string Name, Clip Clip, float Speed, List<Transition> Ways);

/// <summary>A state machine as its file describes it, shared by all animators that play it.</summary>
internal sealed class AnimatorPlan
{
    public List<Parameter> Parameters { get; } = [];
    public List<State> States { get; } = [];
    public List<Transition> FromAny { get; } = [];
    public int Entry { get; set; }

    public int Find(string state)
    {
        for (int i = 0; i < States.Count; i++)
        {
            if (States[i].Name == state)
                return i;
        }
        return -1;
    }

    // Pieces set several parameters with every step that they fall, so this look must cost no memory.
    public int FindParameter(string name)
    {
        for (int i = 0; i < Parameters.Count; i++)
        {
            if (Parameters[i].Name == name)
                return i;
        }
        return -1;
    }
}
