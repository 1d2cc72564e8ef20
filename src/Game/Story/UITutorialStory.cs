namespace Game.Story;

/// <summary>A bubble in which a friend explains something, line by line.</summary>
public sealed class UITutorialStory : Component
{
    public enum StoryState { Wait, Typer, TyperEnd }

    [Required]
    public UITypewriter? mTyper;
    [Required]
    public Label? mLabel;

    /// <summary>The line is complete.</summary>
    public Node? mEndSymbol;

    /// <summary>Shown when all has been said, such as what is to be touched then.</summary>
    public Node? mDirectObject;

    public StoryCharacterBase? mStoryCharacter;

    /// <summary>Takes touches once all has been said.</summary>
    public TouchArea? mClickCollider;

    private TutorialStoryTable? mTable;
    private Action<bool>? mTypingEndCallback;
    private Action? mCallbackAutoTyperEnd;

    public StoryState mState { get; private set; }
    public int mIndex { get; private set; }

    private int[] Lines => mTable?.stringArray ?? [];

    /// <summary>Says what is written there. The callback comes once, when the player has passed the last line.</summary>
    public void SetStoryIndex([RefersTo<TutorialStoryTable>] int index, Action<bool>? typingEndCallback)
    {
        Reset();
        mTypingEndCallback = typingEndCallback;
        mTable = GameTableManager.GetNullableData<TutorialStoryTable>(index);
        if (Lines.Length > 0)
        {
            PlayTyping();
            return;
        }
        mClickCollider.SetEnableSelf(true);
        Once.Call(ref mTypingEndCallback, false);
    }

    /// <summary>Called whenever a last line has been written.</summary>
    public void SetAutoTyperEndCallback(Action? callback) => mCallbackAutoTyperEnd = callback;

    public void OnTypeerSkip()
    {
        if (mTyper is { IsTyping: true } typer)
            typer.Finish();
        else
            OnNext();
    }

    public void OnNext()
    {
        mIndex++;
        PlayTyping();
    }

    protected override void OnCreated()
    {
        Reset();
        mTyper?.Ended.Add(OnTyperEnd);
        mTyper?.Speaking.Add(isSpeaking => mStoryCharacter?.SetSpeaking(isSpeaking));
    }

    protected override void OnHidden() => mDirectObject.SetActiveSelf(false);

    private void Reset()
    {
        mState = StoryState.Wait;
        mIndex = 0;
        mTyper?.Finish();
        mClickCollider.SetEnableSelf(false);
        mEndSymbol.SetActiveSelf(false);
        mDirectObject.SetActiveSelf(false);
    }

    private void PlayTyping()
    {
        if (!Lines.IsInOfRange(mIndex))
        {
            mClickCollider.SetEnableSelf(true);
            mEndSymbol.SetActiveSelf(false);
            mDirectObject.SetActiveSelf(true);
            Once.Call(ref mTypingEndCallback, false);
            return;
        }
        mEndSymbol.SetActiveSelf(false);
        if (mTable?.emotion is { } faces && faces.IsInOfRange(mIndex))
            mStoryCharacter?.SetEmotion((Emotion)faces[mIndex]);
        mLabel.SetText(GameTableManager.GetText(Lines[mIndex]));
        mState = StoryState.Typer;
        mTyper?.ResetToBeginning();
    }

    private void OnTyperEnd()
    {
        if (mState != StoryState.Typer)
            return;
        mEndSymbol.SetActiveSelf(true);
        mState = StoryState.TyperEnd;
        if (mIndex == Lines.Length - 1)
            mCallbackAutoTyperEnd?.Invoke();
    }
}
