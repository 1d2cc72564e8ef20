/*
 * Runs the two tabs of the season: quests that give pieces, and the picture on which they are
 * laid. Taps on a quest, a piece or the parcel go to the server, and the window is drawn anew from
 * Record, which tells how many pieces are held and laid. Refresh draws both tabs, the hidden one
 * too, so switching needs no other preparation. Pieces have two numbers: the table's index, which
 * the server is sent, and the place in mPuzzlePiece, which counts from 0.
 */
namespace Game.Events.Season;

/// <summary>Quests bring puzzle pieces, and these uncover a picture bit by bit. A parcel waits behind it.</summary>
[Window(30097)]
public sealed class UIEventSeasonPopup : UIEventPopup
{
    private const int QUESTS = 0;
    private const int PICTURE = 1;
    private const int TEXT_TOO_FEW = 1019181;
    private const int TEXT_SAVED = 1019179;
    private const int TEXT_NOT_SAVED = 1019180;
    private const int SOUND_CLAIM = 120;
    private const int SOUND_DONE = 2251;
    private const int SOUND_CAMERA = 2252;
    private const string LAYING = "lay";
    private const float LAYING_TIME = 1;
    private const float FEAST_TIME = 1.5f;

    // What is saved: a sheet of the paper on which the picture is drawn.
    private const string ALBUM = "Pundlewick";
    private const int SHEET_WIDTH = 730;
    private const int SHEET_HEIGHT = 1024;
    private static readonly Color Paper = Color.Parse("#fff4dc");

    /// <summary>Seconds between two of them.</summary>
    private const int SAVE_REST = 2;

    public Label mPuzzlePieceCount = null!;

    /// <summary>What is seen on each tab.</summary>
    public Node[] mListObjects = [];
    public UIListView mMissionList = null!;
    public Toggle mQuestToggle = null!;
    public Toggle mPhotoToggles = null!;

    /// <summary>The red dots of a tab, when it is shut and when it is open.</summary>
    public Node[] mQuestBadge = [];
    public Node[] mPhotoBadge = [];
    public Sprite mPuzzlePhoto = null!;

    /// <summary>They lie on the picture, in the order in which they go.</summary>
    public Node[] mPuzzlePiece = [];

    /// <summary>Shows which one goes next.</summary>
    public Node mNextPiece = null!;

    /// <summary>A piece drops in, and the cover goes.</summary>
    public Animator mPuzzlePieceEff = null!;
    public Sprite mFallingPiece = null!;
    public Sprite mFlyingCover = null!;
    public Node mPuzzleCompleteEff = null!;
    public Label mPuzzlePiecePrice = null!;

    /// <summary>Lays the next piece; takes the parcel; and what is there when it was taken.</summary>
    public Node[] mPuzzleButton = [];

    private List<Quest> mMission = [];
    private int mTabIndex;
    /// <summary>
    /// In seconds of the server's clock, like the time it is compared with.
    /// </summary>
    private long mLastPhotoSaveTime;

    public void OnMissionToggleChange() => OpenTab(mQuestToggle, QUESTS);
    public void OnPhotoToggleChange() => OpenTab(mPhotoToggles, PICTURE);

    public void OnButtonPuzzlePieceComplete()
    {
        // The table's index of the piece, not its place on the picture; 0 means that nothing is
        // left to lay.
        int next = Record.NextPiece;
        if (next == 0)
            return;
        if (Record.PiecesHeld < UserManager.Instance.GetSeasonNextPuzzlePiecePrice(Record!))
            Say(TEXT_TOO_FEW);
        else
            WebManager.Instance.RequestEventSeasonPuzzlePieceComplete(next, reply =>
            {
                // PiecesLaid serves as the place as long as Record is the one from before this
                // piece: with 3 laid, places 0 to 2 are open and Lay(3) uncovers the fourth. The
                // window may have been closed while the request was under way, and then nothing is
                // played.
                if (CheckReply(reply) && !mIsClose)
                    PlayDraw(Lay(Record.PiecesLaid), received: []);
            });
    }

    public void OnButtonPuzzleCompleteAllReward() => WebManager.Instance.RequestEventSeasonPuzzlePieceReward(Record.LastPiece, reply =>
    {
        if (CheckReply(reply) && reply.body is RSEventSeasonPuzzlePieceRewardPacketBody { received: { Length: > 0 } received })
            UIManager.Instance.OpenModalWindow<UIEventSeasonRewardPopup>()?.SetItemInfo(mPuzzlePhoto.Image, received);
        // Runs after a refusal or an empty parcel too, so that the buttons follow the record
        // again.
        Reload();
    });

    public void OnButtonSavePuzzlePicture()
    {
        // After a picture saved at second 100, a tap at 101 is passed over and one at 102 goes
        // through.
        if (ServerClock.Seconds < mLastPhotoSaveTime + SAVE_REST)
            return;
        SoundManager.Instance.PlaySound(SOUND_CAMERA);
        string file = $"{App.Device.Time.GetLocalNow():yyyy-MM-dd_HH-mm-ss}.png";
        try
        {
            Screenshot.SaveSprite(App, mPuzzlePhoto.Image, Path.Combine(App.Storage.Pictures, ALBUM, file), SHEET_WIDTH, SHEET_HEIGHT, Paper);
            // Set only once the file is written, so a failed try can be repeated at once.
            mLastPhotoSaveTime = ServerClock.Seconds;
            Say(TEXT_SAVED);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The picture {file} wasn't saved: {error.Message}");
            Say(TEXT_NOT_SAVED);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Reads the field anew for each row, so it finds the list that DrawQuestUI made last.
        mMissionList.OnUpdateItem = (index, row) => row.Get<UISeasonQuest>()?.SetInfo(mMission[index], ReceiveItem);
        mMissionList.Init();
    }

    protected override void Begin()
    {
        // Lets the first picture be saved without a rest.
        mLastPhotoSaveTime = 0;
        // The same param1 chooses the table of pieces in SeasonRecord, so picture and pieces
        // belong to one season.
        mPuzzlePhoto.Image = $"season_{Master.param1}_picture";
        mQuestToggle.On = true;
    }

    protected override void Refresh()
    {
        mPuzzlePieceCount.Text = UIUtils.GetCountComma(Record.PiecesHeld);
        mListObjects.ShowGroupArrayObject(mTabIndex);
        SetBadge(mQuestBadge, UserManager.Instance.ShowSeasonQuestBadge());
        SetBadge(mPhotoBadge, Record.HasPictureNews);
        DrawQuestUI();
        DrawPuzzleUI();
    }

    private static void SetBadge(Node[] dots, bool hasNews)
    {
        foreach (Node dot in dots)
            dot.Active = hasNews;
    }

    private void OpenTab(Toggle toggle, int tab)
    {
        // A toggle that goes off has nothing to open, and the tab in view needs no second drawing.
        if (!toggle.On || mTabIndex == tab)
            return;
        mTabIndex = tab;
        Refresh();
    }

    private void DrawQuestUI()
    {
        // False sorts before true, so quests whose pieces were taken sink to the end. Among the
        // others the finished ones lead, and equals go by index. The list is set before the count,
        // since rows are filled from it.
        mMission =
        [
            .. QuestManager.Instance.GetSeasonEventQuest().OrderBy(quest => quest.mCondition.mIsReward)
                .ThenByDescending(quest => quest.mCondition.mIsDone).ThenBy(quest => quest.mCondition.mIndex),
        ];
        mMissionList.SetItemCount(mMission.Count, UIListView.ItemInitType.Reset);
    }

    private void DrawPuzzleUI()
    {
        int laid = Record.PiecesLaid;
        // Covers stay from the first piece not laid: with 3 laid, places 0 to 2 are bare.
        for (int i = 0; i < mPuzzlePiece.Length; i++)
            mPuzzlePiece[i].Active = i >= laid;
        bool isWhole = Record.NextPiece == 0;
        // The second test keeps the index below within the array, should the table hold more
        // pieces than the picture has places.
        mNextPiece.Active = !isWhole && laid < mPuzzlePiece.Length;
        if (mNextPiece.Active)
            mNextPiece.Position = mPuzzlePiece[laid].Position;
        // Lay leaves its effects switched on; this drawing clears them away.
        mPuzzlePieceEff.Node.Active = mPuzzleCompleteEff.Active = false;
        mPuzzlePiecePrice.Text = $"{UserManager.Instance.GetSeasonNextPuzzlePiecePrice(Record!)}";
        mPuzzleButton.ShowGroupArrayObject(!isWhole ? 0 : Record.HasParcel ? 2 : 1);
    }

    /// <summary>
    /// The request has the quests refreshed before it calls back, so Reload finds them up to date.
    /// It runs after a refusal as well.
    /// </summary>
    private void ReceiveItem(Quest quest) => WebManager.Instance.RequestEventSeasonQuestReward(quest.mCondition.mIndex, reply =>
    {
        if (CheckReply(reply))
            SoundManager.Instance.PlaySound(SOUND_CLAIM);
        Reload();
    });

    /// <summary>A piece drops onto its place, and knocks the cover off.</summary>
    private IEnumerator<Wait> Lay(int place)
    {
        // Marker and cover are hidden first, as the flying cover and the falling piece take their
        // place. The place must lie within mPuzzlePiece; sprites are numbered from 1, so place 3
        // uses season_cover_4.
        mNextPiece.Active = false;
        mPuzzlePiece[place].Active = false;
        mFlyingCover.Image = $"season_cover_{place + 1}";
        mFallingPiece.Image = $"season_{Master.param1}_piece_{place + 1}";
        mPuzzlePieceEff.Node.Position = mPuzzlePiece[place].Position;
        mPuzzlePieceEff.Node.Active = true;
        mPuzzlePieceEff.Play(LAYING);
        yield return Wait.Seconds(LAYING_TIME);
        // Only the last place goes on to the feast: with 9 places that is 8. The wait at the end
        // keeps the routine going while the effect is seen.
        if (place + 1 < mPuzzlePiece.Length)
            yield break;
        SoundManager.Instance.PlaySound(SOUND_DONE);
        mPuzzleCompleteEff.Active = true;
        yield return Wait.Seconds(FEAST_TIME);
    }
}
