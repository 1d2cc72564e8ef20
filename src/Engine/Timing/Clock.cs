namespace Engine.Timing;

/// <summary>Which time counts: the game's (scaled, may stand still), the interface's, or the wall's.</summary>
public enum Clock
{
    Game,
    Ui,
    Wall,
}
