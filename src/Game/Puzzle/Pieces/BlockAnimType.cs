namespace Game.Puzzle.Pieces;

public enum BlockAnimType
{
    Idle = 0,
    DropSpawn = 1,
    DropFalling = 2,
    Spawn = 3,
    Pressed = 4,
    Unpressed = 5,
    Falling = 6,
    Landing = 7,
    SuggestedMatch = 8,
    Reset = 9,
    Kill = 10,
    Nudge = 11,
    Blast = 12,
    Damage = 13,
    Attack = 14,
    Locked = 15,
    Climing = 16,
    Failed = 17,
    ExplosionReady = 18,
    Explosion = 19,
    Goal = 20,
    SpecialMatch = 21,
}
