namespace Game.Guilds;

/// <summary>Guilds that the player could join, and the one that he waits for.</summary>
public sealed class UIWindowGuild_Recommend : UIGuildPageBase
{
    [Required]
    public TextInput? mInput;
    [Required]
    public ScrollView? mScrollView;
    public Table mTable = null!;

    /// <summary>The guild that hasn't answered yet, with its headline.</summary>
    public Node[] mObjJoinWait = [];
    public UIScrollItemGuildJoinWait mUIScrollItemGuildJoinWait = null!;
    public Node mObjRecommendGuildTitle = null!;

    /// <summary>All other rows are copies of it.</summary>
    public UIScrollItemGuildRecommend mUIScrollItemGuildRecommend = null!;

    /// <summary>No guild bears the name.</summary>
    public Node mNothingFound = null!;

    private readonly List<Node> rows = [];

    private static GuildManager Guilds => GuildManager.Instance;

    public override bool IsOffered => !GuildManager.Instance.IsGuildJoined();

    public override void ShowPage(bool IsShow)
    {
        Node.Active = IsShow;
        if (!IsShow)
            return;
        mInput!.Limit = UIGuildNameField.LONGEST_NAME;
        mInput.Show("");
        ShowRecommended();
    }

    public void OnSearch()
    {
        string name = mInput!.Text.Trim();
        if (name == "")
            ShowRecommended();
        else
            WebManager.Instance.RequestGuildFind(name, OnFound);
    }

    public void OnChangeInput()
    {
        if (mInput!.Text == "")
            ShowRecommended();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mUIScrollItemGuildRecommend.Node.Active = false;
    }

    private void ShowRecommended()
    {
        bool isWaiting = Guilds is { MyGuildID: > 0, mGuildJoinState: GuildManager.GuildJoinState.JOINWAIT };
        if (isWaiting)
            mUIScrollItemGuildJoinWait.mCard.SetInfo(Guilds.GetMyGuildData());
        Show(Guilds.GetRecommendGuildDatas(), isWaiting, hasTitle: true);
    }

    private void OnFound(RSCallBackData reply)
    {
        if (reply is { success: true, body: RSGuildFindPacketBody { departmentData: { } guild } })
            Show([guild], isWaiting: false, hasTitle: false);
        else if (reply.success || reply.code == (int)ResponseError.NOT_EXIST_GUILD)
            Show([], isWaiting: false, hasTitle: false);
    }

    private void Show(IReadOnlyList<GuildData> guilds, bool isWaiting, bool hasTitle)
    {
        foreach (Node row in rows)
            row.Destroy();
        rows.Clear();
        foreach (Node part in mObjJoinWait)
            part.Active = isWaiting;
        mObjRecommendGuildTitle.Active = hasTitle && guilds.Count > 0;
        foreach (GuildData guild in guilds)
        {
            Node row = mUIScrollItemGuildRecommend.Node.Copy(mTable.Node);
            row.Active = true;
            row.Get<UIGuildCard>()!.SetInfo(guild);
            rows.Add(row);
        }
        mNothingFound.Active = !hasTitle && guilds.Count == 0;
        mTable.Reposition();
        mScrollView!.StopSpring();
        mScrollView.Momentum = Vector2.Zero;
        mScrollView.MoveTo(mScrollView.Home);
    }
}
