using static Shared.Packets.RunCells;

namespace Game.Events.Run;

/// <summary>Where the flags of the player's run stand, and which of them he has passed.</summary>
public static class RunRecord
{
    extension(EventData? own)
    {
        /// <summary>The number of the stage behind which the run began.</summary>
        internal int RunStart => own.GetEventValue(START, 0) is > 0 and var stage ? (int)stage - GameTables.FIRST_STAGE + 1 : 1;

        internal bool HasPassed(in EventRunTable flag) => own.RunStart + flag.stage <= UserManager.Instance.StagesWon;
        internal bool HasTaken(in EventRunTable flag) => own.GetEventFirstArryValueList(TAKEN).Contains(flag.index);
    }

    extension(UserManager user)
    {
        /// <summary>Whether a gift lies at a flag that the player has passed.</summary>
        public bool ShowRunBadge(EventData own) =>
            GameTableManager.Instance.Rows<EventRunTable>().Any(flag => own.HasPassed(flag) && !own.HasTaken(flag));

        public void SetRunEventReward(long id, int rewardIndex)
        {
            if (user.GetEventData(id) is not { } record)
                return;
            record.SetEventDetailedData(TAKEN + 1);
            record.data[TAKEN].Add(rewardIndex);
        }
    }
}
