namespace Game.Guilds;

/// <summary>The guild's board: members talk, and help each other out with hearts.</summary>
[Window(30084)]
public sealed class UIGuildChatPopup : UIClosableWindow
{
    private const int LONGEST_LINE = 50;
    private const int SOUND_LINE = 124;
    private const int TEXT_WRITE_NOTICE = 4802942;
    private const int TEXT_NO_NOTICE = 4802948;

    [Required]
    public TextInput? mInputChat;
    [Required]
    public TextInput? mInputNotice;

    /// <summary>Stands where no notice is: it asks the leader for one, and tells the others that there is none.</summary>
    public UICustomLabel mNoticeHint = null!;

    /// <summary>For the leader alone.</summary>
    public Node mNoticeEdit = null!;
    public Label mTitle = null!;

    /// <summary>Seen while the player can ask for a heart, and while he has to wait.</summary>
    public UICustomToggleObject mButtonHeartHelp = null!;
    public Label mCoolTime = null!;

    public Node mTranslateUIGroup = null!;
    public Toggle mTranslateCheck = null!;
    public ChatTranslator mTranslator = null!;

    public UIRatioScreenStretch mScreenStretch = null!;

    [Required]
    public ScrollView? mScrollView;
    public Table mTable = null!;

    /// <summary>A template for each kind of line, for the player's own and for those of others.</summary>
    public UIScrollItemGuildChat[] mMyLines = [];
    public UIScrollItemGuildChat[] mUserLines = [];

    private readonly List<Node> rows = [];

    /// <summary>The notice as it stood before the leader wrote.</summary>
    private string toldNotice = "";

    /// <summary>Where the newest line stands at the bottom.</summary>
    private Vector2 End => mScrollView!.Home + new Vector2(0, Extent.Height - mScrollView.Panel!.Clip.Height);

    /// <summary>All lines, with as much room below them as above.</summary>
    private Rect Extent
    {
        get
        {
            Rect view = mScrollView!.Panel!.Clip;
            float bottom = mTable.Node.Position.Y - mTable.Size.Y - (view.Top - mTable.Node.Position.Y);
            return Rect.Between(new Vector2(view.Left, Math.Min(view.Bottom, bottom)), view.Max);
        }
    }

    private static GuildManager Guilds => GuildManager.Instance;
    private static long Now => UserManager.Instance.GetCurrentServerTimeLong();

    /// <summary>Reads the board and shows it.</summary>
    public static void Open() => WebManager.Instance.RequestGuildChatAll(GuildManager.Instance.MyGuildID, reply =>
    {
        if (reply.success)
            UIManager.Instance.OpenModalWindow<UIGuildChatPopup>();
    });

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mTitle.Text = Guilds.GetMyGuildData().name;
        mInputChat!.Limit = LONGEST_LINE;
        mInputChat.Text = "";
        mTranslateUIGroup.Active = ChatTranslator.IsOffered;
        mTranslateCheck.Show(Guilds.mIsTranslateChat);
        if (ChatTranslator.IsOffered)
            mTranslator.Load();
        ShowNotice();
        Refresh();
    }

    public void OnSend()
    {
        if (mInputChat!.Text.Trim() is not "" and var text)
            SendChatMsg(GuildManager.GuildChatType.MESSAGE, GameTableManager.Instance.ChangeFilter(text, '*'));
    }

    public void OnAskForHeart()
    {
        if (Now >= Guilds.mHeartHelpCoolTime)
            SendChatMsg(GuildManager.GuildChatType.HEART, GuildChatData.PLEA);
    }

    /// <summary>The pencil begins a notice, and hands in what is written.</summary>
    public void OnEditNotice()
    {
        if (!TryHandInNotice())
            App.Input.Typing = mInputNotice;
    }

    public void OnSubmitNotice() => TryHandInNotice();

    public void OnTranslate()
    {
        Guilds.mIsTranslateChat = mTranslateCheck.On;
        Refresh();
    }

    public override void Close()
    {
        if (ChatTranslator.IsOffered)
            mTranslator.Save();
        // Whoever leaves has no other button for it, and would find nothing of what he wrote.
        if (!mIsClose)
            TryHandInNotice();
        base.Close();
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mScrollView!.Extent = () => Extent;
        foreach (UIScrollItemGuildChat line in mMyLines.Concat(mUserLines))
            line.Node.Active = false;
        Own(App.Screen.Resized.Add(KeepNewest), forLife: true);
        Own(UIEvent.AddEvent<EventGuildChatRefresh>(_ => Refresh()), forLife: true);
        Own(UIEvent.AddEvent<EventGuildRefresh>(_ => CloseForStrangers()), forLife: true);
    }

    protected override void OnShown()
    {
        base.OnShown();
        Run(Watch());
    }

    /// <summary>A shorter board still shows the last line.</summary>
    private void KeepNewest()
    {
        mScreenStretch.PlayStrech();
        mScrollView!.MoveTo(End);
    }

    /// <summary>Nobody reads on in a guild that has sent him away.</summary>
    private void CloseForStrangers()
    {
        if (Node.ActiveInTree && !Guilds.IsGuildJoined())
            Close();
    }

    private void SendChatMsg(GuildManager.GuildChatType type, string msg) =>
        WebManager.Instance.RequestGuildChatSend(Guilds.MyGuildID, msg, (short)type, reply =>
        {
            if (!reply.success)
                return;
            SoundManager.Instance.PlaySound(type == GuildManager.GuildChatType.HEART ? UIScrollItemGuildChat.SOUND_HEART : SOUND_LINE);
            if (type == GuildManager.GuildChatType.HEART)
            {
                Guilds.mHeartHelpCoolTime = Now + (GameTableManager.Instance.ContentsConf?.teamHeartCoolTime ?? 0);
                QuestManager.Instance.UpdateQuest(QuestSubType.HeartRequest, 1, 0);
                ShowCoolTime();
            }
            else
            {
                mInputChat!.Text = "";
                // One line is seldom all.
                App.Input.Typing ??= mInputChat;
            }
            Refresh();
        });

    private void ShowNotice()
    {
        bool isLeader = Guilds.IsMyGuildLeader();
        mInputNotice!.Limit = LONGEST_LINE;
        mInputNotice.Text = Guilds.GetMyGuildData().notice;
        mInputNotice.Enabled = isLeader;
        toldNotice = mInputNotice.Text;
        mNoticeHint.mStringKey = isLeader ? TEXT_WRITE_NOTICE : TEXT_NO_NOTICE;
        mNoticeEdit.Active = isLeader;
    }

    /// <returns>False when there is nothing new, or a word that nobody may write.</returns>
    private bool TryHandInNotice()
    {
        string notice = mInputNotice!.Text.Trim();
        if (!Guilds.IsMyGuildLeader() || notice == toldNotice.Trim() || !UIGuildNameField.CheckWords(notice))
            return false;
        WebManager.Instance.RequestGuildNoticeChange(Guilds.MyGuildID, notice, reply =>
        {
            // What nobody has heard can be handed in once more.
            if (reply.code != RSCallBackData.NO_REPLY)
                ShowNotice();
        });
        return true;
    }

    private void Refresh()
    {
        mTranslator.DropWaiting();
        foreach (Node row in rows)
            row.Destroy();
        rows.Clear();
        long writer = 0;
        foreach (GuildChatData line in Guilds.GetGuildChatDatas())
        {
            bool isMine = line.userKey == UserManager.Instance.GetUserKey();
            if ((isMine ? mMyLines : mUserLines).ElementAtOrDefault(line.type) is { } template)
                Add(template, line, isFirst: line.userKey != writer);
            writer = line.type == (int)GuildManager.GuildChatType.SYSTEM ? 0 : line.userKey;
        }
        mScrollView!.StopSpring();
        mScrollView.MoveTo(End);
    }

    private void Add(UIScrollItemGuildChat template, GuildChatData line, bool isFirst)
    {
        Node row = template.Node.Copy(mTable.Node);
        row.Active = true;
        rows.Add(row);
        UIScrollItemGuildChat item = row.Get<UIScrollItemGuildChat>()!;
        item.SetInfo(line, isFirst);
        if (ChatTranslator.IsOffered && Guilds.mIsTranslateChat && line.type == (int)GuildManager.GuildChatType.MESSAGE
            && line.userKey != UserManager.Instance.GetUserKey())
            mTranslator.Translate(line.msg.Trim(), meaning =>
            {
                if (!item.Exists)
                    return;
                bool isAtEnd = mScrollView!.Node.Position.Y >= End.Y;
                item.Say(meaning);
                if (isAtEnd)
                    mScrollView.MoveTo(End);
            });
    }

    /// <summary>The board may stay open for long, and nothing on it is new for ever.</summary>
    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            ShowCoolTime();
            foreach (Node row in rows)
                row.Get<UIScrollItemGuildChat>()!.ShowAge();
            yield return Wait.Seconds(1, Clock.Wall);
        }
    }

    private void ShowCoolTime()
    {
        long left = Guilds.mHeartHelpCoolTime - Now;
        mButtonHeartHelp.SetToggleActive(left <= 0);
        mCoolTime.Text = UIUtils.GetTimeString(Math.Max(0, left), TimeStringType.LongTimePattern2);
    }
}
