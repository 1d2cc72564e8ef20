namespace Game.Shell;

/// <summary>Leads from scene to scene, and out of the game.</summary>
public sealed partial class GameSceneManager : Singleton<GameSceneManager>
{
    public static void QuitGame() => App.Current.Quit();
}
