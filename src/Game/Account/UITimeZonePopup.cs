namespace Game.Account;

/// <summary>Moves the player's days to the time zone of this computer.</summary>
[Window(30050)]
public sealed class UITimeZonePopup : UIClosableWindow
{
    private const int TEXT_WHAT_HAPPENS = 1000115;
    private const int TEXT_SAME_ZONE = 1000117;
    private const int TEXT_REFUSED = 1000122;

    public Label? mCurrentTimezone;
    public Label? mCurrentAddTime;
    public Label? mChangeTimezone;
    public Label? mChangeAddTime;
    public Label? mDescription;
    public Node? mMoveButton;

    private string mChangeTimeZone = "";

    /// <summary>The player's days are those of this computer already.</summary>
    private bool IsHere => mChangeTimeZone.Contains(UserManager.Instance.GetUserTimeZone(), StringComparison.Ordinal);

    /// <summary>"+09:00" for the seconds between a zone and Greenwich.</summary>
    public static string GetAddTime(long seconds)
    {
        long minutes = Math.Abs(seconds) / 60;
        string sign = seconds > 0 ? "+" : seconds < 0 ? "-" : "";
        return $"{sign}{minutes / 60:d2}:{minutes % 60:d2}";
    }

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        TimeZoneInfo here = App.Device.Zone;
        mChangeTimeZone = here.Id;
        mCurrentTimezone.SetText(UserManager.Instance.GetUserTimeZone());
        mCurrentAddTime.SetText(GetAddTime(UserManager.Instance.GetTimeGap()));
        mChangeTimezone.SetText(here.Id);
        mChangeAddTime.SetText(GetAddTime((long)here.GetUtcOffset(UserManager.Instance.GetCurrentServerDateTime()).TotalSeconds));
        mMoveButton.SetActiveSelf(!IsHere);
        mDescription.SetText(IsHere
            ? GameTableManager.GetText(TEXT_SAME_ZONE)
            : UIUtils.StringFormat(TEXT_WHAT_HAPPENS, GameTableManager.Instance.ContentsConf?.timezoneChange ?? 0));
    }

    public void OnChangeTimeZone()
    {
        if (IsHere)
        {
            UIWindowToast.Open(GameTableManager.GetText(TEXT_SAME_ZONE), 1);
            return;
        }
        WebManager.Instance.RequestUserTimeZone(mChangeTimeZone, reply =>
        {
            // Everything that begins with the day has to be asked for anew, but not who plays.
            if (reply.success)
                AuthenticationManager.Instance.RequestFindPrevLogin(() => UIOptionPopup.ChangeLoginScene(IsSelfLogout: false));
            else
                UIWindowToast.Open(GameTableManager.GetText(TEXT_REFUSED), 1);
        });
    }
}
