/*
 * Each click stops the running press routine and starts another, which holds the Pressed flag for
 * PRESS_TIME; blockInput tells the new run whether the old one was cut short.
 */
namespace Game.UI.Parts;

/// <summary>Plays a press on the animator of a button whenever that is clicked; another click begins it anew.</summary>
public sealed class UIAnimatedButton : Component
{
    private const float PRESS_TIME = 0.88f;
    private const string PRESSED = "Pressed";

    private bool blockInput;
    private Routine? press;

    protected override void OnStart()
    {
        if (Node.Get<Animator>() is { } animator && Node.Get<TouchArea>() is { } button)
            Own(button.Clicked.Add(() => OnButtonClick(animator)), forLife: true);
    }

    protected override void OnHidden() => blockInput = false;

    private void OnButtonClick(Animator animator)
    {
        press?.Stop();
        press = Run(ButtonAniStart(animator));
    }

    private IEnumerator<Wait> ButtonAniStart(Animator animator)
    {
        // Still true only if the last run was stopped before its end. The flag is then lowered for
        // one frame, so that raising it again is a change the animator can notice.
        if (blockInput)
        {
            animator.Set(PRESSED, false);
            yield return Wait.Frame;
        }
        blockInput = true;
        animator.Set(PRESSED, true);
        yield return Wait.Seconds(PRESS_TIME, Node.NearestClock);
        animator.Set(PRESSED, false);
        blockInput = false;
    }
}
