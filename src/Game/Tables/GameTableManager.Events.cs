namespace Game.Tables;

// Events. The season's picture is the one of the season that was told last.
public sealed partial class GameTableManager
{
    private int? filledSeason;

    /// <summary>The pieces of the season's picture.</summary>
    public Dictionary<int, EventSeasonPieceTable> mEventSeasonPieceTable { get; private set; } = [];
    public int mEventSeasonFirstPieceIndex { get; private set; }

    public void LoadContentEventTable()
    {
        Load(TableGroup.Events);
        WrapEventTables();
        filledSeason = null;
    }

    /// <summary>Takes the pieces of a season, when they aren't there yet.</summary>
    public void WrappingEventSeasonPieceTable(int season)
    {
        if (season == filledSeason)
            return;
        filledSeason = season;
        mEventSeasonPieceTable = GetSeasonPieces(season);
        mEventSeasonFirstPieceIndex = mEventSeasonPieceTable.Keys.DefaultIfEmpty().Min();
    }
}
