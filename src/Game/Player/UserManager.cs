namespace Game.Player;

/// <summary>What the game knows about its player.</summary>
public sealed partial class UserManager : Singleton<UserManager>, IPlayerService
{
    /// <summary>Null until something is known or <see cref="Initialize"/> has run.</summary>
    public UserData? mUserData { get; private set; }

    /// <summary>From the start of a login until the lobby has told its news.</summary>
    public bool mIsLoginProcess;

    /// <summary>Keeps what is needed to play without the server.</summary>
    private static LocalModeManager Save => LocalModeManager.Instance;

    internal UserData Data => mUserData ?? Begin();

    /// <summary>Begins with an empty record, for whoever signs in next.</summary>
    public void Initialize()
    {
        mIsLoginProcess = false;
        mHeartTImeLong = 0;
        Begin();
    }

    public void Forget()
    {
        Initialize();
        ConsDefeatFromServerSync(stage: 0, count: 0);
        (mTotalHeart, mHeartUpdateTime) = (0, 0);
    }

    private UserData Begin()
    {
        mUserData = new UserData();
        EarlyProgress.Load(mUserData.mStage);
        return mUserData;
    }
}
