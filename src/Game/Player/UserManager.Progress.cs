namespace Game.Player;

// The player beyond the main road. The server will tell; until then there is nothing to be told.
public sealed partial class UserManager
{
    /// <summary>Stars of the special stages.</summary>
    private readonly Dictionary<int, short> specialGrades = [];

    /// <summary>How often the stages were played that a pass pays for.</summary>
    private readonly Dictionary<(StageModeType, int), short> passPlays = [];

    /// <summary>The running season of the challenge.</summary>
    public int mChallengeIdx;

    /// <summary>Challenge stages won in this season.</summary>
    public short mClearBestChallenge;

    public long mExp;

    public long GetUserExp() => mExp;

    /// <summary>The step of the challenge that comes next, from 1.</summary>
    public int GetChallengeStage() => mClearBestChallenge + 1;

    public short GetSpecialGradeData(int index) => specialGrades.GetValueOrDefault(index);
    public void SetSpecialGradeData(int stageId, short grade) => specialGrades[stageId] = grade;

    /// <summary>Plays of a stage that a pass pays for; null for any other stage.</summary>
    public short? GetPlayPassStageData(StageModeType mode, int index) =>
        passPlays.TryGetValue((mode, index), out short plays) ? plays : null;

    public void SetPlayPassStageData(StageModeType mode, int stageId, short count) => passPlays[(mode, stageId)] = count;

    /// <summary>Whether the player knows the game well enough to hear of events.</summary>
    public bool IsShowEventNotice() =>
        ConvertStageNum(GetBestStageNormal()) > TutorialManager.Instance.mTutorialLobbyOpenStep2;
}
