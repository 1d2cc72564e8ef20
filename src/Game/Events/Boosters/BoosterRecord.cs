namespace Game.Events.Boosters;

/// <summary>How many stages the player has won in a row, and what that brings.</summary>
public static class BoosterRecord
{
    extension(UserManager user)
    {
        /// <summary>Sets how far the player is in the event of gifts at the start of a stage.</summary>
        public void SetBoosterEventData(int step)
        {
            if (user.IsOpenedEvent(LimitedEvent.BOOSTER) == 0 || user.GetEventMasterData(LimitedEvent.BOOSTER) is not { } master)
                return;
            user.CheckEventData(master);
            user.GetEventData(master.id)?.last = Math.Min(step, GameTableManager.Instance.ContentsConf?.eBoosterMax ?? step);
        }
    }

    extension(UIUtils)
    {
        /// <summary>Warns of the booster's steps, which only a win in the player's newest stage keeps.</summary>
        public static bool BoosterCheck(StageModeType mode, int stageIndex, Action<DialogButtonClickType>? callBack) =>
            UserManager.Instance.IsNewestStage(mode, stageIndex) && UIUtils.BooosterCheck(callBack);

        public static bool BooosterCheck(Action<DialogButtonClickType>? callBack)
        {
            int step = UserManager.Instance.GetEventStep(LimitedEvent.BOOSTER);
            if (step < 1)
                return false;
            UIWindowDialogStageEventCacel.Open(
                UIUtils.StringFormat(1019009, step), GameTableManager.GetText(1019011), UIUtils.GetBoosterSpriteName(step), callBack);
            return true;
        }

        public static string GetBoosterSpriteName(int index) => index switch
        {
            1 => "icon_event_bomb_00",
            2 => "icon_event_bomb_03",
            3 => "icon_event_bomb_04",
            _ => "",
        };
    }
}
