/*
 * Looks up, in each frame, the subtitle that belongs to the film's position and writes it to the
 * lower or the upper label.
 */
namespace Game.Story.Movies;

/// <summary>Shows what is said in a film while it is said.</summary>
public class UIMovieSubtitles : Component
{
    public Label mSubTitleBottomLabel = null!;
    public Label mSubTitleTopLabel = null!;

    private List<SubtitleSMI> mSubtitleList = [];

    protected VideoPlayer? mVideoClip { get; private set; }

    /// <param name="subtitleList">None for a film that speaks for itself.</param>
    public void SetMovieClip(VideoPlayer clip, List<SubtitleSMI>? subtitleList)
    {
        mVideoClip = clip;
        mSubtitleList = subtitleList ?? [];
        Show(default);
    }

    protected override void OnFrame()
    {
        if (mVideoClip.Live is not { Prepared: true } film)
            return;
        // Position is in seconds, mFrame is compared in milliseconds.
        long now = (long)(film.Position * 1000);
        int said = mSubtitleList.Count - 1;
        // Searches from the end for the last line that began before now, so the list must ascend
        // by mFrame. With lines at 1000 and 3000, 2500 finds the first; 1000 itself finds none.
        while (said >= 0 && mSubtitleList[said].mFrame >= now)
            said--;
        Show(said < 0 ? default : mSubtitleList[said]);
    }

    private void Show(SubtitleSMI line)
    {
        // One label is emptied whenever the other is filled; a default line empties both.
        mSubTitleBottomLabel.Text = line.mPosType == 0 ? line.mContext ?? "" : "";
        mSubTitleTopLabel.Text = line.mPosType == 0 ? "" : line.mContext ?? "";
    }
}
