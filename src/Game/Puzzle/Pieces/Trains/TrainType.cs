/*
 * Tells two sorts of train apart; General, being zero, is the default.
 */
namespace Game.Puzzle.Pieces.Trains;

public enum TrainType
{
    General,
    Express,
}
