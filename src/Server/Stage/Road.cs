using Server.Store;

namespace Server.Stage;

/// <summary>The stages that a player has won. How far he came stands with his name, where others can see it.</summary>
[Section("road")]
public sealed class Road
{
    /// <summary>Stars by stage. The main road and the hard one share them.</summary>
    public Dictionary<short, short> grades = [];

    // Defeats in a row, and the stage that gave them.
    public short defeats;
    public short defeatStage;

    /// <summary>Plays begun, whatever came of them.</summary>
    public long plays;

    /// <summary>The plays that are known of. Older towns didn't count them, but each stage that was won took one.</summary>
    public long Experience => Math.Max(plays, grades.Count);

    public short GradeOf(short stage) => grades.GetValueOrDefault(stage);

    /// <summary>How many stages still have a new star to win, on one road or the other.</summary>
    public int CountUnfinished(GameTables tables) =>
        tables.GetNormalMaxStage() - Citizen.NO_STAGE - grades.Values.Count(grade => grade == StagePay.ALL_STARS);

    public void NoteResult(short stage, bool isWon)
    {
        defeats = (short)(isWon || stage != defeatStage ? 0 : defeats + 1);
        defeatStage = stage;
    }
}
