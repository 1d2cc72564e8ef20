/*
 * Drives the loading screen through static calls that look the open window up in UIManager and
 * pass the work on to it. Show puts up the waiting face, SetProgressGroupShow changes to the bar,
 * the count and progress calls feed it, and End closes the window. The counts are kept on the
 * window and read by both the status text and the bar, so they have to be stored before either is
 * drawn. Dots and tips each run on a timer that sets itself again: the dots until the bar appears
 * or the window closes, the tips until it is hidden.
 */
namespace Game.UI.Dialogs;

/// <summary>
/// Covers the way from the start to the town. It has two faces, one that just waits and one with a bar for
/// downloads, and below them a tip that changes. The accessors do nothing while it isn't open.
/// </summary>
[Window(20003)]
public sealed class UIWindowLoading : UIBaseWindow
{
    private const int TEXT_WAITING = 100000095;
    private const int TEXT_PREPARING = 100000125;
    private const int TEXT_DOWNLOADING = 100000126;
    private const int FIRST_TIP = 100001000;
    /// <summary>
    /// Exclusive: 100001006 is the last tip that is shown.
    /// </summary>
    private const int TIPS_END = 100001007;
    private const int MOST_DOTS = 4;
    private const float DOT_TIME = 0.3f;
    private const float TIP_TIME = 3;

    public Node? mProgressGroup;
    public Node? mLoadingGroup;
    public Slider? mPatchSlider;
    public Label? mPatchLabel;
    public UILocailLabel? mLoadingLabel;

    /// <summary>Has a parameter "going".</summary>
    public Animator? mLoadingAni;
    public Label? mPuzzleExplainObject;

    /// <summary>The plate with the tip on it.</summary>
    public Node? mTip;

    /// <summary>
    /// Set by LodingEnd and cleared by Init, so End leaves a window alone that it has already
    /// ended.
    /// </summary>
    private bool mLodingEnd;
    private int mMaxDownloadCount;
    private int mCurrentDownloadCount;
    private int mLoadingCount;
    private int mCurrentExplainIndex;

    /// <summary>Whether the bar follows a download; else it shows how many files are ready.</summary>
    public bool IsDownloading { get; set; }

    public override bool IgnoreBanner => true;
    public override bool OnKeyConfirmExcute() => true;

    /// <summary>The open loading window.</summary>
    public static UIWindowLoading? Instance => UIManager.Instance.FindUIWindow<UIWindowLoading>(active: false);

    /// <summary>Opens the window, or returns the open one to its waiting face.</summary>
    public static void Show()
    {
        // One that is closing would still go: it has to be opened anew.
        if (Instance is { mIsClose: false } open)
        {
            open.Node.Active = true;
            open.SetInfo(null);
        }
        else if (UIManager.Instance.OpenModalWindow<UIWindowLoading>() is { } opened)
        {
            opened.mLoadingLabel.SetText("");
        }
        // Looked up again, since the window may have been opened just now; if opening gave none,
        // nothing happens.
        Instance?.ShowWaiting();
    }

    public static void End()
    {
        if (Instance is { mLodingEnd: false } window)
            window.LodingEnd();
    }

    public static bool IsEnded() => UIManager.Instance.FindUIWindow<UIWindowLoading>(active: true) == null;

    public static void ExplainShow(bool isLabelShow) => Instance?.ShowLoadingLabel(isLabelShow);

    public static void SetProgressGroupShow() => Instance?.ShowProgress();

    public static void SetDownloadCount(int downloadCount, int maxDownloadCount)
    {
        if (Instance is not { } window)
            return;
        window.SetCounts(downloadCount, maxDownloadCount);
        window.ShowStatus();
    }

    public static void SetProgress(float persent) => Instance?.SetBar(persent);

    public static void SetDownloadProgress(int downloadCount, int maxDownloadCount, float persent)
    {
        // The counts go first, because SetBar works its share out from them while IsDownloading is
        // false.
        SetDownloadCount(downloadCount, maxDownloadCount);
        SetProgress(persent);
    }

    /// <summary>Leaves the status text as it is.</summary>
    public static void SetDownloadProgress2(int downloadCount, int maxDownloadCount, float persent)
    {
        Instance?.SetCounts(downloadCount, maxDownloadCount);
        SetProgress(persent);
    }

    public static void PlayAni() => Instance?.mLoadingAni?.Set("going", 1);

    public override void SetInfo(IUIInfoData? data)
    {
        Init();
        base.SetInfo(data);
    }

    /// <summary>
    /// SetInfo runs this, so showing an open window again drops IsDownloading; a caller has to set
    /// it after Show and before the next count, which picks the status text.
    /// </summary>
    public void Init()
    {
        mLodingEnd = false;
        IsDownloading = false;
        mPatchSlider?.Show(0);
    }

    public bool EndLoadingCheck() => mLodingEnd;

    public void LodingEnd()
    {
        mLodingEnd = true;
        IsDownloading = false;
        Close();
    }

    public void ShowLoadingLabel(bool isShow) => mTip.SetActiveSelf(isShow);

    public void OnAniEnd() { }

    public override void Close()
    {
        // AddDot would otherwise come due again and refill the label that is emptied next.
        CallOff(nameof(AddDot));
        mLoadingLabel.SetText("");
        base.Close();
    }

    public override void InActive()
    {
        base.InActive();
        UIManager.Instance.RemoveUI(this);
    }

    protected override void OnShown()
    {
        base.OnShown();
        mCurrentExplainIndex = App.Rng.Int(FIRST_TIP, TIPS_END + 2);
        NextTip();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        CallOff(nameof(NextTip));
    }

    private void ShowWaiting()
    {
        mProgressGroup.SetActiveSelf(false);
        mLoadingGroup.SetActiveSelf(true);
        After(DOT_TIME, AddDot, nameof(AddDot), Clock.Ui);
        ShowLoadingLabel(true);
    }

    private void ShowProgress()
    {
        mProgressGroup.SetActiveSelf(true);
        mLoadingGroup.SetActiveSelf(false);
        // AddDot sets its own next call, so hiding its group alone would leave it running.
        CallOff(nameof(AddDot));
    }

    private void AddDot()
    {
        // Runs 0, 1, 2, 3, 4 and then 0 again.
        mLoadingCount = mLoadingCount == MOST_DOTS ? 0 : mLoadingCount + 1;
        mLoadingLabel.SetDots(GameTableManager.GetText(TEXT_WAITING), mLoadingCount, MOST_DOTS);
        After(DOT_TIME, AddDot, nameof(AddDot), Clock.Ui);
    }

    private void NextTip()
    {
        // Raised before it is tested, so a start at 100001006 or above shows FIRST_TIP first, and
        // one at 100001002 shows 100001003.
        if (++mCurrentExplainIndex >= TIPS_END)
            mCurrentExplainIndex = FIRST_TIP;
        mPuzzleExplainObject.SetText(GameTableManager.GetText(mCurrentExplainIndex));
        After(TIP_TIME, NextTip, nameof(NextTip), Clock.Ui);
    }

    private void SetCounts(int current, int most)
    {
        mCurrentDownloadCount = current;
        mMaxDownloadCount = most;
    }

    private void ShowStatus()
    {
        string text = GameTableManager.GetText(IsDownloading ? TEXT_DOWNLOADING : TEXT_PREPARING);
        // With 3 of 12 files "(3/12)" is added; at 0 the text stands alone.
        if (IsDownloading && mCurrentDownloadCount > 0)
            text += $"({mCurrentDownloadCount}/{mMaxDownloadCount})";
        mPatchLabel.SetText(text);
    }

    private void SetBar(float persent)
    {
        // Without a download the passed value is ignored: 3 of 12 files give 0.25, and a maximum
        // below 1 gives 0 instead of a division by zero.
        if (!IsDownloading)
            persent = mMaxDownloadCount < 1 ? 0 : (float)mCurrentDownloadCount / mMaxDownloadCount;
        mPatchSlider?.Show(persent);
    }
}
