namespace Game.UI.Parts;

/// <summary>A widget that has one colour while its toggle is on and another while it is off.</summary>
public sealed record TargetWidget(Widget mWidget)
{
    public Color mDefaultColor = Color.White;
    public Color mActiveColor = Color.Black;
}

/// <summary>A toggle with a sound that recolours some widgets, such as the text on a tab.</summary>
public sealed class UICustomToggle : Toggle
{
    /// <summary>What the widgets wear while the toggle is on.</summary>
    public Color mGlobalColor = Color.White;
    [SoundId] public int mSoundIndex = -1;

    /// <summary>The widgets that a template names; their own colours are for off.</summary>
    public List<Widget> mTargets = [];

    private readonly List<TargetWidget> mWidgetList = [];

    /// <summary>Recolours these from now on, and no others.</summary>
    public void ReplaceWidget(IEnumerable<Widget> widgets)
    {
        mWidgetList.Clear();
        mWidgetList.AddRange(widgets.Select(widget =>
            new TargetWidget(widget) { mDefaultColor = widget.Tint, mActiveColor = mGlobalColor }));
    }

    protected override void OnCreated()
    {
        ReplaceWidget(mTargets);
        base.OnCreated();
    }

    protected override void OnTurned(bool value)
    {
        foreach (TargetWidget target in mWidgetList)
            target.mWidget.Live?.Tint = value ? target.mActiveColor : target.mDefaultColor;
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (mSoundIndex >= 0)
            SoundManager.Instance.PlaySound(mSoundIndex);
    }
}
