namespace Game.Events.Boosters;

/// <summary>A rocket that climbs a ladder with each win in a row, and what waits for the player at its steps.</summary>
[Window(30034)]
public sealed class UIEventBoosterPopup : UIEventPopup
{
    private const int TEXT_STEP = 1019010;
    private const float CHANGE_TIME = 1.2f;

    public Label mStepTitle = null!;
    public Animator mBoosterAni = null!;

    /// <summary>The pieces of each step that was reached, the first step first.</summary>
    public Node[] mGroupObjectArray = [];

    /// <summary>Those of the steps ahead.</summary>
    public Node[] mAheadObjectArray = [];

    /// <summary>What marks the present step.</summary>
    public Node[] mStepObjectArray = [];

    private EventBoosterTable[] gifts = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        gifts = [.. GameTableManager.Instance.Rows<EventBoosterTable>().OrderBy(row => row.step)];
    }

    protected override void OnShown()
    {
        base.OnShown();
        Run(ShowGifts());
    }

    protected override void Refresh()
    {
        int step = Record?.last ?? 0;
        mStepTitle.Text = UIUtils.StringFormat(TEXT_STEP, step);
        mBoosterAni.Set("step", step);
        for (int i = 0; i < mGroupObjectArray.Length; i++)
        {
            mGroupObjectArray[i].Active = i < step;
            mAheadObjectArray[i].Active = i >= step;
            mStepObjectArray[i].Active = i + 1 == step;
        }
    }

    /// <summary>Which pieces come is left to chance, so each place shows one after the other.</summary>
    private IEnumerator<Wait> ShowGifts()
    {
        for (int turn = 0; ; turn++)
        {
            for (int i = 0; i < Math.Min(gifts.Length, mGroupObjectArray.Length); i++)
            {
                Show(mGroupObjectArray[i], gifts[i], turn);
                Show(mAheadObjectArray[i], gifts[i], turn);
            }
            yield return Wait.Seconds(CHANGE_TIME);
        }
    }

    private static void Show(Node step, in EventBoosterTable gift, int turn)
    {
        int place = 0;
        foreach (Sprite piece in step.GetAll<Sprite>(Search.BelowWithHidden).Where(sprite => sprite.Node.Name == "piece"))
        {
            if (gift.bomb is { Length: > 0 } blocks && GameTableManager.Instance.GetBlockData(blocks[(turn + place) % blocks.Length]) is { } block)
                piece.Image = block.resource ?? "";
            piece.Node.Parent!.Active = place++ < gift.bombCount;
        }
    }
}
