namespace Game.Puzzle.Pieces;

public enum TrainType
{
    General,
    Express,
}
