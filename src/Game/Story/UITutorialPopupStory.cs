namespace Game.Story;

/// <summary>A page that explains something with a picture, several that take turns, or a film.</summary>
public sealed class UITutorialPopupStory : Component
{
    private const short FILM = 1;
    private const float PICTURE_TIME = 0.5f;

    /// <summary>A click that comes sooner was meant for what lay here before.</summary>
    private const float LOOKING_TIME = 0.5f;

    [Required]
    public Sprite? mTexturex;
    [Required]
    public Label? mDesc;
    public VideoPlayer? mSkillVideo;

    /// <summary>Its button, if it has one.</summary>
    public TouchArea? mDone;

    private TutorialPageTable? mTable;
    private Action<bool>? mEndCallback;
    private Routine? pictures;

    public int mPage { get; private set; }

    /// <summary>Shows the page. The callback comes once, when the player has understood.</summary>
    public void SetStoryIndex([RefersTo<TutorialPageTable>] int index, Action<bool>? endCallback)
    {
        Clear();
        mPage = 0;
        mDone?.Rest(LOOKING_TIME);
        mEndCallback = endCallback;
        mTable = GameTableManager.GetNullableData<TutorialPageTable>(index);
        if (mTable is not { } page)
        {
            Once.Call(ref mEndCallback, false);
            return;
        }
        mDesc.SetText(GameTableManager.GetText(page.desc));
        if (page.fileName is { Length: > 0 } files)
            pictures = Run(ShowPages(files, page.type == FILM));
    }

    public void OnConfirmClick()
    {
        if (mDone is { IsResting: true })
            return;
        Clear();
        Once.Call(ref mEndCallback, false);
    }

    private IEnumerator<Wait> ShowPages(string[] files, bool isFilm)
    {
        while (true)
        {
            if (isFilm && mSkillVideo is { } film)
                MoviePlayerManager.BundlePlayVideo(film, files[mPage]);
            else
                mTexturex.SetSprite(files[mPage]);
            mPage = (mPage + 1) % files.Length;
            if (files.Length == 1)
                yield break;
            yield return Wait.Seconds(PICTURE_TIME, Clock.Ui);
        }
    }

    private void Clear()
    {
        pictures?.Stop();
        mTexturex.SetSprite("");
        mSkillVideo?.Stop();
    }
}
