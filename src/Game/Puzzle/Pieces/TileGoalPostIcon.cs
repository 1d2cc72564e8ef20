namespace Game.Puzzle.Pieces;

/// <summary>Marks the sign of a goal post.</summary>
public sealed class TileGoalPostIcon : Component;
