namespace Game.Story.Movies;

/// <summary>The subtitles of an episode, which make room for its controls.</summary>
public sealed class UIMovieSubtitlesAndController : UIMovieSubtitles
{
    public UIMovieController mController = null!;

    /// <summary>Holds the lower subtitles.</summary>
    public Node mBottom = null!;

    /// <summary>How much room the controls take.</summary>
    public int mControllerWidth = 320;

    private Vector2 mRest;

    public void OnClickControll()
    {
        if (mController.Node.Active)
            mController.Close();
        else
            MovieControllerOn();
    }

    protected override void OnCreated() => mRest = mBottom.Position;

    protected override void OnHidden() => mController.Close();

    private void MovieControllerOn()
    {
        if (mVideoClip.Live is not { Prepared: true } film)
            return;
        mBottom.Position = mRest + new Vector2(0, mControllerWidth);
        mController.SetMovieClip(film, () => mBottom.Position = mRest);
    }
}
