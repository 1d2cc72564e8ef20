namespace Shared.Tables;

// Stories, tours and films.
public partial class GameTables
{
    /// <summary>The lines of each scene, in their order.</summary>
    public Dictionary<int, List<StoryTable>> StoryGroupTable
    {
        get => field ??= Group(Rows<StoryTable>().OrderBy(row => row.index), row => row.group);
        private set;
    }

    /// <summary>Tours that play as a stage starts, in the order of the stages.</summary>
    public List<TutorialTable> mStageStartTutorial
    {
        get => field ??= [.. Rows<TutorialTable>().Where(row => row.tutorialStart >= 1).OrderBy(row => row.tutorialStart)];
        private set;
    }

    /// <summary>Tours that play after a stage, in the order of the stages.</summary>
    public List<TutorialTable> mStageEndTutorial
    {
        get => field ??= [.. Rows<TutorialTable>().Where(row => row is { tutorialStart: < 1, tutorialEnd: >= 1 }).OrderBy(row => row.tutorialEnd)];
        private set;
    }

    public void StroyWrapping() => StoryGroupTable = null!;
    public void WrappingStageStartTutorial() => (mStageStartTutorial, mStageEndTutorial) = (null!, null!);

    public Dictionary<int, List<StoryTable>> GetStoryGroupTable() => StoryGroupTable;
    public List<StoryTable>? GetStoryGroupTable(int index) => StoryGroupTable.GetValueOrDefault(index);

    public List<TutorialTable> GetStageStartTutorials() => mStageStartTutorial;
    public TutorialTable? GetStageStartTutorial(int stageIndex) => First(mStageStartTutorial, row => row.tutorialStart == stageIndex);
    public TutorialTable? GetStageEndTutorial(int stageIndex) => First(mStageEndTutorial, row => row.tutorialEnd == stageIndex);

    /// <summary>All films; null when there are none.</summary>
    public List<OvaTable>? GetOvaTables() => FindTable<OvaTable>() is { Count: > 0 } films ? [.. films.Values] : null;

    /// <summary>The films in which somebody plays, once for each of his parts.</summary>
    public List<OvaTable>? GetOvaTables(int chrId) => chrId < 1 || GetOvaTables() is not { } films ? null
        : [.. films.SelectMany(film => (film.actor ?? []).Where(actor => actor == chrId).Select(_ => film))];

    /// <summary>The film that a stage opens.</summary>
    public OvaTable? GetOvaTableForStageIndex(short stageId)
    {
        int number = Math.Max(1, stageId - GetStartStage() + 1);
        return stageId <= 0 ? null : First(Rows<OvaTable>(), film => film.stageLock == number);
    }
}
