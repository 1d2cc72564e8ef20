/*
 * Sends the typed name only after the field's own check of words and price has passed, and closes
 * once the request succeeds; after a failure the window stays open for another try.
 */
namespace Game.Guilds;

/// <summary>Gives the player's guild another name.</summary>
[Window(30078)]
public sealed class UIGuildNameChangePopup : UIGuildLeaderWindow
{
    public UIGuildNameField mName = null!;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mName.SetInfo(GameTableManager.Instance.ContentsConf?.teamNameChangeCost);
    }

    public void OnConfirm()
    {
        if (mName.Check())
            WebManager.Instance.RequestGuildNameChange(GuildManager.Instance.MyGuildID, mName.Name, reply =>
            {
                if (reply.success)
                    Close();
            });
    }

    public override bool IsKeyEscapeExcute() => true;
}
