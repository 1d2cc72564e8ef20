namespace Game.Shell;

/// <summary>Something for the scene that is on show. Any thread may post one.</summary>
public interface IMessage;

public readonly record struct ChangePlayState(PlayStateType stateType, PlayStateParam stateParam = PlayStateParam.Default) : IMessage;

/// <summary>A platform has answered who the player is.</summary>
public readonly record struct SigninCallback : IMessage;

public readonly record struct ErrorConnect(int code) : IMessage;
public readonly record struct ChangeStage(int level) : IMessage;

/// <summary>Sends messages for whoever can't be sure that there is a game to hear them.</summary>
public static class MessageExtention
{
    public static bool SendMessage(this IMessage msg) => GameSceneManager.IsInstance() && GameSceneManager.Instance.SendMessage(msg);

    public static void PostMessage(this IMessage msg)
    {
        if (GameSceneManager.IsInstance())
            GameSceneManager.Instance.PostMessage(msg);
    }
}
