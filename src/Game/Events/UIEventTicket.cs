namespace Game.Events;

/// <summary>A ticket for more turns in an event, with what it takes to earn it.</summary>
public abstract class UIEventTicket : Component
{
    public Label mExplainLabel = null!;
    public Label mReciveRequireLabel = null!;

    /// <summary>The turns that it brings, as each look writes them.</summary>
    public Label[] mGainLabel = [];

    /// <summary>What is seen in each <see cref="RewardStage"/>.</summary>
    public Node[] mStateButtons = [];

    /// <summary>Ticks off what was taken.</summary>
    public Motion mCheck = null!;

    private RewardStage mState;
    private Action? mReciveCallBack;

    /// <summary>Says what to do, and how often.</summary>
    [TextId] protected abstract int ExplainText { get; }

    /// <summary>Whether the next ticket can be taken.</summary>
    /// <param name="needed">What each ticket takes.</param>
    public static bool Waits(int[]? needed, long done, long taken) => needed.IsInOfRange((int)taken) && done >= needed[taken];

    public void SetInfo(int require, int gain, long done, RewardStage state, Action reciveCallBack)
    {
        mReciveCallBack = reciveCallBack;
        mExplainLabel.Text = UIUtils.StringFormat(ExplainText, require);
        mReciveRequireLabel.Text = UIUtils.GetProgress(done, require);
        foreach (Label label in mGainLabel)
            label.Text = $"x{UIUtils.GetCountComma(gain)}";
        mStateButtons.ShowStage(ref mState, state, mCheck);
    }

    public void OnRecive()
    {
        if (mState == RewardStage.RECIVE)
            mReciveCallBack?.Invoke();
    }
}
