namespace Game.Guilds;

/// <summary>A window for the leader of a guild. It goes as soon as the player leads none any more.</summary>
public abstract class UIGuildLeaderWindow : UIClosableWindow
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Own(UIEvent.AddEvent<EventGuildRefresh>(_ => OnGuildRefresh()), forLife: true);
    }

    private void OnGuildRefresh()
    {
        if (Node.ActiveInTree && !GuildManager.Instance.IsMyGuildLeader())
            OnClose();
    }
}
