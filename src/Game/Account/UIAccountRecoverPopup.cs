namespace Game.Account;

/// <summary>Offers to bring back a town that is about to be deleted, and counts down how long that is possible.</summary>
[Window(10004)]
public sealed class UIAccountRecoverPopup : UIClosableWindow
{
    private const int TEXT_TIME_LEFT = 100000129;

    /// <summary>The time left in one line.</summary>
    public Label? mLblDesc;

    // The same in three.
    public Label? mDays;
    public Label? mHours;
    public Label? mMinutes;

    private DateTime mEndTime;
    private Action<DialogButtonClickType>? mCallBack;

    /// <param name="endTime">UTC.</param>
    public static void Open(DateTime endTime, Action<DialogButtonClickType> callback)
    {
        if (UIManager.Instance.OpenModelessWindow<UIAccountRecoverPopup>() is not { } popup)
            return;
        popup.mEndTime = endTime;
        popup.mCallBack = callback;
        popup.CountDown();
    }

    public void OnConfirmClick() => Answer(DialogButtonClickType.Confirm);
    public override void OnClose() => Answer(DialogButtonClickType.Cancel);

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnHidden()
    {
        base.OnHidden();
        CallOff(nameof(CountDown));
    }

    private void CountDown()
    {
        TimeSpan left = mEndTime - App.Device.Time.GetUtcNow().UtcDateTime;
        if (left < TimeSpan.Zero)
            left = TimeSpan.Zero;
        mLblDesc.SetText(UIUtils.StringFormat(TEXT_TIME_LEFT, left.Days, left.Hours, left.Minutes));
        mDays.SetText(left.Days.ToString());
        mHours.SetText(left.Hours.ToString());
        mMinutes.SetText(left.Minutes.ToString());
        After(1, CountDown, nameof(CountDown));
    }

    private void Answer(DialogButtonClickType answer)
    {
        Once.Call(ref mCallBack, answer);
        Close();
    }
}
