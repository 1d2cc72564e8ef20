namespace Game.Tables;

// Events, as they run now.
public sealed partial class GameTableManager
{
    private int? filledSeason;

    /// <summary>The pieces of the running season's picture.</summary>
    public Dictionary<int, EventSeasonPieceTable> mEventSeasonPieceTable { get; private set; } = [];
    public int mEventSeasonFirstPieceIndex { get; private set; }

    public void LoadContentEventTable()
    {
        Load(TableGroup.Events);
        WrapEventTables();
        filledSeason = null;
    }

    /// <summary>Takes the pieces of the season that runs now, when it isn't the one they were taken for.</summary>
    public void WrappingEventSeasonPieceTable()
    {
        int? season = UserManager.Instance.GetEventMasterData(LimitedEvent.SEASON)?.param1;
        if (season == null || season == filledSeason)
            return;
        filledSeason = season;
        mEventSeasonPieceTable = GetSeasonPieces(season.Value);
        mEventSeasonFirstPieceIndex = mEventSeasonPieceTable.Keys.DefaultIfEmpty().Min();
    }

    public Dictionary<int, EventSeasonPieceTable> GetEventSeasonPieceTable()
    {
        WrappingEventSeasonPieceTable();
        return mEventSeasonPieceTable;
    }

    public int GetEventSeasonFirstPieceIndex()
    {
        WrappingEventSeasonPieceTable();
        return mEventSeasonFirstPieceIndex;
    }
}
