namespace Game.Puzzle.Pieces;

/// <summary>What each kind of animation fires in a piece's animator.</summary>
internal static class TileAnimation
{
    private const string DIRECTION = "Direction";

    /// <summary>A trigger, whether a direction goes with it, and older triggers that must not fire any more.</summary>
    private readonly record struct Cue(string Trigger, bool HasDirection, params string[] Cleared);

    private static readonly Dictionary<BlockAnimType, Cue> Cues = new()
    {
        [BlockAnimType.DropSpawn] = new("DropSpawn", false),
        [BlockAnimType.DropFalling] = new("DropFalling", false),
        [BlockAnimType.Spawn] = new("Spawn", false, "Kill", "Spawn"),
        [BlockAnimType.Pressed] = new("Pressed", false, "Unpressed"),
        [BlockAnimType.Unpressed] = new("Unpressed", false, "Pressed"),
        [BlockAnimType.Falling] = new("Falling", false),
        [BlockAnimType.Landing] = new("Landing", true),
        [BlockAnimType.SuggestedMatch] = new("SuggestedMatch", true),
        [BlockAnimType.Reset] = new("Reset", true, "SuggestedMatch", "Nudge"),
        [BlockAnimType.Kill] = new("Kill", false, "Nudge", "Spawn", "Reset"),
        [BlockAnimType.Nudge] = new("Nudge", true),
        [BlockAnimType.Blast] = new("Blast", true, "Unpressed"),
        [BlockAnimType.Damage] = new("Damage", true),
        [BlockAnimType.Locked] = new("ExplodeLocked", false),
        [BlockAnimType.ExplosionReady] = new("ExplosionReady", false),
        [BlockAnimType.Explosion] = new("Explosion", false),
        [BlockAnimType.Goal] = new("Goal", true),
        [BlockAnimType.SpecialMatch] = new("SpecialMatch", false),
    };

    public static void Play(Animator animator, BlockAnimType animType, BlockAnchor dirType)
    {
        if (!Cues.TryGetValue(animType, out Cue cue))
            return;
        foreach (string trigger in cue.Cleared)
            animator.Clear(trigger);
        animator.Fire(cue.Trigger);
        if (cue.HasDirection)
            animator.Set(DIRECTION, animType == BlockAnimType.Reset ? 0 : (int)dirType);
    }
}
