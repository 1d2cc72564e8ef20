using static Shared.Packets.SeasonCells;

namespace Game.Events.Season;

/// <summary>How far the player is with the season's picture, and what he asks for it.</summary>
public static class SeasonRecord
{
    private static GameTableManager Tables => GameTableManager.Instance;

    extension(EventData? own)
    {
        /// <summary>Pieces of the puzzle that wait to be laid.</summary>
        internal long PiecesHeld => own.GetEventValue(PIECES, 0);

        /// <summary>The last piece of the picture that was laid; 0 for none.</summary>
        internal int LastPiece => (int)own.GetEventValue(PICTURE, UNCOVERED);

        /// <summary>The one that comes next; 0 when the picture is whole.</summary>
        internal int NextPiece => own.LastPiece == 0
            ? Tables.GetEventSeasonFirstPieceIndex()
            : Tables.GetEventSeasonPieceTable().GetValueOrDefault(own.LastPiece).next;

        /// <summary>How many have been laid. Those of a picture are numbered one by one.</summary>
        internal int PiecesLaid => own.LastPiece == 0 ? 0 : own.LastPiece - Tables.GetEventSeasonFirstPieceIndex() + 1;
        internal bool HasParcel => own.GetEventValue(PICTURE, REWARDED) > 0;

        /// <summary>Whether a piece can be laid now, or the parcel taken.</summary>
        internal bool HasPictureNews => own.LastPiece != 0 && own.NextPiece == 0
            ? !own.HasParcel
            : own.NextPiece != 0 && own.PiecesHeld >= UserManager.Instance.GetSeasonNextPuzzlePiecePrice(own!);
    }

    extension(UserManager user)
    {
        public bool ShowSeasonEventBadge(EventData own) => user.ShowSeasonQuestBadge() || own.HasPictureNews;

        /// <summary>Whether a quest of the season is done and its pieces wait.</summary>
        public bool ShowSeasonQuestBadge() =>
            QuestManager.Instance.GetSeasonEventQuest().Exists(quest => quest.mCondition is { mIsDone: true, mIsReward: false });

        /// <summary>What the next piece of the picture takes; 0 when there is none.</summary>
        public int GetSeasonNextPuzzlePiecePrice(EventData own) => Tables.GetEventSeasonPieceTable().GetValueOrDefault(own.NextPiece).price;
    }

    extension(GameTableManager tables)
    {
        /// <summary>The pieces of the running season's picture.</summary>
        public Dictionary<int, EventSeasonPieceTable> GetEventSeasonPieceTable()
        {
            tables.TellSeason();
            return tables.mEventSeasonPieceTable;
        }

        public int GetEventSeasonFirstPieceIndex()
        {
            tables.TellSeason();
            return tables.mEventSeasonFirstPieceIndex;
        }

        private void TellSeason()
        {
            if (UserManager.Instance.GetEventMasterData(LimitedEvent.SEASON) is { } season)
                tables.WrappingEventSeasonPieceTable(season.param1);
        }
    }

    extension(WebManager web)
    {
        /// <summary>Takes the pieces for a quest.</summary>
        public void RequestEventSeasonQuestReward(int id, Action<RSCallBackData>? callback) => web.SendEvent<RSEventSeasonQuestRewardPacketBody>(
            LimitedEvent.SEASON, "season/questreward", new RQEventSeasonQuestRewardPacketBody { id = id }, reply =>
            {
                if (reply.success)
                    QuestManager.Instance.CreateEventQuestRefrsh();
                callback?.Invoke(reply);
            });

        /// <summary>Lays the next piece of the picture.</summary>
        public void RequestEventSeasonPuzzlePieceComplete(int id, Action<RSCallBackData>? callback) => web.SendEvent<RSEventSeasonPuzzlePieceCompletePacketBody>(
            LimitedEvent.SEASON, "season/piececomplete", new RQEventSeasonPuzzlePieceCompletePacketBody { id = id }, callback);

        /// <summary>Takes the parcel behind the whole picture. It comes by letter.</summary>
        public void RequestEventSeasonPuzzlePieceReward(int id, Action<RSCallBackData>? callback) => web.SendEvent<RSEventSeasonPuzzlePieceRewardPacketBody>(
            LimitedEvent.SEASON, "season/piecereward", new RQEventSeasonPuzzlePieceRewardPacketBody { id = id }, callback);
    }
}
