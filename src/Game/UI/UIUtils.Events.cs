using Game.Events.Bombs;

namespace Game.UI;

// What a player would lose by leaving a stage now.
public static partial class UIUtils
{
    private const string BOMB_ICON = "icon_event_bomb_01";

    /// <summary>Warns of the event's bombs that were found in this stage. True when there is a question to be answered.</summary>
    public static bool BombCheck(StageModeType mode, Action<DialogButtonClickType>? callBack)
    {
        int bombs = Bombs.Found;
        if (mode == StageModeType.Raid || UserManager.Instance.IsOpenedEvent(LimitedEvent.BOMB) == 0 || bombs < 1)
            return false;
        UIWindowDialogStageEventCacel.Open(
            GameTableManager.GetText(1019017), GameTableManager.GetText(1019016), BOMB_ICON, bombs, callBack);
        return true;
    }

    /// <summary>Warns of the booster's steps, which only a win in the player's newest stage keeps.</summary>
    public static bool BoosterCheck(StageModeType mode, int stageIndex, Action<DialogButtonClickType>? callBack) =>
        UserManager.Instance.IsNewestStage(mode, stageIndex) && BooosterCheck(callBack);

    public static bool BooosterCheck(Action<DialogButtonClickType>? callBack)
    {
        int step = UserManager.Instance.GetEventStep(LimitedEvent.BOOSTER);
        if (step < 1)
            return false;
        UIWindowDialogStageEventCacel.Open(
            StringFormat(1019009, step), GameTableManager.GetText(1019011), GetBoosterSpriteName(step), callBack);
        return true;
    }

    /// <summary>Whether gifts of the attendance pass wait to be taken.</summary>
    public static bool AttendBadgeCheck()
    {
        UserManager user = UserManager.Instance;
        if (LocalModeManager.IsLocal || !user.IsShowEventNotice()
            || user.GetInventoryItem(ItemType.Special, GameTableManager.Instance.ContentsConf?.attendanceId ?? 0) == null)
            return false;
        int gifts = GameTableManager.Instance.Rows<AttendancePresentTable>().Count();
        return user.GetAttendReceiveCount(isFree: false) < Math.Min(user.GetTotalAttend(), gifts);
    }

    public static string GetBoosterSpriteName(int index) => index switch
    {
        1 => "icon_event_bomb_00",
        2 => "icon_event_bomb_03",
        3 => "icon_event_bomb_04",
        _ => "",
    };
}
