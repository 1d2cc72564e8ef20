namespace Game.Town;

/// <summary>Offers the next repair of the top floor.</summary>
[Window(30005)]
public sealed partial class UIWindowMapDeco : UIClosableWindow
{
    private const int TEXT_FLOOR = 4800905;

    /// <summary>How much of its room a picture takes.</summary>
    private const float SHARE_OF_ROOM = 0.92f;
    private const float ABOVE_GROUND = 14;

    /// <summary>What is flat stands higher up, with this share of the free room below it.</summary>
    private const float SHARE_BELOW = 0.5f;

    public Label mLabelTheme = null!;

    /// <summary>Its clip is the room for the picture.</summary>
    public Panel mPanelStep = null!;

    /// <summary>Lies under the picture.</summary>
    public Sprite mShadow = null!;
    public Label mLabelStepTitle = null!;
    public Label mLabelStepCost = null!;
    public Node mObjScreenUseAbleBtn = null!;
    public Node mObjScreenUseDisableBtn = null!;
    public Slider mProgressBar = null!;
    public Label mLabelPercent = null!;
    public Label mLabelFloor = null!;

    /// <summary>Whether building goes on by itself afterwards.</summary>
    public Toggle mToggleAuto = null!;

    private Node? mObjStep;
    private IDisposable? opening;

    /// <summary>The open window, or null.</summary>
    public static UIWindowMapDeco? Inst => UIManager.Instance.FindUIWindow<UIWindowMapDeco>(active: true);

    private static LobbyBGManager Town => LobbyBGManager.Instance;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        float progress = (float)Town.mStep / Town.mMaxStep;
        mLabelTheme.Text = Town.GetFloorTable(Town.mCurMaxFloorIndex) is { } furniture ? GameTableManager.GetText(furniture.name) : "";
        mLabelFloor.Text = UIUtils.StringFormat(TEXT_FLOOR, Town.mCurMaxFloor);
        mLabelPercent.Text = $"{UIUtils.GetDecimal(progress * 100, "n2")}%";
        mProgressBar.Show(progress);
        mLabelStepTitle.Text = Town.GetCurStepTable(out FloorStepTable? next) ? GameTableManager.GetText(next!.Value.name) : "";
        mLabelStepCost.Text = $"{Town.GetCurStepStarCost()}";
        mToggleAuto.Show(Town.IsSelectedAutoBuying && !TutorialManager.Instance.IsTutorialPlay());
        SetUseBtn(IsEnough: true);
        ShowPicture(Town.GetCurStepImgObj());
    }

    public void SetUseBtn(bool IsEnough) => (mObjScreenUseAbleBtn.Active, mObjScreenUseDisableBtn.Active) = (IsEnough, !IsEnough);

    public void OnClickActionBtn() => BuyStep(callback: null);

    /// <summary>A lesson builds one repair at a time, whatever the player wishes otherwise.</summary>
    public void OnAutoValueChange()
    {
        if (!TutorialManager.Instance.IsTutorialPlay())
            Town.IsSelectedAutoBuying = mToggleAuto.On;
    }

    public override void OnEndOpenAni()
    {
        UIEvent.Invoke<EventOpenMapDeco>();
        opening?.Dispose();
    }

    public override bool OnKeyConfirmExcute()
    {
        if (mObjScreenUseAbleBtn.Active)
            OnClickActionBtn();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnShown()
    {
        base.OnShown();
        opening = App.Input.Lock(this, this);
    }

    /// <summary>Copies a picture out of the tower and stands it on its shadow, as large as there is room.</summary>
    private void ShowPicture(Node? picture)
    {
        mObjStep.Live?.Destroy();
        mObjStep = picture.Live?.Copy(mPanelStep.Node);
        if (mObjStep == null)
            return;
        mObjStep.Active = true;
        foreach (Sprite sprite in mObjStep.GetAll<Sprite>(Search.BelowWithHidden))
            sprite.Alpha = 1;
        Rect room = mPanelStep.ClipArea;
        Rect drawn = mObjStep.WidgetBounds();
        float scale = drawn.IsEmpty ? 1 : Math.Min(room.Width / drawn.Width, room.Height / drawn.Height) * SHARE_OF_ROOM;
        mObjStep.Scale = new Vector2(scale);
        float ground = room.Bottom + ABOVE_GROUND + (room.Height * SHARE_OF_ROOM - drawn.Height * scale) * SHARE_BELOW;
        mObjStep.Position = new Vector2(room.Center.X - drawn.Center.X * scale, ground - drawn.Bottom * scale);
        mShadow.Node.Position = new Vector2(room.Center.X, ground);
        mShadow.Size = mShadow.Size with { X = drawn.Width * scale };
    }
}
