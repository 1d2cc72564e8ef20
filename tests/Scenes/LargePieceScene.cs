/*
 * Fills the piece sheet with pieces two cells wide, which the base class lays out and keeps in
 * alive. Steps drives the first of them, which is the first name in Pieces, through an attack, a
 * hit and the return to its idle state.
 */
using Game.Puzzle.Pieces;

namespace Scenes;

/// <summary>Bosses, machines and buckets.</summary>
public sealed class LargePieceScene : PieceSheet
{
    protected override int PieceSize => 2;

    protected override string[] Pieces =>
        ["drizzle", "thunderhead", "fog_sisters", "hailstone", "sneeze", "boss", "gumball_machine", "vending"];

    protected override (string Piece, string State)[] Strips =>
        [("drizzle", "step3"), ("thunderhead", "Attack"), ("bucket_red", "Goal"), ("bucket_blue", "Kill"), ("gumball_machine", "step2")];

    public override IEnumerable<SceneStep> Steps()
    {
        Animator boss = alive[0].Animator!;
        yield return Do("attack", () => boss.Fire("Attack"));
        yield return Check("a boss shouts", () => boss.State == "Attack");
        yield return Do("hit", () =>
        {
            // The step must be set before the damage animation is played: with 3 the check expects
            // the state step3.
            boss.Set("TransitionStep", 3);
            alive[0].PlayAnimation(BlockAnimType.Damage);
        });
        yield return Check("a hit interrupts it", () => boss.State == "step3");
        yield return Check("then it breathes on", () => boss.State == "breathe");
    }
}
