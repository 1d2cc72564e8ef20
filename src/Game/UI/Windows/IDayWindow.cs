namespace Game.UI.Windows;

/// <summary>A window with something of the day, the month or the season in it. Open at midnight, it shows the new one.</summary>
public interface IDayWindow
{
    /// <summary>The server has told of the new day.</summary>
    void ShowNewDay();
}
