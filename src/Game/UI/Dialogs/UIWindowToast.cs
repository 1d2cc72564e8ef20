namespace Game.UI.Dialogs;

public sealed class UIWindowToastData : IUIInfoData
{
    public string mMessageS = "";
    public float mDuration;
    public float mStartDelay;
}

/// <summary>A short notice. It stays until it can have been read, and goes by itself.</summary>
[Window(10002)]
public class UIWindowToast : UIBaseWindow
{
    private const int MAX_SIZE_X = 600;
    private const int LINE_HEIGHT = 50;
    private const float FADE_TIME = 0.3f;

    /// <summary>Until the eye is there.</summary>
    private const float BEFORE_READING = 0.6f;

    /// <summary>How much of a line is read in a second, in units of the design. So it holds for every script.</summary>
    private const float READING_SPEED = 400;

    [Required]
    public Motion? mTweenAlpha;

    [Required]
    public Label? mLabelToastMessage;

    private bool closesByItself;

    public override bool IgnoreBanner => true;

    /// <summary>A toast that is showing takes the new text.</summary>
    public static UIWindowToast? Open(
        string message, float duration, SortingLayerType sortingLayerType = SortingLayerType.None,
        LayerInOrderType layerInOrderType = LayerInOrderType.None) =>
        Open<UIWindowToast>(message, duration, sortingLayerType, layerInOrderType);

    public override void SetInfo(IUIInfoData? data)
    {
        if (data is not UIWindowToastData info)
            return;
        base.SetInfo(data);
        if (mTweenAlpha == null || mLabelToastMessage == null)
            return;
        float length = SetLabel(mLabelToastMessage, info.mMessageS);
        mTweenAlpha.Seconds = FADE_TIME;
        mTweenAlpha.Delay = info.mStartDelay + Math.Max(info.mDuration, BEFORE_READING + length / READING_SPEED);
        mTweenAlpha.Restart();
        if (!closesByItself)
            Own(mTweenAlpha.Ended.Add(Close), forLife: true);
        closesByItself = true;
    }

    public override void InActive()
    {
        base.InActive();
        UIManager.Instance.RemoveUI(this);
    }

    public void CloseImmediate()
    {
        mTweenAlpha?.Finish(calls: false);
        Close();
    }

    private protected static T? Open<T>(string message, float duration, SortingLayerType layer, LayerInOrderType order)
        where T : UIWindowToast =>
        UIManager.Instance.OpenModalWindow<T>(
            new UIWindowToastData { mMessageS = message, mDuration = duration }, layer, order);

    /// <returns>How long the text would be in one line.</returns>
    private static float SetLabel(Label label, string text)
    {
        label.Fit = TextFit.Grow;
        label.Text = text;
        float length = label.Size.X;
        int lines = (int)MathF.Ceiling(length / MAX_SIZE_X);
        if (lines < 2)
            return length;
        label.Fit = TextFit.Shrink;
        label.Size = new Vector2(MAX_SIZE_X, lines * LINE_HEIGHT);
        return length;
    }
}

/// <summary>The toast of the title screen, before the game's own look is there.</summary>
[Window(10005)]
public sealed class UIWindowToastLogin : UIWindowToast
{
    public static UIWindowToastLogin? Open(string message, float duration) =>
        Open<UIWindowToastLogin>(message, duration, SortingLayerType.None, LayerInOrderType.None);
}
