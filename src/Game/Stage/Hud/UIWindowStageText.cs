namespace Game.Stage.Hud;

/// <summary>Lets points and other short texts float up from the board.</summary>
[Window(40011)]
public sealed class UIWindowStageText : UIBaseWindow
{
    private const float TEXT_COOLTIME = 0.4f;
    private const int mCreateCount = 5;

    [Required]
    public Template? mDestoryObject;

    [Required]
    public Template? mScoreObject;

    private readonly Stack<UIStageTextItem> mDestoryPools = new();
    private readonly Stack<UIStageTextItem> mScorePools = new();
    private readonly Queue<StageTextData> mDestroyQueue = new();

    /// <summary>Before this time no other text of what was destroyed appears, so that each can be read.</summary>
    private double mDestroyTextCoolTime;

    public override void SetInfo(IUIInfoData? data)
    {
        foreach (StageTextType type in (StageTextType[])[StageTextType.Destory, StageTextType.Score])
        {
            while (PoolOf(type).Count < mCreateCount && Create(type) is { } item)
                Collect(item, type);
        }
        base.SetInfo(data);
    }

    protected override void OnShown()
    {
        base.OnShown();
        Own(UIEvent.AddEvent<EventStageText>(ShowStageText));
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        mDestroyQueue.Clear();
    }

    protected override void OnFrame()
    {
        if (mDestroyQueue.Count > 0 && App.Now() >= mDestroyTextCoolTime)
            Show(mDestroyQueue.Dequeue());
    }

    private void ShowStageText(IEvent? data)
    {
        if (data is not StageTextData text)
            return;
        if (text.mTextType == StageTextType.Destory && App.Now() < mDestroyTextCoolTime)
            mDestroyQueue.Enqueue(text);
        else
            Show(text);
    }

    private void Show(in StageTextData text)
    {
        if (text.mTextType == StageTextType.Destory)
            mDestroyTextCoolTime = App.Now() + TEXT_COOLTIME;
        if (Take(text.mTextType) is not { } item)
            return;
        item.SetText(text.mTextType, text.mText, text.mColor, Collect);
        item.Node.WorldPosition = text.mPos;
    }

    private UIStageTextItem? Take(StageTextType type) =>
        PoolOf(type).TryPop(out UIStageTextItem? item) ? item : Create(type);

    private UIStageTextItem? Create(StageTextType type) =>
        (type == StageTextType.Score ? mScoreObject : mDestoryObject)?.Create(Node, active: false).Get<UIStageTextItem>();

    private void Collect(UIStageTextItem item, StageTextType type) => PoolOf(type).Push(item);
    private Stack<UIStageTextItem> PoolOf(StageTextType type) => type == StageTextType.Score ? mScorePools : mDestoryPools;
}
