namespace Game.Stage.Ready;

/// <summary>Tells before a stage that seconds will count there, not moves.</summary>
public sealed class UIStageClock : Component
{
    public Label mSeconds = null!;

    public void Show(StageTableBase stage)
    {
        Node.Active = stage.limitType == LimitType.Time;
        mSeconds.Text = $"{stage.limitValue}";
    }
}
