/*
 * Carries what the server says about attendance and both passes into the player's record. The Hear
 * methods unpack reply bodies: login brings the attendance days and the taken gifts of the
 * attendance pass, the detail reply only those gifts, and the lobby reply the state of the play
 * pass. Each reply replaces the former values instead of adding to them.
 */
namespace Game.Passes;

/// <summary>Which days the player was here, and which gifts of both passes he has taken.</summary>
public static class PassReplies
{
    extension(WebManager)
    {
        public static void SetAttendData(short isNew, int currentDayIndex, int total, int sequential, long nexTime)
        {
            UserManager user = UserManager.Instance;
            user.SetNewConnectAttend(isNew);
            user.SetConnectAttendIndex(currentDayIndex);
            user.SetTotalAttend(total);
            user.SetConAttend(sequential);
            user.SetAttendNextTime(nexTime);
        }

        // Keeps the very lists it is given, and later claims add to them, so callers pass fresh
        // lists.
        public static void SetBattlePassAllInfo(List<short> free, List<short> paid)
        {
            UserManager.Instance.SetAttendList(isFree: true, free);
            UserManager.Instance.SetAttendList(isFree: false, paid);
        }
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login)
    {
        WebManager.SetAttendData(login.isNewAtd, login.atdIndex, login.totalAtd, login.seqAtd, login.atnNextTime);
        WebManager.SetBattlePassAllInfo([.. login.battleFreeRwds], [.. login.battlePaidRwds]);
    }

    [Hears]
    private static void Hear(RSUserDetailPacketBody detail) =>
        WebManager.SetBattlePassAllInfo([.. detail.battleFreeRwds], [.. detail.battlePaidRwds]);

    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby) => UserManager.Instance.SetPlayPassInfo(
        lobby.freePlayPass, lobby.paidPlayPass, lobby.medalPlayPass, lobby.totalPlayPass, lobby.normalPlayPass, lobby.spPlayPass);
}
