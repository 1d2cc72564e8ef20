namespace Game.Events.Run;

/// <summary>Where the flags of a run stand, and which of them the player has passed.</summary>
public static class RunFlags
{
    private const int TAKEN = 1;

    /// <summary>The number of the stage behind which the run began.</summary>
    public static int StartOf(EventData? own) =>
        own.GetEventValue(0, 0) is > 0 and var stage ? (int)stage - GameTables.FIRST_STAGE + 1 : 1;

    public static bool IsTaken(EventData? own, in EventRunTable flag) => own.GetEventFirstArryValueList(TAKEN).Contains(flag.index);

    extension(UserManager user)
    {
        /// <summary>Whether a gift lies at a flag that the player has passed.</summary>
        public bool ShowRunBadge(EventData? own)
        {
            int start = StartOf(own);
            return GameTableManager.Instance.Rows<EventRunTable>().Any(flag => user.HasPassed(flag, start) && !IsTaken(own, flag));
        }

        internal bool HasPassed(in EventRunTable flag, int start) => start + flag.stage < user.GetBestStageNormalNum();
    }
}
