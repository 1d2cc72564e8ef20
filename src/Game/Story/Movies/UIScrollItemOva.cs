/*
 * Fills one row of a film list and plays its film on a click. A film already kept plays at once;
 * otherwise OnClickOva checks the disk and asks first. Play then hands the film to
 * MoviePlayerManager, whose callback brings the music back and, if the film had begun, reports it
 * to the server. The reply redraws the row and shows the reward.
 */
namespace Game.Story.Movies;

/// <summary>One film of a list: to be played, or locked until a stage is won.</summary>
public sealed class UIScrollItemOva : Component
{
    private const int TEXT_NUMBER = 1013005;
    private const int TEXT_LOCKED = 1008021;
    private const int TEXT_SIZE = 1013006;
    private const int TEXT_DISK_FULL = 100001102;

    public Node mObjAble = null!;
    public Node mObjDisable = null!;
    public Label mLabelNum = null!;

    /// <summary>The title, or how a locked film is won.</summary>
    public Label mLabelTitle = null!;
    public Sprite mThumb = null!;

    /// <summary>Shown while the film still brings a gift.</summary>
    public Node mRewardObject = null!;

    /// <summary>For a film that is here, and for one that has to be fetched.</summary>
    public Node[] mPlayObjects = [];
    public Button mBtn = null!;

    /// <summary>
    /// The film shown now; SetInfo replaces it when the row is filled again, so callbacks that come
    /// later cannot rely on it.
    /// </summary>
    private OvaTable mOva;

    public static void Fill(List<OvaTable> films, int index, Node row)
    {
        // An index outside the list leaves the row as it was.
        if (films.IsInOfRange(index))
            row.Get<UIScrollItemOva>()?.SetInfo(films[index]);
    }

    public void SetInfo(in OvaTable film)
    {
        mOva = film;
        bool isOpen = MoviePlayerManager.IsOpen(film);
        mObjAble.Active = mBtn.Enabled = isOpen;
        mObjDisable.Active = !isOpen;
        mLabelNum.Text = UIUtils.StringFormat(TEXT_NUMBER, MoviePlayerManager.GetOvaNum(film.index));
        mLabelTitle.Text = isOpen ? GameTableManager.GetText(film.name) : UIUtils.StringFormat(TEXT_LOCKED, film.stageLock);
        mThumb.SetSprite(film.thumbnail);
        // The gift shows only on an open film that the user is not yet recorded as having played.
        mRewardObject.Active = isOpen && !UserManager.Instance.IsOvaPlay(film.index);
        ShowPlayObject();
    }

    public void OnClickOva()
    {
        if (IsHere)
        {
            Play("Download");
            return;
        }
        // The limit is a fixed one from the configuration, not this film's size, and holds for
        // streaming too. Without a configuration the comparison with null is false and the check
        // passes.
        if (SystemManager.Instance.GetFreeSpace() < GameTableManager.Instance.ContentsConf?.checkDisk)
        {
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_DISK_FULL);
            return;
        }
        UIManager.Instance.OpenModalWindow<UIWindowDialogUpdate>(new UIWindowDialogUpdateData
        {
            mButtonOption = DialogButtonOptionType.ButtonTwo,
            mDescriptionTarget = TEXT_SIZE,
            mMbSize = MoviePlayerManager.GetFileMb(mOva),
            mCallBack = answer =>
            {
                // Any other answer leaves everything as it was. The mode is read at the answer,
                // not when the question is put.
                if (answer == DialogButtonClickType.Confirm)
                    Play(MoviePlayerManager.Instance.mIsUseStreaming ? "View" : "Download");
            },
        });
    }

    /// <summary>
    /// While streaming is on, a file on the disk does not count, and the player is asked again.
    /// </summary>
    private bool IsHere => !MoviePlayerManager.Instance.mIsUseStreaming && MoviePlayerManager.Instance.IsExistOvaFile(mOva.index);

    private void ShowPlayObject() => mPlayObjects.ShowGroupArrayObject(IsHere ? 0 : 1);

    /// <param name="way">For those who count it.</param>
    private void Play(string way)
    {
        // Copied because the row may hold another film when the callback runs; the request must
        // name the one that was played.
        int index = mOva.index;
        LogManager.Send("Ova", new Dictionary<string, LogData> { [way] = $"{index}" });
        SoundManager.Instance.PauseBGMSound(true);
        MoviePlayerManager.Instance.StreamingPlayMovie(index, hasBegun =>
        {
            // Comes before the check of hasBegun, so the music returns even when the film did not
            // start.
            SoundManager.Instance.PauseBGMSound(false);
            // Playing may have left a file behind, so the choice is made again.
            ShowPlayObject();
            if (!hasBegun)
                return;
            InstallTrackerManager.Instance.SendEvent("play_ova_video", isSendOnce: false);
            // Offline no request is made, so no reward is shown.
            if (WebManager.IsConnectInternet())
                WebManager.Instance.RequestOvaPlay(index, GetRewardItemShowPopUp);
        });
    }

    private void GetRewardItemShowPopUp(RSCallBackData reply)
    {
        if (reply is not { success: true, body: RSUserOVAPlaySavePacketBody seen })
            return;
        // By now the row may show another film.
        SetInfo(mOva);
        // Taken from the reply, so it fits the film played, whatever the row shows now.
        UIUtils.ShowRewardPopup(seen.received);
    }
}
