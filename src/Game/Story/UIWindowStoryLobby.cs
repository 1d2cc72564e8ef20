namespace Game.Story;

/// <summary>A scene in which two people talk, line by line, or a narrator speaks at night.</summary>
[Window(30016)]
public sealed partial class UIWindowStoryLobby : UIBaseWindow
{
    public enum StoryState { Wait, Typer, TyperEnd }

    private const short ENTER = 1;
    private const short LEAVE = 2;
    private const short NARRATOR = 1;
    private const float NARRATOR_WAIT = 3;
    private const float UNCOVER_TIME = 0.15f;
    private const string NEXT = "next";

    [Required]
    public FadeAction? mFade;

    /// <summary>These three belong together; the title of a line chooses among them.</summary>
    public Typewriter[] mTyperArray = [];
    public Label[] mLabelArray = [];
    public Node[] mGroup = [];

    /// <summary>One for each <see cref="Direction"/>.</summary>
    public Node[] mBalloon = [];

    /// <summary>The line is complete.</summary>
    public Node? mEndSymbol;
    public Label? mName;

    /// <summary>Has a parameter "stroy": 1 lets the speakers enter, 2 lets them leave.</summary>
    [Required]
    public Animator? mAni;

    private List<StoryTable> mStroy = [];
    private StoryTable mCurrentStory;
    private Action<bool>? mCallback;

    public StoryState mState { get; private set; }
    public int mIndex { get; private set; }

    private Typewriter? Typer => mTyperArray.IsInOfRange(mCurrentStory.title) ? mTyperArray[mCurrentStory.title] : null;
    private Label? Line => mLabelArray.IsInOfRange(mCurrentStory.title) ? mLabelArray[mCurrentStory.title] : null;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        foreach (Typewriter typer in mTyperArray)
            typer.Finish();
        UIEvent.Invoke<EventStoryShow>(new BoolEventData(false));
    }

    /// <summary>Plays the lines of a group. The callback comes once, when the window closes.</summary>
    public void SetStoryIndex(int index, Action<bool>? cb)
    {
        mState = StoryState.Wait;
        mIndex = 0;
        RemoveCharacters();
        mStroy = GameTableManager.Instance.GetStoryGroupTable(index) ?? [];
        mCallback = cb;
        if (mStroy.Count == 0)
            OnClose();
        else
            Play(mStroy[0]);
    }

    /// <summary>Shows the rest of the line, or goes on to the next.</summary>
    public void OnTypeerSkip()
    {
        if (mState == StoryState.TyperEnd)
            OnNext();
        else if (mState == StoryState.Typer)
            Typer?.Finish();
    }

    /// <summary>Jumps to the end of the scene.</summary>
    public void OnSkip()
    {
        if (mStroy.Count == 0)
            return;
        Typer?.Finish();
        CallOff(NEXT);
        mIndex = mStroy.Count - 1;
        Play(mStroy[mIndex]);
        Typer?.Finish();
        OnTypeerSkip();
    }

    public override bool OnKeyEscapeExcute()
    {
        if (mCurrentStory.title == NARRATOR && mFade is { mIsPlaying: true } fade)
            fade.StopOutFade(UNCOVER_TIME, OnSkip);
        else
            OnSkip();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>The entrance is over.</summary>
    public void OnStoryAniShowEnd() => PlayTypeer();

    /// <summary>The speakers have left.</summary>
    public void OnStoryAniShowOffEnd() => OnClose();

    public void OnClose()
    {
        RemoveCharacters();
        UIEvent.Invoke<EventStoryShow>(new BoolEventData(true));
        Close();
        Action<bool>? callback = mCallback;
        mCallback = null;
        callback?.Invoke(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (Typewriter typer in mTyperArray.Distinct())
            typer.Ended.Add(OnTyperEnd);
    }

    private void Play(StoryTable row)
    {
        mCurrentStory = row;
        if (row.fade == Fade.None)
        {
            SetUp();
            InShowAction();
            return;
        }
        if (row.fade == Fade.In)
            SetUp();
        mFade?.Play(new UIWindowFadeData
        {
            mFadeActionType = row.fade,
            mDuration = row.fade == Fade.InOut ? row.fadeTime / 2 : row.fadeTime,
            mFadeOutCallBack = () =>
            {
                SetUp();
                if (row.fade == Fade.Out)
                    InShowAction();
            },
            mFadeInCallBack = InShowAction,
        });
    }

    private void SetUp()
    {
        InitLabel();
        CreateCharacter();
    }

    private void InitLabel()
    {
        mName.SetText("");
        mEndSymbol.SetActiveSelf(false);
        // Several places share one group.
        Node? shown = mGroup.IsInOfRange(mCurrentStory.title) ? mGroup[mCurrentStory.title] : null;
        foreach (Node group in mGroup)
            group.SetActiveSelf(group == shown);
        foreach (Label line in mLabelArray)
            line.Text = "";
        if (mCurrentStory.title == NARRATOR)
            return;
        for (int i = 0; i < mBalloon.Length; i++)
            mBalloon[i].SetActiveSelf(i == (int)mCurrentStory.direction);
    }

    private void InShowAction()
    {
        if (mCurrentStory.inActing == ENTER)
            mAni?.Set("stroy", ENTER);
        else
            PlayTypeer();
    }

    private void PlayTypeer()
    {
        if (mCurrentStory.sound > 0)
            SoundManager.Instance.PlaySound(mCurrentStory.sound);
        SetName();
        mState = StoryState.Typer;
        Line.SetText(GameTableManager.GetText(mCurrentStory.script));
        Typer?.Restart();
    }

    private void SetName()
    {
        if (mCurrentStory.title == NARRATOR)
            return;
        int speaker = mCurrentStory.direction switch
        {
            Direction.Left => mCurrentStory.leftChar,
            Direction.Right => mCurrentStory.rightChar,
            _ => 0,
        };
        mName.SetText(GameTableManager.GetNullableData<CharacterTable>(speaker) is { } row ? GameTableManager.GetText(row.name) : "");
    }

    private void OnTyperEnd()
    {
        if (mState != StoryState.Typer)
            return;
        mState = StoryState.TyperEnd;
        if (mCurrentStory.title == NARRATOR)
            After(NARRATOR_WAIT, OnNext, NEXT, Clock.Ui);
        else
            mEndSymbol.SetActiveSelf(true);
    }

    private void OnNext()
    {
        CallOff(NEXT);
        mState = StoryState.Wait;
        if (mCurrentStory.inActing == LEAVE)
            mAni?.Set("stroy", LEAVE);
        else if (mIndex + 1 < mStroy.Count)
            Play(mStroy[++mIndex]);
        else
            OnClose();
    }
}
