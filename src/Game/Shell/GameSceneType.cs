/*
 * Keys the scene manager's map; None stands for no scene yet.
 */
namespace Game.Shell;

public enum GameSceneType
{
    None = 0,
    StartScene = 1,
    LoginScene = 2,
    PatchScene = 3,
    LobbyScene = 4,
    StageScene = 5,
}
