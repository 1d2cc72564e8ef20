/*
 * Collects the name, crest and rules of a new guild and asks the server to found it. SetInfo fills
 * the form with defaults, OnCreate checks and sends the entries, and a successful reply closes the
 * window.
 */
namespace Game.Guilds;

/// <summary>Founds a guild.</summary>
[Window(30074)]
public sealed class UIGuildCreatePopup : UIClosableWindow
{
    private const int TEXT_NO_BADGE = 1021019;
    private const int TEXT_WELCOME = 1021048;

    public UIGuildNameField mName = null!;
    public UIGuildForm mForm = null!;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mName.SetInfo(GameTableManager.Instance.ContentsConf?.teamMakeCost);
        mForm.Fill(new GuildData
        {
            memo = GameTableManager.GetText(TEXT_WELCOME), joinLv = GuildManager.Instance.GetGuildJoinMinLv(), language = GuildLanguages.Own,
        });
    }

    public void OnCreate()
    {
        // A missing crest is mentioned once there is a name; while the name is empty, its own
        // Check decides.
        if (mName.Name != "" && mForm.mBadgeId == 0)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NO_BADGE), 1);
        else if (mName.Check())
            WebManager.Instance.RequestGuildCreate(mName.Name, mForm.Memo, mForm.mJoinType, mForm.mJoinLv, mForm.mBadgeId, mForm.mLanguage, reply =>
            {
                if (reply.success)
                    Close();
            });
    }

    /// <summary>
    /// An open language list takes the key for itself, and the window stays.
    /// </summary>
    public override bool OnKeyEscapeExcute() => mForm.CloseLanguages() || base.OnKeyEscapeExcute();
    public override bool IsKeyEscapeExcute() => true;
}
