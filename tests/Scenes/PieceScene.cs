/*
 * Fills the piece sheet with the ordinary and special pieces and checks how movements and
 * directions turn into animator states. Play sends one movement to all living pieces, while Steps
 * watches just two of them: the first piece and the missile. The strips below show single states
 * frame by frame and are not touched by the steps.
 */
using Game.Puzzle.Pieces;

namespace Scenes;

/// <summary>The pieces that players move, and what stands among them from the beginning.</summary>
public sealed class PieceScene : PieceSheet
{
    protected override string[] Pieces =>
    [
        "piece_blue", "piece_green", "piece_orange", "piece_purple", "piece_red", "piece_yellow", "piece_brown", "piece_white",
        "piece_black", "colour_changer", "special_horizontal", "special_vertical", "special_small_bomb", "special_middle_bomb",
        "special_missile", "special_rainbow", "special_large_bomb", "parcel", "crate", "wall_row", "wall_column", "goal_item",
        "ice", "chain", "bubble", "jelly", "balloon_red", "padlock_blue", "rug_green", "butterfly",
    ];

    protected override (string Piece, string State)[] Strips =>
    [
        ("piece_red", "Spawn"), ("piece_blue", "Landing"), ("piece_green", "LandingLeft"), ("piece_yellow", "NudgeRight"),
        ("piece_purple", "SuggestedTop"), ("special_horizontal", "Explosion"), ("special_small_bomb", "Explosion"),
        ("special_rainbow", "ExplosionReady"), ("special_missile", "Explosion Guided_UR"), ("parcel", "step2"), ("piece_orange", "Kill"),
    ];

    public override IEnumerable<SceneStep> Steps()
    {
        Animator animator = alive[0].Animator!;
        Node body = animator.Node.Find("body")!;
        yield return Do("land", () => Play(BlockAnimType.Landing));
        yield return Check("a piece lands", () => animator.State == "Landing");
        // Two conditions are needed: the animation has run to its end, and it has left the body at
        // exactly its normal scale.
        yield return Check("and stands straight again", () => animator.Time >= 1 && body.Scale == Vector2.One);
        // The direction becomes part of the state's name: Nudge with Left plays NudgeLeft.
        yield return Do("refuse", () => Play(BlockAnimType.Nudge, BlockAnchor.Left));
        yield return Check("a refused piece shivers towards where it wanted to go", () => animator.State == "NudgeLeft");
        yield return Wait(0.5f);
        // Center adds no direction, so the state is plain Suggested, unlike the SuggestedTop in
        // the strips.
        yield return Do("hint", () => Play(BlockAnimType.SuggestedMatch, BlockAnchor.Center));
        // An index in Pieces fits alive only while no earlier piece failed to load, because the
        // base class leaves such pieces out.
        Animator missile = alive[Array.IndexOf(Pieces, "special_missile")].Animator!;
        yield return Check("a special block needs no neighbour to show itself", () => missile.State == "Suggested");
        // Sent while the missile is in its hint state, so the next check proves that Goal replaces
        // the hint. For the missile, Goal towards Top means the state "Explosion Guided_UR".
        yield return Do("take off", () => Play(BlockAnimType.Goal, BlockAnchor.Top));
        yield return Check("and the hint doesn't hold a missile back", () => missile.State == "Explosion Guided_UR");
        yield return Wait(0.5f);
        yield return Do("reset", () => Play(BlockAnimType.Reset));
    }

    /// <summary>
    /// Movements sent without a direction, such as Landing and Reset, go out with Bottom.
    /// </summary>
    private void Play(BlockAnimType movement, BlockAnchor direction = BlockAnchor.Bottom)
    {
        foreach (Tile tile in alive)
            tile.PlayAnimation(movement, direction);
    }
}
