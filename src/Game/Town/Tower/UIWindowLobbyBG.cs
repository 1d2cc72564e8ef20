namespace Game.Town.Tower;

/// <summary>
/// The tower with the country around it, behind everything else in the lobby. One floor is open at a time; the others
/// show their windows. Places in the tower are measured from where its wall meets the street.
/// </summary>
[Window(30002)]
public sealed partial class UIWindowLobbyBG : UIBaseWindow
{
    private const float FLOOR_HEIGHT = 620;
    private const float ROOF_HEIGHT = 752;
    private const float ROOF_MIDDLE = 372;
    private const float HALF_WIDTH = 580;

    /// <summary>Seconds without anything else after which the town rests.</summary>
    private const float REST_TIME = 0.6f;

    /// <summary>Seconds for a look at a floor that has just been built, before anybody speaks of it.</summary>
    private const float FIRST_LOOK = 2.5f;

    /// <summary>A small tower is shown larger than a high one, as long as it fits above the street.</summary>
    private const float HEIGHT_IN_SIGHT = 1384;
    private const float SMALLEST_SCALE = 0.53f;
    private const float LARGEST_SMALL_SCALE = 0.66f;

    /// <summary>Closed floors that a weak machine shows.</summary>
    private const int MOST_FRONTS = 6;

    public UIDragScrollViewCustom mDragScrollViewCustom = null!;
    public UIScrollViewCustom mScrollView = null!;
    public TownSky mSky = null!;

    /// <summary>Holds the floors.</summary>
    public Node mGrid = null!;
    public Node mRoof = null!;

    public UIBlink mRoofGuest = null!;

    /// <summary>Who likes to look out of the roof, the keenest first.</summary>
    [RefersTo<CharacterTable>] public int[] mRoofGuests = [];

    private readonly List<UIScrollItemLobbyTheme> floors = [];
    private readonly Dictionary<int, List<UIScrollItemLobbyTheme>> mDicThemePool = [];
    private double silentUntil;

    /// <summary>The open town, or null.</summary>
    public static UIWindowLobbyBG? mInst => App.Current.ServiceOrNone<UIWindowLobbyBG>().Live;

    public int CurFloorIDX => Town.mCurFloorIDX;

    /// <summary>Called once, when the town is on the screen for the first time.</summary>
    [NotAuthored] public Action? mScollMovingEndCallBack { get; set; }

    private static LobbyBGManager Town => LobbyBGManager.Instance;

    private static bool IsLight => Town.GetGameSpecificationType() == GameSpecification_Type.Low;

    /// <summary>Floors, and room for another while one is offered. Else the roof lies on the highest floor.</summary>
    private int Levels => floors.Count + (IsFloorOffered ? 1 : 0);

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        Town.RequestFloorSubMissionAll();
        isBuyObjectHidden = TutorialManager.Instance.PrepareTown();
        RefreshAll(focusMaxTheme: true, bOtherTheme: true);
        Action? there = mScollMovingEndCallBack;
        mScollMovingEndCallBack = null;
        there?.Invoke();
    }

    /// <summary>Shows the floors anew, as after another town was shown.</summary>
    /// <param name="focusMaxTheme">Whether the floor that is looked at opens.</param>
    /// <param name="bOtherTheme">Whether to look at the top; else where the player had looked before.</param>
    public void RefreshAll(bool focusMaxTheme, bool bOtherTheme)
    {
        EndPurchase();
        if (floors.Count > 0 && Town.mListThemeId.Count > floors.Count)
            silentUntil = App.Now() + FIRST_LOOK;
        foreach (UIScrollItemLobbyTheme floor in floors)
            ReturnThemeToPool(floor);
        floors.Clear();
        for (int i = 0; i < Town.mListThemeId.Count; i++)
            AddFloor(i);
        Town.SetCurFloorIDX(bOtherTheme ? Town.mCurMaxFloorIndex : Town.mLastShowLobbyFloor);
        UpdateLayers(isFading: false);
        InviteToRoof();
        FitTower();
        ZoomMinScale(isImmediately: true);
        UpdateCurUI();
        if (focusMaxTheme)
            UIEvent.Invoke<EventFloorBtn>();
    }

    /// <summary>A floor was built on top.</summary>
    public void OnAddedFloor()
    {
        EndPurchase();
        silentUntil = App.Now() + FIRST_LOOK;
        AddFloor(Town.mCurMaxFloorIndex);
        FitTower();
        OnFocusTheme(Town.mCurMaxFloorIndex);
        ZoomMinScale();
        if (Node.ActiveInTree && GetThemeFromActiveByIDX(Town.mCurMaxFloorIndex) is { } floor)
            purchase = Run(ShowNewFloor(floor));
    }

    /// <summary>A floor got other furniture.</summary>
    public void SelectTheme(int f)
    {
        UpdateFloor(f);
        OnFocusTheme(f);
        ScrollToTarget(f);
    }

    /// <summary>A floor has another repair or other furniture.</summary>
    public void UpdateFloor(int f)
    {
        if (GetThemeFromActiveByIDX(f) is not { } floor)
            return;
        if (floor.mID != Town.GetThemeID(f))
        {
            ReturnThemeToPool(floor);
            floors.Remove(floor);
            AddFloor(f);
        }
        else
        {
            floor.InitTheme(this, f, floor.mID, Town.GetThemeStep(f));
        }
        FitTower();
        UpdateCurUI();
    }

    public UIScrollItemLobbyTheme? GetThemeFromActiveByIDX(int f) => floors.Find(floor => floor.mIdx == f);
    public UILobbyBGObject? GetStepObject(int f, int step) => GetThemeFromActiveByIDX(f)?.GetStepObj(step);
    public static int GetThemeStep(int f) => Town.GetThemeStep(f);
    public Node? GetCurStepImgObj() => GetThemeFromActiveByIDX(Town.mCurMaxFloorIndex)?.GetCurStepImgObj();

    public override void PreDeactive() => ScrollToTarget(CurFloorIDX, isImmediately: true);

    /// <summary>Shows or hides the windows around the town.</summary>
    public void ShowLobby(bool isShown)
    {
        if (UIWindowLobby.mInst is { } lobby)
        {
            lobby.GroupActive(isShown);
            if (isShown)
                lobby.SetInfo(null);
        }
        UpdateCurUI();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        App.Provide(this);
        mDragScrollViewCustom.mCallbackZoom = CheckZoom;
        mDragScrollViewCustom.mCallbackReleaseTouch = CallbackReleaseTouch;
        mDragScrollViewCustom.IsUnableToMoveVertically = IsLight;
        Own(mScrollView.Moved.Add(OnMoved), forLife: true);
        Own(mScrollView.Stopped.Add(OnStopped), forLife: true);
        Own(App.Screen.Resized.Add(FitTower), forLife: true);
        Own(App.Input.Steered.Add(OnSteered), forLife: true);
        Own(UIEvent.AddEvent<EventGoodsChange>(_ => UpdateCurUI()), forLife: true);
        Own(UIEvent.AddEvent<EventStoryShow>(OnTalk), forLife: true);
        Own(App.Screen.Resized.Add(() => ShowBehindTalk(isImmediately: true)), forLife: true);
    }

    protected override void OnShown()
    {
        base.OnShown();
        Own(App.Screen.Calm());
        Run(LetSpeak());
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        EndPurchase();
        // It would begin again with the next showing.
        mFeast.Active = false;
    }

    protected override void OnDestroyed()
    {
        if (mInst == this)
            App.Forget<UIWindowLobbyBG>();
        base.OnDestroyed();
    }

    /// <summary>Whoever lives here speaks when the town has come to rest.</summary>
    private IEnumerator<Wait> LetSpeak()
    {
        while (true)
        {
            yield return Wait.Seconds(REST_TIME);
            if (App.Now() >= silentUntil && UserManager.Instance.IsAtRest && Town is { IsDreaming: false, IsDirectingBuyStep: false, AutoBuyCnt: 0 })
                TutorialManager.Instance.TownTutorial();
        }
    }

    /// <summary>Whether a floor is more than its front. On a weak machine that is only the ground floor and the open one.</summary>
    public bool HasRoom(int f) => !IsLight || f == 0 || f == CurFloorIDX;

    /// <summary>Opens and closes floors as the player looks at them. A weak machine lets go of what is far away.</summary>
    private void UpdateLayers(bool isFading)
    {
        foreach (UIScrollItemLobbyTheme floor in floors)
            floor.UpdateIsCurrentLayer(isFading && !IsLight);
        if (!IsLight)
            return;
        var fronts = floors.Where(floor => !HasRoom(floor.mIdx)).OrderBy(floor => Math.Abs(floor.mIdx - CurFloorIDX)).Take(MOST_FRONTS).ToHashSet();
        foreach (UIScrollItemLobbyTheme floor in floors)
            floor.Node.Active = HasRoom(floor.mIdx) || fronts.Contains(floor);
        App.Pages.KeepShown();
    }

    private void AddFloor(int f)
    {
        if (GetThemeFromPool(Town.GetThemeID(f)) is not { } floor)
            return;
        floors.Add(floor);
        floor.Node.Position = new Vector2(0, MiddleOf(f));
        floor.InitTheme(this, f, Town.GetThemeID(f), Town.GetThemeStep(f));
    }

    private UIScrollItemLobbyTheme? GetThemeFromPool(int theme)
    {
        if (mDicThemePool.TryGetValue(theme, out var pool) && pool.Count > 0)
        {
            UIScrollItemLobbyTheme kept = pool[^1];
            pool.RemoveAt(pool.Count - 1);
            kept.Node.Active = true;
            return kept;
        }
        return GameTableManager.Instance.GetFloorTable(theme, out FloorTable? row)
            ? SceneObjectFactory.CreateObject($"{ResourceUtils.THEME_DIR}/{row!.Value.prefab}", bundle: true, mGrid)?.Get<UIScrollItemLobbyTheme>(Search.Below)
            : null;
    }

    private void ReturnThemeToPool(UIScrollItemLobbyTheme floor)
    {
        if (!mDicThemePool.TryGetValue(floor.mID, out var pool))
            mDicThemePool[floor.mID] = pool = [];
        pool.Add(floor);
        floor.Node.Active = false;
    }

    /// <summary>Puts the roof on top and finds the scale at which the tower fits.</summary>
    private void FitTower()
    {
        mRoof.Position = RoofPlace;
        mDragScrollViewCustom.mMinScale = Math.Clamp(
            HEIGHT_IN_SIGHT / (Levels * FLOOR_HEIGHT + ROOF_HEIGHT), SMALLEST_SCALE, LARGEST_SMALL_SCALE);
        CheckZoom();
    }

    private static float MiddleOf(int f) => (f + 0.5f) * FLOOR_HEIGHT;
}
