namespace Game.Stage.Result;

/// <summary>The stars of a won stage, which land one after the other, and which stage it was.</summary>
public sealed class UIStageResult_ModeClear : Component
{
    /// <summary>Has a number "star".</summary>
    public Animator? mStageModeResultGradeAni;
    public Label? mStageLabel;

    /// <summary>A star has come down on its place.</summary>
    public Signal Struck { get; } = new();

    private int won;
    private int landed;

    /// <summary>Whether all stars lie in their places.</summary>
    public bool HasLanded => landed >= won;

    public void SetModeValue(StageModeType mode, short grade, short stageIndex)
    {
        UserManager user = UserManager.Instance;
        int number = mode switch
        {
            StageModeType.Normal or StageModeType.Hard => user.ConvertStageNum(stageIndex),
            // The server has gone on to the next one.
            StageModeType.Challenge => user.GetChallengeStage() - (LocalModeManager.IsLocal ? 0 : 1),
            _ => 0,
        };
        mStageLabel.SetText(number > 0 ? UIUtils.GetStageName(mode, number) : "");
        mStageLabel?.Node.Parent?.Active = number > 0;
        (won, landed) = (mStageModeResultGradeAni == null ? 0 : grade, 0);
        mStageModeResultGradeAni?.Set("star", grade);
    }

    /// <summary>Called by the clips.</summary>
    public void Land(int star) => landed = star;

    /// <summary>Called by the clips.</summary>
    public void PlaySound([SoundId] int sound) => SoundManager.Instance.PlaySound(sound);

    /// <summary>Called by the clips.</summary>
    public void Strike() => Struck.Raise();

    public void Close() => mStageModeResultGradeAni?.Set("star", 0);
}
