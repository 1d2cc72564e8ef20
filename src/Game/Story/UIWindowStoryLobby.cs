namespace Game.Story;

/// <summary>A scene in which two people talk, line by line, or a narrator speaks at night.</summary>
[Window(30016)]
public sealed partial class UIWindowStoryLobby : UIBaseWindow
{
    public enum StoryState { Wait, Typer, TyperEnd }

    private const short ENTER = 1;
    private const short LEAVE = 2;
    private const short STAY = 3;
    private const short AWAY = 0;
    private const short TOWN = 0;
    private const short NARRATOR = 1;
    private const float NARRATOR_WAIT = 3;
    private const float UNCOVER_TIME = 0.15f;
    private const string NEXT = "next";

    [Required]
    public FadeAction? mFade;

    /// <summary>These three belong together; the title of a line chooses among them.</summary>
    public UITypewriter[] mTyperArray = [];
    public Label[] mLabelArray = [];
    public Node[] mGroup = [];

    /// <summary>What lies behind the speakers, for each title.</summary>
    public Node[] mPlaces = [];

    /// <summary>Pushes the counter in front of the town. Elsewhere it is part of the place.</summary>
    public Motion? mCounter;

    /// <summary>One for each <see cref="Direction"/>.</summary>
    public Node[] mBalloon = [];

    /// <summary>The line is complete.</summary>
    public Node? mEndSymbol;
    public Label? mName;

    /// <summary>Has a parameter "stroy": 1 lets the speakers enter, 2 lets them leave; 3 and 0 have them there and away at once.</summary>
    [Required]
    public Animator? mAni;

    private List<StoryTable> mStroy = [];
    private StoryTable mCurrentStory;
    private Action<bool>? mCallback;
    private bool hidesLobby;

    public StoryState mState { get; private set; }
    public int mIndex { get; private set; }

    private UITypewriter? Typer => mTyperArray.IsInOfRange(mCurrentStory.title) ? mTyperArray[mCurrentStory.title] : null;
    private Label? Line => mLabelArray.IsInOfRange(mCurrentStory.title) ? mLabelArray[mCurrentStory.title] : null;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        foreach (UITypewriter typer in mTyperArray)
            typer.Finish();
        ShowLobby(false);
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
        if (mStroy.Count == 0 || (mState == StoryState.Wait && mCurrentStory.inActing == LEAVE))
            return;
        // What a fade was to uncover is passed over.
        if (mFade is { mIsPlaying: true } fade)
            fade.StopOutFade(UNCOVER_TIME, stopOutCallBack: null);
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

    public override bool OnKeyConfirmExcute()
    {
        OnTypeerSkip();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>The entrance is over. It may have been skipped meanwhile.</summary>
    public void OnStoryAniShowEnd()
    {
        if (mState != StoryState.Wait || mCurrentStory.inActing != ENTER)
            return;
        mAni?.Set("stroy", STAY);
        PlayTypeer();
    }

    /// <summary>The speakers have left.</summary>
    public void OnStoryAniShowOffEnd() => OnClose();

    public void OnClose()
    {
        RemoveCharacters();
        ShowLobby(true);
        Close();
        Once.Call(ref mCallback, false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (UITypewriter typer in mTyperArray.Distinct())
        {
            typer.Ended.Add(OnTyperEnd);
            typer.Speaking.Add(isSpeaking => Speaker?.SetSpeaking(isSpeaking));
        }
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        CallOff(NEXT);
        ShowPlace(-1);
        ShowLobby(true);
    }

    private void ShowLobby(bool isShown)
    {
        if (hidesLobby != isShown)
            return;
        hidesLobby = !isShown;
        UIEvent.Invoke<EventStoryShow>(new BoolEventData(isShown));
    }

    private void Play(StoryTable row)
    {
        mCurrentStory = row;
        if (row.fade == Fade.None || mFade is not { mIsPlaying: false })
        {
            SetUp();
            InShowAction();
            return;
        }
        if (row.fade == Fade.In)
            SetUp();
        mFade.Play(new UIWindowFadeData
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
        if (mCurrentStory.inActing == ENTER)
            mAni?.Set("stroy", AWAY);
    }

    private void InitLabel()
    {
        mName.SetText("");
        mEndSymbol.SetActiveSelf(false);
        ShowPlace(mCurrentStory.title);
        foreach (Label line in mLabelArray)
            line.Text = "";
        foreach (Node balloon in mBalloon)
            balloon.Active = false;
    }

    /// <summary>Several places share one group.</summary>
    private void ShowPlace(int title)
    {
        Node? shown = mGroup.IsInOfRange(title) ? mGroup[title] : null;
        foreach (Node group in mGroup)
            group.Active = group == shown;
        mPlaces.ShowGroupArrayObject(title);
        if (title > TOWN)
            mCounter?.Finish();
    }

    private void InShowAction()
    {
        if (mCurrentStory.inActing == ENTER)
        {
            mAni?.Set("stroy", ENTER);
            return;
        }
        mAni?.Set("stroy", STAY);
        PlayTypeer();
    }

    private void PlayTypeer()
    {
        if (mCurrentStory.sound > 0)
            SoundManager.Instance.PlaySound(mCurrentStory.sound);
        SetName();
        mState = StoryState.Typer;
        Line.SetText(GameTableManager.GetText(mCurrentStory.script));
        Typer?.ResetToBeginning();
    }

    /// <summary>The name comes on the speaker's side. Of some only the voice is known.</summary>
    private void SetName()
    {
        int speaker = mCurrentStory.direction switch
        {
            Direction.Left => mCurrentStory.leftChar,
            Direction.Right => mCurrentStory.rightChar,
            _ => 0,
        };
        if (mCurrentStory.title == NARRATOR || GameTableManager.GetNullableData<CharacterTable>(speaker) is not { } row)
            return;
        mName.SetText(GameTableManager.GetText(row.name));
        if (!mBalloon.IsInOfRange((int)mCurrentStory.direction))
            return;
        Node balloon = mBalloon[(int)mCurrentStory.direction];
        balloon.Active = true;
        mName?.Node.SetParent(balloon);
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
