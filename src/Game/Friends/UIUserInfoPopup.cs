/*
 * Shows the profile of one player in a modal window. Open asks the server first, and the window
 * appears only when a good reply arrives; SetInfo then keeps the data in mInfo and SetUI fills
 * every label from it. The buttons and the friend event read mInfo later, so it has to be set
 * before they are of use. The button that asks for friendship is worked out again on each friend
 * event, without another request for the profile.
 */
namespace Game.Friends;

/// <summary>How another player presents himself. From here he can be asked for his friendship, and visited.</summary>
[Window(30090)]
public sealed class UIUserInfoPopup : UIClosableWindow
{
    /// <param name="charlv">The level of the helper who stands for him; 0 when it isn't known.</param>
    /// <param name="floors">The furniture of his town's floors, the lowest first.</param>
    public readonly record struct Info(
        long userKey, string name, int avatar, short charlv, string memo, string guildName, int badge, int challengeRank, int point,
        int seasonPoint, int normalStage, int hardStage, short floor, long lastTime, int[] floors) : IUIInfoData;

    private const string NONE = "-";

    public UIPlayerFace mAvatarIcon = null!;
    public Sprite mGuildIcon = null!;
    public Label mGuildNameLabel = null!;
    public Label mNameLabel = null!;
    public Label mLastLoginLabel = null!;
    public Label mMemoLabel = null!;
    public Node mMemoObj = null!;
    public Label mBestNormalStageLabel = null!;
    public Label mBestHardStageLabel = null!;
    public Label mPointLabel = null!;
    public Label mChallengeRankLabel = null!;
    public Label mSeasonPointLabel = null!;
    public Label mFloorLabel = null!;
    public Node mFriendRequestObj = null!;
    public Node mVisitObj = null!;

    private Info mInfo;

    private bool IsMyself => mInfo.userKey == UserManager.Instance.GetUserKey();

    /// <summary>Asks the server about a player, and shows him. Whoever can't be found stays as he was.</summary>
    /// <param name="avatar">The helper who stands for him.</param>
    public static void Open(long userKey, string name, int avatar, short charlv = 0)
    {
        // Keys of zero or less belong to nobody who can be looked up, so no request is sent.
        if (userKey <= 0)
            return;
        WebManager.Instance.RequestFriendInfo(userKey, reply =>
        {
            // Name, avatar and charlv come from the caller, all the rest from the reply. A failed
            // reply, or one with another body, opens nothing.
            if (reply is { success: true, body: RSFriendInfo who })
                UIManager.Instance.OpenModalWindow<UIUserInfoPopup>(new Info(
                    userKey, name, avatar, charlv, who.memo, who.deptName, who.badge, who.crank, who.point, who.spoint, who.lastStage, who.hardStage,
                    who.floor, who.lastTime, who.floors));
        });
    }

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        // Data of another kind leaves mInfo and the labels as they were.
        if (data is not Info info)
            return;
        mInfo = info;
        SetUI();
    }

    public void OnClickRequestFriend() => WebManager.Instance.RequestFriendRequest(mInfo.userKey);
    public void OnClickVisit() => UIUtils.GoToUserTown(mInfo);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Subscribed once at creation rather than in SetInfo, which can run again for another
        // player and would add a further handler each time.
        Own(UIEvent.AddEvent<EventFriendBadge>(_ => UpdateFriendRequestBtn()), forLife: true);
    }

    private void SetUI()
    {
        mAvatarIcon.Show(mInfo.avatar, mInfo.charlv);
        GuildBadgeTable? crest = GameTableManager.GetNullableData<GuildBadgeTable>(mInfo.badge);
        // A badge without a row in the table gives null, which hides the icon and passes null as
        // its sprite.
        mGuildIcon.Node.Active = crest != null;
        mGuildIcon.SetSprite(crest?.resources);
        mGuildNameLabel.Text = mInfo.guildName;
        mNameLabel.Text = mInfo.name;
        mLastLoginLabel.Text = UIUtils.GetLastSeen(mInfo.userKey, mInfo.lastTime);
        mMemoLabel.Text = mInfo.memo;
        mMemoObj.Active = mInfo.memo != "";
        mBestNormalStageLabel.Text = UIUtils.GetCountComma(UIUtils.GetStageNumber(mInfo.normalStage));
        // A hard stage below 1 shows a dash, as the rank does further down; the normal stage has
        // no such case and is always shown as a number.
        mBestHardStageLabel.Text = mInfo.hardStage < 1 ? NONE : UIUtils.GetCountComma(UIUtils.GetStageNumber(mInfo.hardStage));
        mPointLabel.Text = UIUtils.GetCountComma(mInfo.point);
        mSeasonPointLabel.Text = UIUtils.GetCountComma(mInfo.seasonPoint);
        mFloorLabel.Text = UIUtils.GetCountComma(mInfo.floor);
        mChallengeRankLabel.Text = mInfo.challengeRank < 1 ? NONE : UIUtils.GetCountComma(mInfo.challengeRank);
        // Visiting is offered only from the lobby scene, and not for the player's own profile.
        mVisitObj.Active = !IsMyself && GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene;
        UpdateFriendRequestBtn();
    }

    /// <summary>
    /// Hidden for the player himself, for a friend, and for somebody already asked. It reads
    /// FriendManager afresh, so a request that was just recorded hides the button at the next
    /// event.
    /// </summary>
    private void UpdateFriendRequestBtn() => mFriendRequestObj.Active =
        !IsMyself && !FriendManager.Instance.IsMyFriend(mInfo.userKey) && !FriendManager.Instance.IsRequestedFriend(mInfo.userKey);
}
