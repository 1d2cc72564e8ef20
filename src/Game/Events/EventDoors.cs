namespace Game.Events;

/// <summary>The way to the window of an event.</summary>
public static class EventDoors
{
    private const int TEXT_OVER = 1019036;

    extension(UIUtils)
    {
        /// <summary>Opens the window of an event, if the event runs.</summary>
        public static void CreateEventUI<T>(LimitedEvent limitedEvent) where T : UIEventBasePopup
        {
            UserManager user = UserManager.Instance;
            if (!user.IsShowEventNotice())
                return;
            if (user.IsOpenedEvent(limitedEvent) is > 0 and var id)
                UIManager.Instance.OpenModalWindow<T>()?.SetEventData(user.GetEventMasterData(id)!, user.GetEventData(id));
            else
                UIWindowToast.Open(GameTableManager.GetText(TEXT_OVER), 1);
        }
    }
}
