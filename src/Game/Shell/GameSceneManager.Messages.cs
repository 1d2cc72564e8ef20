using System.Collections.Concurrent;

namespace Game.Shell;

// Messages for the scene on show. While it loads, they wait.
public sealed partial class GameSceneManager
{
    // Platforms answer on threads of their own.
    private readonly ConcurrentQueue<IMessage> mMessageQue = new();

    /// <summary>What goes on in the present scene.</summary>
    public PlayStateType CurPlayState
    {
        get => mCurScene?.PlayState ?? PlayStateType.Idle;
        set => mCurScene?.PlayState = value;
    }

    /// <summary>Hands a message over in the next frame.</summary>
    public void PostMessage(IMessage? msg)
    {
        if (msg != null)
            mMessageQue.Enqueue(msg);
    }

    /// <summary>Hands a message over at once; false when nobody wants it.</summary>
    public bool SendMessage(IMessage? msg) => msg != null && OnMessage(msg);

    public bool OnMessage(IMessage msg) =>
        mCurScene?.OnMessage(msg) == true || (msg is ChangePlayState state && OnChangePlayState(state));

    public bool OnChangePlayState(ChangePlayState msg)
    {
        if (CurPlayState != PlayStateType.End)
            CurPlayState = msg.stateType;
        return true;
    }

    private void TakeMessages()
    {
        // One of them may lead to another scene; the rest is for that one.
        while (mCurScene is { IsLoading: false } && mMessageQue.TryDequeue(out IMessage? msg))
            OnMessage(msg);
    }
}
