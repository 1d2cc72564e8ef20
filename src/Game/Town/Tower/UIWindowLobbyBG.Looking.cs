namespace Game.Town.Tower;

// Where the player looks: how near, at which floor, and which one is open.
public sealed partial class UIWindowLobbyBG
{
    private const string STANDING = "char_";
    private const string NEIGHBOUR = "neighbour_";

    private const float SPRING = 10;
    private const float ZOOM_OUT_TIME = 0.25f;
    private const float ZOOM_IN_TIME = 0.15f;

    /// <summary>Where nothing can be scrolled, a drag of this length leads to the next floor.</summary>
    private const float SWIPE = 40;
    private const float NEAR = 5;

    /// <summary>How much higher the counter is behind which people talk than what the lobby has at its lower edge.</summary>
    private const float COUNTER_HEIGHT = 388;
    private const float TALK_TIME = 0.25f;

    /// <summary>Where the player looked before people began to talk.</summary>
    private (Vector2 Place, float Scale) before;

    /// <summary>The way back there.</summary>
    private Tween? sinking;

    /// <summary>People talk in front of the town. They can't be at home, too.</summary>
    public bool IsTalk { get; private set; }

    public bool IsScaleLow => mDragScrollViewCustom.IsScaleLow;

    /// <summary>Brings a floor into view, as near as the player is. The callback comes in any case, once.</summary>
    public void ScrollToTarget(int f, bool isImmediately = false, Action? onFinished = null)
    {
        Vector2 there = new(mScrollView.Node.Position.X, PositionOf(f, mDragScrollViewCustom.CurScale));
        if (isImmediately || !Node.ActiveInTree)
        {
            mScrollView.MoveTo(there);
            onFinished?.Invoke();
        }
        else
        {
            mScrollView.SpringTo(there, SPRING, onFinished);
        }
    }

    /// <summary>Goes near to the next repair of the top floor.</summary>
    public void ScrollToCurStep(Action? callback = null, bool isImmediately = false)
    {
        OnFocusTheme(Town.mCurMaxFloorIndex);
        IDisposable hold = App.Input.Lock(mDragScrollViewCustom, this);
        mDragScrollViewCustom.ZoomScaleAni(mDragScrollViewCustom.BaseScale, isImmediately ? 0 : ZOOM_IN_TIME, GetCurStepPos(), () =>
        {
            hold.Dispose();
            callback?.Invoke();
        });
    }

    /// <summary>Goes near to the next repair, or away again for whoever is there.</summary>
    public void OnClickCurStep(Action? callback = null)
    {
        bool isThere = !IsScaleLow && CurFloorIDX == Town.mCurMaxFloorIndex
            && Math.Abs(mScrollView.Node.Position.Y + GetCurStepPos().Y * mDragScrollViewCustom.CurScale) <= NEAR;
        if (isThere)
            ZoomMinScale();
        else
            ScrollToCurStep(callback);
    }

    /// <summary>Where the next repair of the top floor will be, at the height of the floor's middle.</summary>
    public Vector2 GetCurStepPos()
    {
        int top = Town.mCurMaxFloorIndex;
        return new Vector2(Town.mStep < Town.mMaxStep ? GetStepObject(top, Town.mStep + 1)?.TrBuy.X ?? 0 : 0, MiddleOf(top));
    }

    /// <summary>Shows as much of the tower as fits.</summary>
    public void ZoomMinScale(bool isImmediately = false, Action? callback = null)
    {
        float scale = mDragScrollViewCustom.MinScale;
        Vector2 place = new(0, -PositionOf(CurFloorIDX, scale) / scale);
        mDragScrollViewCustom.ZoomScaleAni(scale, isImmediately ? 0 : ZOOM_OUT_TIME, place, callback);
    }

    /// <summary>Opens a floor and closes the one before.</summary>
    public void OnFocusTheme(int f)
    {
        if (f == CurFloorIDX || GetThemeFromActiveByIDX(f) == null)
            return;
        Town.SetCurFloorIDX(f);
        UpdateLayers(isFading: true);
        HideSpeech();
        InviteToRoof();
        UpdateCurUI();
        UIEvent.Invoke<EventFloorBtn>();
    }

    public void OnClickUpFloor() => GoToFloor(Town.mUpFloorIDX);
    public void OnClickDownFloor() => GoToFloor(Town.mDownFloorIDX);

    /// <summary>A tap opens a closed floor, and leads near to an open one or away from it.</summary>
    public void OnClickFloor(UIScrollItemLobbyTheme floor)
    {
        if (!floor.IsSelected)
            GoToFloor(floor.mIdx);
        else if (IsScaleLow)
            mDragScrollViewCustom.ZoomScaleAni(mDragScrollViewCustom.BaseScale, ZOOM_OUT_TIME, new Vector2(0, MiddleOf(floor.mIdx)));
        else
            ZoomMinScale();
    }

    /// <summary>Keys move the town only where a finger could: not behind a window.</summary>
    private void OnSteered(EditKey key)
    {
        if (!Node.ActiveInTree || Pick.All(App.Root.ToWorld(Vector2.Zero), Node.Channel) is not [.., var top] || !top.IsBelow(Node))
            return;
        switch (key)
        {
            case EditKey.Up: OnClickUpFloor(); break;
            case EditKey.Down: OnClickDownFloor(); break;
            case EditKey.Nearer: mDragScrollViewCustom.Turn(1); break;
            case EditKey.Farther: mDragScrollViewCustom.Turn(-1); break;
        }
    }

    private void OnTalk(IEvent? data)
    {
        bool isTalk = data is BoolEventData { mValue: false };
        if (IsTalk == isTalk)
            return;
        IsTalk = isTalk;
        UpdateLayers(isFading: false);
        mRoof.Position = RoofPlace;
        CheckZoom();
        if (IsTalk)
        {
            HideSpeech();
            // One talk may follow another at once.
            if (sinking is not { Running: true })
                before = (mDragScrollViewCustom.Center, mDragScrollViewCustom.CurScale);
            sinking?.Kill();
            ShowBehindTalk(isImmediately: false);
        }
        else if (mScrollView.Rise > 0)
        {
            sinking = Change(mScrollView.Node, at => mScrollView.Rise = COUNTER_HEIGHT * (1 - at), TALK_TIME).Ease(Ease.OutSine);
            mDragScrollViewCustom.ZoomScaleAni(before.Scale, TALK_TIME, before.Place);
        }
    }

    /// <summary>In a wide window the town shows between those who talk: above their counter, and up to the tip of its roof.</summary>
    private void ShowBehindTalk(bool isImmediately)
    {
        if (!IsTalk)
            return;
        bool isWide = WideStage.Fits(App.Screen);
        mScrollView.Rise = isWide ? COUNTER_HEIGHT : 0;
        if (isWide)
            ZoomMinScale(isImmediately);
    }

    /// <summary>Somebody looks out of the roof who isn't on the open floor.</summary>
    private void InviteToRoof()
    {
        var busy = GetThemeFromActiveByIDX(CurFloorIDX)?.People.Select(person => person.mCharacterID) ?? [];
        if (GameTableManager.GetNullableData<CharacterTable>(mRoofGuests.Except(busy).FirstOrDefault()) is not { standPath: { } who })
            return;
        who = who.Replace(STANDING, NEIGHBOUR, StringComparison.Ordinal);
        mRoofGuest.Show($"{who}_smile", $"{who}_happy");
    }

    private void GoToFloor(int f)
    {
        if (f == CurFloorIDX || Town.IsDirectingBuyStep)
            return;
        SoundManager.Instance.PlaySound(FLOOR_SOUND);
        OnFocusTheme(f);
        ScrollToTarget(f);
    }

    /// <summary>
    /// Where the scroll view stands when a floor is looked at: the street at the lowest, the roof at the highest. Behind
    /// those who talk, no roof is cut off.
    /// </summary>
    private float PositionOf(int f, float scale)
    {
        float lowest = mScrollView.Lowest;
        float highest = mScrollView.HighestFor(Levels * FLOOR_HEIGHT * scale + ROOF_HEIGHT * scale);
        if (mScrollView.Rise > 0)
            return highest;
        return floors.Count < 2 ? lowest : lowest + (highest - lowest) * f / (floors.Count - 1);
    }

    private void CheckZoom()
    {
        float scale = mDragScrollViewCustom.CurScale;
        mScrollView.TowerSize = new Vector2(HALF_WIDTH, Levels * FLOOR_HEIGHT + ROOF_HEIGHT) * scale;
        foreach (Node sign in mSigns.Node.Children)
            sign.Scale = new Vector2(1 / scale);
        UpdateCurUI();
    }

    private void OnMoved()
    {
        mSky.Follow(mScrollView, mDragScrollViewCustom.CurScale);
        if (IsTalk || mDragScrollViewCustom.IsFlying || mScrollView.Spring != null || Town.IsDirectingBuyStep || Town.AutoBuyCnt > 0)
            return;
        float lowest = PositionOf(0, mDragScrollViewCustom.CurScale);
        float highest = PositionOf(floors.Count - 1, mDragScrollViewCustom.CurScale);
        if (lowest - highest < 1)
            return;
        float at = Math.Clamp((lowest - mScrollView.Node.Position.Y) / (lowest - highest), 0, 1);
        OnFocusTheme((int)MathF.Round(at * (floors.Count - 1)));
    }

    /// <summary>Where the whole tower is in sight, a swipe leads to the next floor.</summary>
    private void CallbackReleaseTouch()
    {
        if (mScrollView.Lowest - mScrollView.Highest >= 1 || mDragScrollViewCustom.mIsScrollingHorizon)
            return;
        float way = mScrollView.Node.Position.Y - mScrollView.Lowest;
        if (way < -SWIPE)
            OnClickUpFloor();
        else if (way > SWIPE)
            OnClickDownFloor();
    }

    /// <summary>What was thrown or zoomed comes to rest at the open floor.</summary>
    private void OnStopped()
    {
        if (Math.Abs(mScrollView.Node.Position.Y - PositionOf(CurFloorIDX, mDragScrollViewCustom.CurScale)) > NEAR
            && !mDragScrollViewCustom.IsFlying && !Town.IsDirectingBuyStep)
            ScrollToTarget(CurFloorIDX);
    }
}
