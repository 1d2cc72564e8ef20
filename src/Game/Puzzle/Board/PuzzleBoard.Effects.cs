namespace Game.Puzzle.Board;

// What explosions and blocks show and let hear.
public sealed partial class PuzzleBoard
{
    [SoundId] private static readonly int[] MatchSounds = [10201, 10202, 10203, 10204, 10205, 10206, 10207, 10208];

    // A cascade also looks larger with each step, and shakes the board a little from the third.
    private const float GROWTH = 0.09f;
    private const int LAST_GROWTH = 5;
    private const int FIRST_SHAKE = 3;
    private const int SHAKE = 1;

    /// <summary>How often something has matched since the board was last at rest.</summary>
    private int cascadeSteps;

    /// <summary>Whether anybody sees the board. Without effects a play runs the same course, only quicker.</summary>
    public bool ShowsEffects { get; set; } = true;

    /// <summary>
    /// Shows a pooled effect at a place on the board. A row serves either animations or direct calls;
    /// asked from the wrong side it shows nothing.
    /// </summary>
    /// <param name="autoKill">The effect goes back to its pool by itself when its row says how long it lasts.</param>
    public Node? PlayTileEffect([RefersTo<EffectTable>] int fxIndex, Vector2? position, bool autoKill, bool soundPlay, bool animEvent = false)
    {
        if (!ShowsEffects || CurrentlyAwardingSkiped()
            || GameTableManager.GetNullableData<EffectTable>(fxIndex) is not { } row
            || animEvent != (row.animEvent == 1)
            || CurrentPuzzleGrid?.GetFxInstanceObject(fxIndex, position) is not { } effect)
            return null;
        if (cascadeSteps > 1)
            effect.Scale *= 1 + GROWTH * Math.Min(cascadeSteps - 1, LAST_GROWTH);
        if (soundPlay && row.fxSound > 0)
            SoundManager.Instance.PlaySound(row.fxSound);
        if (autoKill && row.lifeTime > 0)
            effect.GetOrAddComponent<AutoKillPooled>().time = row.lifeTime;
        return effect;
    }

    /// <summary>A cascade climbs the scale, and stays on its last note.</summary>
    private void PlayCascadeStep()
    {
        SoundManager.Instance.PlaySound(MatchSounds[Math.Min(cascadeSteps++, MatchSounds.Length - 1)]);
        if (ShowsEffects && cascadeSteps >= FIRST_SHAKE)
            PuzzleCamera.DOCameraShake(SHAKE);
    }
}
