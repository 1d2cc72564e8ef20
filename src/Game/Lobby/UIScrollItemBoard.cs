namespace Game.Lobby;

/// <summary>A picture that is pinned to the notice board.</summary>
public sealed class UIScrollItemBoard : Component
{
    private const long mRemainMaxTime = 30 * 24 * 60 * 60;
    private const int TEXT_GUESTS = 4800801;

    public Label mTimeLabel = null!;
    public Node mTimePlate = null!;
    public Picture mTexture = null!;

    /// <summary>Turns while the picture is fetched.</summary>
    public Node? mBusy;

    /// <summary>Names what is on beside its drawing. Other pictures say all themselves, and take all the room.</summary>
    public Label mName = null!;

    /// <summary>Hangs a little askew, each its own way.</summary>
    public Node mSheet = null!;
    public Sprite mPin = null!;
    public float[] mAngles = [0];
    public string[] mPins = [""];

    private BannerData? mBannerData;
    private Action<BannerData>? mClickAction;

    public static string OfLanguage(string korean, string japanese, string all) => LocailManager.Instance.GetLanguageCode() switch
    {
        LanguageType.Korean => korean,
        LanguageType.Japanese => japanese,
        _ => all,
    };

    public void SetInfo(int index, BannerData banner, Action<BannerData> clickAction)
    {
        mSheet.Rotation = mAngles[index % mAngles.Length];
        mPin.Image = mPins[index % mPins.Length];
        (mBannerData, mClickAction) = (banner, clickAction);
        long left = banner.end - ServerClock.Seconds;
        mTimePlate.Active = left <= mRemainMaxTime;
        mTimeLabel.Text = UIUtils.GetRemainTime(left, oneLine: true);
        mTexture.Node.Active = false;
        mName.Text = NameOf(banner);
        mTexture.Node.Position = new Vector2(mName.Text == "" ? 0 : -mTexture.Size.X / 4, 0);
        mBusy.SetActiveSelf(true);
        WebManager.Instance.RequestTextureURL(GetImageURL(banner), picture =>
        {
            // Meanwhile the row may show another banner, or be gone.
            if (!Exists || mBannerData != banner)
                return;
            mBusy.SetActiveSelf(false);
            if (picture == null)
                return;
            mTexture.Page = picture;
            mTexture.Node.Active = true;
        });
    }

    public void OnClick()
    {
        if (mBannerData is { } banner)
            mClickAction?.Invoke(banner);
    }

    private static string NameOf(BannerData banner) => banner.name switch
    {
        nameof(Shortcuts.GUESTS) => GameTableManager.GetText(TEXT_GUESTS),
        nameof(Shortcuts.FILMS) => MoviePlayerManager.FindNewOva(0) is { } film ? GameTableManager.GetText(film.name) : "",
        _ => EventKind.Of(banner.name) is { } kind ? GameTableManager.GetText(kind.Name) : "",
    };

    private static string GetImageURL(BannerData banner) => OfLanguage(banner.bannerKr, banner.bannerJp, banner.bannerEn);
}
