namespace Game.Passes;

/// <summary>The month's pass: new stages bring medals, and medals open its levels.</summary>
internal sealed class PlayPass() : EventKind(LimitedEvent.PLAYPASS, name: 4000032)
{
    private static GameTableManager Tables => GameTableManager.Instance;

    /// <summary>The levels of this month that the player has reached.</summary>
    public static IEnumerable<PlayPassTable> Reached =>
        (Tables.GetPlayPassTable() ?? []).TakeWhile(row => Tables.GetNeedPlayPassMedal(row.index) <= User.GetPlayPassTotalMedalCount());

    /// <summary>Whether a gift of a reached level can still be taken.</summary>
    public static bool HasGift(PlayPassTable row) => !User.IsPlayPassRewardReceived(row.index, isFree: true)
        || (User.IsOwnedPlayPassPaidItem() && !User.IsPlayPassRewardReceived(row.index, isFree: false));

    public override long EndOf(EventMasterData master) => Tables.GetPlayPassEndDateOfMonth();

    public override bool HasNews(EventMasterData master, EventData own) => Reached.Any(HasGift);
}
