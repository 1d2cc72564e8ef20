using Game.Town.Tower;

namespace Game.Town;

/// <summary>Lets the player see his tower with furniture that he may not have yet.</summary>
[Window(30047)]
public sealed class UIWindowThemePreview : UIClosableWindow
{
    public Label mLabelTheme = null!;
    public Sprite mSpriteIcon = null!;
    public UIScrollHint mObjScrollArrow = null!;
    public Node mMovieButton = null!;

    private FloorTable? mFloorTable;
    private bool isTrying;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        if (data is not UIIntInfoData { mIntVal: var theme })
            return;
        if (GameTableManager.Instance.GetFloorTable(theme, out mFloorTable))
        {
            mLabelTheme.Text = GameTableManager.GetText(theme);
            mSpriteIcon.Image = $"floor_icon_{mFloorTable!.Value.prefab}";
        }
        mMovieButton.Active = UIUtils.HasFilm(mFloorTable?.floorVideoLink);
        isTrying = true;
        LobbyBGManager.Instance.GoToDream(theme);
        mObjScrollArrow.Invite();
    }

    public void OnPlayMovie() => UIUtils.PlayFilm(mFloorTable?.floorVideoLink);

    /// <summary>Back to the list, where the player was.</summary>
    public override void Close()
    {
        if (mIsClose)
            return;
        base.Close();
        UIWindowMapTheme.Open(isReopen: true, UIWindowMapTheme.CurTaB);
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>However the window goes, the player's own town comes back.</summary>
    protected override void OnHidden()
    {
        base.OnHidden();
        if (!isTrying)
            return;
        isTrying = false;
        LobbyBGManager.Instance.ReturnFromDream();
    }
}
