/*
 * Shows either proposed players or the answer to a search by name, and the field found decides
 * which: null means the proposals of FriendManager, a list means a search, even if it is empty.
 * OnSubmitFindUser asks the server and OnFound fills the list; emptying the field goes back to the
 * proposals. When nobody is left to propose, Draw starts a countdown that asks for others at its
 * end.
 */
namespace Game.Friends;

/// <summary>Players whom the player may like to have as friends, and a field to find others by their names.</summary>
public sealed class UIFriendSearch : UIFriendPage
{
    private const int TEXT_PROPOSED = 4802806;
    private const int TEXT_FOUND = 4802810;
    private const int TEXT_NEW_FACES = 1008046;

    public TextInput mInputFindUser = null!;
    public Node mBtnClearFind = null!;

    /// <summary>What the list shows.</summary>
    public UICustomLabel mTitle = null!;

    /// <summary>Nobody has the name that was typed.</summary>
    public Node mFindedNull = null!;

    /// <summary>Seen when all were asked, with the time until others are proposed.</summary>
    public Node mObjEmptyRecommend = null!;
    public Label mNewFaces = null!;
    public Node mRefreshBtn = null!;
    public Node mDisableRefreshBtn = null!;

    // Names may have blanks, so none is taken away while somebody types.
    private readonly TypedFilter mPreUser = new(trims: false);

    /// <summary>The answer to a search, which may be nobody; null while nothing is looked for.</summary>
    private List<FriendData>? found;
    private Routine? mCorCountdown;

    protected override IReadOnlyList<FriendData> People => found ?? Friends.mListRecommend;

    /// <summary>
    /// RequestFriendRecommend moves this time on: a day ahead after a reply with players, 60
    /// seconds after an empty one.
    /// </summary>
    private static bool HasNewFaces => ServerClock.Seconds >= LocalModeManager.Instance.TimeFriendRequest;

    public override void Open()
    {
        base.Open();
        // An open search is left as it is. An empty list is refreshed even before the time, from
        // proposals already known.
        if (found == null && (HasNewFaces || People.Count == 0))
            OnClickRefreshRecommend();
    }

    public override void Draw(UIListView.ItemInitType from = UIListView.ItemInitType.Refresh)
    {
        base.Draw(from);
        bool isEmpty = People.Count == 0, isSearch = found != null;
        mTitle.mStringKey = isSearch ? TEXT_FOUND : TEXT_PROPOSED;
        mTitle.Node.Parent!.Active = !isEmpty;
        mFindedNull.Active = isEmpty && isSearch;
        mObjEmptyRecommend.Active = isEmpty && !isSearch;
        // Off only when nobody is left to propose and the time for others hasn't come.
        mRefreshBtn.Active = !isEmpty || isSearch || HasNewFaces;
        mDisableRefreshBtn.Active = !mRefreshBtn.Active;
        mBtnClearFind.Active = mInputFindUser.Text != "";
        mNewFaces.Text = "";
        // Without this, a second Draw would leave two countdowns running, each of which refreshes
        // at its end.
        mCorCountdown?.Stop();
        if (mObjEmptyRecommend.Active && !HasNewFaces)
            mCorCountdown = Run(AwaitNewFaces());
    }

    public void OnChangeFindUser()
    {
        mPreUser.Apply(mInputFindUser);
        if (mInputFindUser.Text == "")
            StopSearch();
        else
            mBtnClearFind.Active = true;
    }

    public void OnSubmitFindUser()
    {
        // A field with nothing but blanks sends no request.
        if (mInputFindUser.Text.Trim() is not { Length: > 0 } name)
            return;
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        WebManager.Instance.RequestUserFind(name, OnFound);
    }

    public void OnClearFindClick() => mInputFindUser.Text = "";

    /// <summary>Proposes others, whom the server names once a day.</summary>
    public void OnClickRefreshRecommend()
    {
        mInputFindUser.Show("");
        found = null;
        // Before the time, the proposals in memory are shuffled; if there are none, as after a
        // login, those kept by LocalModeManager are taken.
        if (HasNewFaces)
            WebManager.Instance.RequestFriendRecommend(OnProposed);
        else if (Friends.HasRecommends)
            Friends.RandomRecommends();
        else
            Friends.SetRecommendsAll(LocalModeManager.Instance.ListRecommendAll);
    }

    private void StopSearch()
    {
        found = null;
        Draw(UIListView.ItemInitType.Reset);
    }

    private void OnFound(RSCallBackData reply)
    {
        // USER_NOT_FOUND counts as an answer: without a key above 0 the list below is empty, and
        // Draw says that nobody was found.
        if (!reply.success && reply.code != (int)ResponseError.USER_NOT_FOUND)
        {
            UIUtils.WebErrPopup(reply.code);
            return;
        }
        found = reply.body is RSUserFindPacketBody { friendKey: > 0 } who
            ? [new FriendData { friendKey = who.friendKey, name = who.name, avatar = who.buddy, charlv = who.buddyLv, lastStage = who.lastStage, lastTime = who.lastTime }]
            : [];
        Draw(UIListView.ItemInitType.Reset);
    }

    private void OnProposed(RSCallBackData reply)
    {
        if (!reply.success)
            UIUtils.WebErrPopup(reply.code);
        // Drawn after a failure too: while the time is still past, that starts no countdown, so
        // the request isn't repeated by itself.
        Draw(UIListView.ItemInitType.Reset);
    }

    private IEnumerator<Wait> AwaitNewFaces()
    {
        while (!HasNewFaces)
        {
            mNewFaces.Text = UIUtils.StringFormat(
                TEXT_NEW_FACES, UIUtils.GetRemainTime(LocalModeManager.Instance.TimeFriendRequest - ServerClock.Seconds, oneLine: true));
            yield return Wait.Seconds(1, Clock.Wall);
        }
        // The time has come, so this asks the server and doesn't shuffle known players.
        OnClickRefreshRecommend();
    }
}
