/*
 * Fills a form from the player's guild and sends all its values in one request, provided that the
 * memo passes the word filter. The name isn't among them: it is changed in a window of its own,
 * and ShowName reads it again when that one closes.
 */
namespace Game.Guilds;

/// <summary>Changes how the player's guild presents itself, and whom it takes in.</summary>
[Window(30077)]
public sealed class UIGuildSettingPopup : UIGuildLeaderWindow
{
    public Label mName = null!;
    public UIGuildForm mForm = null!;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        ShowName();
        mForm.Fill(GuildManager.Instance.GetMyGuildData());
    }

    public void OnRename() => UIManager.Instance.OpenModalWindow<UIGuildNameChangePopup>()?.SetCloseCallBack(ShowName);

    public void OnConfirm()
    {
        if (UIGuildNameField.CheckWords(mForm.Memo))
            WebManager.Instance.RequestGuildJoinChange(
                GuildManager.Instance.MyGuildID, mForm.mJoinType, mForm.mJoinLv, mForm.Memo, mForm.mBadgeId, mForm.mLanguage, reply =>
                {
                    if (reply.success)
                        Close();
                });
    }

    /// <summary>
    /// While CloseLanguages returns true the key is used up there, and the window doesn't get it.
    /// </summary>
    public override bool OnKeyEscapeExcute() => mForm.CloseLanguages() || base.OnKeyEscapeExcute();
    public override bool IsKeyEscapeExcute() => true;

    private void ShowName() => mName.Text = GuildManager.Instance.GetMyGuildData().name;
}
