namespace Game.Sounds;

// The sounds that code plays by name.
public sealed partial class SoundManager
{
    /// <summary>From here on, sounds are packaged with the game.</summary>
    public const int mBultInSound = 110000000;
    public const int mLoginBgm = 110000000;
    public const int mButtonClickSound = 110000001;
    public const int mLobbyBgm = 10;
    public const int mCoinsSound = 101;
    public const int mStarProgressBarSound = 10001;
    public const int mErrorSound = 10007;
    public const int mCandyFallingSound = 10015;
    public const int mSpecialBlockSound = 10017;
    public const int mReachedGoalSound = 10019;
    public const int mAwardBgmSound = 10022;
    public const int mBgmEndSound = 10023;
    public const int mGanbaresaSound = 20000;
    public const int mDefeatSound = 20001;
}
