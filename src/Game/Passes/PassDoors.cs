namespace Game.Passes;

/// <summary>The ways to the calendar of gifts and to both passes.</summary>
public static class PassDoors
{
    extension(UIUtils)
    {
        [Opens(Shortcuts.ATTENDANCE)]
        public static void CreateAttendanceUI()
        {
            if (UserManager.Instance.IsOpenAttendance())
                OpenAfterAttendance<UIWindowAttendance>();
            else
                UIUtils.TellWhenOpen(GameTableManager.Instance.ContentsConf?.attendanceOpenStage ?? 0);
        }

        [Opens(Shortcuts.BATTLEPASS)]
        public static void CreateBattlePassUI() => OpenAfterAttendance<UIWindowBattlePass>();

        [Opens(Shortcuts.PLAYPASS)]
        public static void CreatePlayPassUI() => OpenAfterAttendance<UIWindowPlayPass>();
    }

    // The gifts of today count for the passes, too.
    private static void OpenAfterAttendance<T>() where T : UIBaseWindow =>
        UserManager.Instance.RequestAttendData(() => UIManager.Instance.OpenModalWindow<T>());
}
