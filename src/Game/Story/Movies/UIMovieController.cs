/*
 * Runs the controls laid over a film: SetMovieClip takes the film and a callback, and ShowPlace
 * copies the film's place onto slider, times and buttons in each frame. Halting, jumping and
 * letting go of the slider end in InvokeClose, which starts the wait for Close afresh. Close
 * forgets the film, hides the node and runs the callback once.
 */
namespace Game.Story.Movies;

/// <summary>Halts and moves a film. While it plays, the controls go by themselves.</summary>
public sealed class UIMovieController : Component
{
    private const float JUMP = 5;
    private const float NEARLY_ALL = 0.99f;
    private const float HARDLY_ANY = 0.01f;
    private const float STAY = 2;

    public Slider mSlider = null!;
    public Node mPlayBtn = null!;
    public Node mPauseBtn = null!;
    public Label mTime = null!;
    public Label mLength = null!;

    private VideoPlayer? mVideoClip;
    private Action? mCloseAction;

    public void SetMovieClip(VideoPlayer film, Action closeAction)
    {
        (mVideoClip, mCloseAction) = (film, closeAction);
        Node.Active = true;
        ShowPlace();
        InvokeClose();
    }

    public void Close()
    {
        // No film means closed already, so a second call does nothing.
        if (mVideoClip == null)
            return;
        mVideoClip = null;
        Node.Active = false;
        Once.Call(ref mCloseAction);
    }

    public void OnStartClick() => Halt(false);
    public void OnPauseClick() => Halt(true);
    public void OnNextClick() => Jump(JUMP);
    public void OnPreClick() => Jump(-JUMP);

    public void OnSliderValueChange()
    {
        // The countdown must not close the controls under a drag; OnSliderRelease starts it again.
        CallOff(nameof(Close));
        if (mVideoClip.Live is { } film)
            film.Position = film.Length * mSlider.Value;
    }

    public void OnSliderRelease() => InvokeClose();

    public void OnExitClick() => MoviePlayerManager.Instance.StopMovie();

    protected override void OnFrame() => ShowPlace();

    private void Halt(bool isHalted)
    {
        mVideoClip.Live?.Paused = isHalted;
        ShowPlace();
        InvokeClose();
    }

    private void Jump(float seconds)
    {
        // Length is a divisor below, so a film of length zero cannot jump.
        if (mVideoClip.Live is not { Length: > 0 } film)
            return;
        // Only the slider is moved here; the film's position is set in OnSliderValueChange. With
        // 100 seconds, 5 forward from 0.98 gives 1.03 and lands on 0.99, short of the end; 5 back
        // from 0.02 lands on 0.01.
        float to = mSlider.Value + seconds / film.Length;
        mSlider.Value = to > 1 ? NEARLY_ALL : to < 0 ? HARDLY_ANY : to;
        InvokeClose();
    }

    private void ShowPlace()
    {
        if (mVideoClip.Live is not { } film)
            return;
        mSlider.Show(film.Length > 0 ? film.Position / film.Length : 0);
        mTime.Text = Minutes(film.Position);
        mLength.Text = Minutes(film.Length);
        mPlayBtn.Active = film.Paused;
        mPauseBtn.Active = !film.Paused;
    }

    private void InvokeClose()
    {
        CallOff(nameof(Close));
        // A halted film starts no countdown, so its controls stay.
        if (mVideoClip.Live is { Paused: false })
            After(STAY, Close, nameof(Close), Clock.Ui);
    }

    /// <summary>
    /// Whole seconds, cut and not rounded: 125.7 gives 2:05. There are no hours, so 3725 gives
    /// 62:05.
    /// </summary>
    private static string Minutes(float seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";
}
