namespace Game.Guilds;

/// <summary>A line on the guild's board. Each kind has a template of its own.</summary>
public sealed class UIScrollItemGuildChat : Component
{
    [SoundId] internal const int SOUND_HEART = 103;

    /// <summary>Who wrote it and when. Only the first of several lines by the same writer shows it.</summary>
    public Node? mHead;
    public UIPlayerFace? mAvatar;
    public Label? mName;
    public Label? mTime;

    /// <summary>Grows with the text and stands below the head.</summary>
    public Widget mBubble = null!;
    public Label mMessage = null!;

    /// <summary>Seen until the player has given the heart, and afterwards.</summary>
    public UICustomToggleObject? mButtonHeartHelp;

    /// <summary>How much room the head takes.</summary>
    public float mHeadHeight;

    private GuildChatData line = new();

    /// <param name="isFirst">Whether the line before it is by somebody else.</param>
    public void SetInfo(GuildChatData line, bool isFirst)
    {
        this.line = line;
        mHead.SetActiveSelf(isFirst);
        mAvatar?.Show(line.avatar, level: 0);
        mName.SetText(line.name);
        ShowAge();
        mButtonHeartHelp?.SetToggleActive(!line.send);
        Say(TextOf(line));
    }

    public void ShowAge() => mTime.SetText(UIUtils.GetLastTime(UserManager.Instance.GetCurrentServerTimeLong() - line.time));

    public void Say(string text)
    {
        mMessage.Text = text;
        mBubble.Node.Get<Backing>()?.LayOut();
        float head = mHead is { Active: true } ? mHeadHeight : 0;
        mBubble.Node.Position = new Vector2(mBubble.Node.Position.X, -head);
        Area area = Node.Get<Area>()!;
        area.Size = new Vector2(area.Size.X, head + mBubble.Size.Y);
    }

    public void OnClickHeartHelp() => WebManager.Instance.RequestGuildHeartHelp(GuildManager.Instance.MyGuildID, line.userKey, line.time, reply =>
    {
        if (!reply.success)
            return;
        SoundManager.Instance.PlaySound(SOUND_HEART);
        GuildManager guilds = GuildManager.Instance;
        guilds.AddGuildChatData(guilds.CreateGuildChatData(GuildManager.GuildChatType.HEARTHELP, GuildChatData.HEART_GIVEN, line.name));
        UIEvent.Invoke<EventGuildChatRefresh>();
    });

    /// <summary>What members write stands as it is. All else is the number of a text about somebody.</summary>
    private static string TextOf(GuildChatData line) =>
        line.type == (int)GuildManager.GuildChatType.MESSAGE ? line.msg.Trim()
        : int.TryParse(line.msg, out int text) ? UIUtils.StringFormat(text, line.type == (int)GuildManager.GuildChatType.HEARTHELP ? line.sendName : line.name)
        : "";
}
