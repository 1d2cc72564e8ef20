namespace Game.Core.Controls;

/// <summary>A button that first plays its press and then clicks, in game time. Meanwhile it hears no further clicks.</summary>
public sealed class AnimatedButton : TouchArea
{
    private const float CLICK_AFTER = 0.1f;
    private const float OPEN_AFTER = 0.5f;

    public bool interactable = true;

    private Animator? animator;
    private bool blockInput;

    // Not a list of its own: a copy would call each handler twice.
    [NotAuthored]
    public Signal onClick => Clicked;

    /// <summary>Presses the button as a player would, without regard to earlier clicks.</summary>
    public void Press()
    {
        if (!Node.ActiveInTree || !Enabled)
            return;
        animator?.Fire("Pressed");
        After(CLICK_AFTER, Clicked.Raise, "click");
    }

    protected override void OnStart() => animator = Node.Get<Animator>();

    protected override void OnClick()
    {
        if (!interactable || blockInput)
            return;
        blockInput = true;
        Press();
        After(OPEN_AFTER, () => blockInput = false, "open");
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        CallOff("click");
        CallOff("open");
        blockInput = false;
    }
}
