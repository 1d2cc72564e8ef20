namespace Game.Town.Tower;

// A repair that was paid: stars fly, a cloud hides the hammering, and something new stands there. However this ends, the
// purchase is settled once, since the routine settles it when it ends.
public sealed partial class UIWindowLobbyBG
{
    private const float CLOSE_SCALE = 1.2f;
    private const float COME_NEAR_TIME = 0.35f;
    private const float SPARKLE_TIME = 0.25f;
    private const float ZOOM_TIME = 0.5f;
    private const float ZOOM_BACK_TIME = 0.2f;
    private const float APPEAR_TIME = 1;
    private const float LONGEST_FLIGHT = 4;
    private const string PAUSE = "pause";

    [SoundId] private const int DUST_SOUND = 500;
    [SoundId] private const int BOUGHT_SOUND = 507;
    [SoundId] private const int FLOOR_SOUND = 508;

    /// <summary>Covers the repair.</summary>
    public UILobbyCloud mDirectCloud = null!;
    public UILobbyStars mStars = null!;

    /// <summary>Lies over everything while a repair is shown: a tap there goes on at once.</summary>
    public Node mSkip = null!;

    private Routine? purchase;
    private bool isSkipped;
    private bool isPauseOver;
    private bool areStarsThere;

    /// <summary>Shows a repair of a floor that was just paid.</summary>
    public void DirectBuyStep(int f, int step)
    {
        EndPurchase();
        if (Node.ActiveInTree)
            purchase = Run(ShowPurchase(f, step));
        else
            Town.OnFinishedDirectBuyStep();
    }

    /// <summary>The stars have reached the repair.</summary>
    public void DirectOpenPlay(int f, int step) => areStarsThere |= f == Town.mFloorIDX_Reserved && step == Town.mClearedStep;

    /// <summary>The cloud has hidden the repair for long enough.</summary>
    public void OnDirectBuyStep()
    {
        if (!Town.IsDirectingBuyStep || GetThemeFromActiveByIDX(Town.mFloorIDX_Reserved) is not { } floor)
            return;
        SoundManager.Instance.PlaySound(BOUGHT_SOUND);
        floor.ShowStep(Town.mClearedStep, APPEAR_TIME);
        float place = floor.GetStepObj(Town.mClearedStep)?.TrBuy.X ?? 0;
        if (floor.People.MinBy(person => Math.Abs(person.Node.Position.X - place)) is not { } neighbour)
            return;
        neighbour.Rejoice();
        neighbour.Comment();
    }

    public void OnClickSkip()
    {
        isSkipped = areStarsThere = true;
        mDirectCloud.Hurry();
    }

    private void EndPurchase()
    {
        Routine? running = purchase;
        purchase = null;
        running?.Stop();
    }

    private IEnumerator<Wait> ShowPurchase(int f, int step)
    {
        isSkipped = areStarsThere = false;
        // While building goes on by itself, it can be stopped.
        using IDisposable? hold = Town.AutoBuyCnt > 0 ? null : App.Input.Lock(nameof(ShowPurchase), this);
        bool isHurrying = Town.IsHurrying;
        try
        {
            if (GetThemeFromActiveByIDX(f) is not { } floor || floor.GetStepObj(step) is not { } repair)
                yield break;
            ShowSkip();
            HideSpeech();
            OnFocusTheme(f);
            floor.PrepareStep(step);
            Vector2 place = MiddleOfRepair(f, repair);
            // Nearer, but never off to one side: half a tower isn't a place to live in.
            Vector2 view = place with { X = 0 };
            if (isHurrying)
            {
                Town.SetStar(Town.mStar_Reserved, isReserve: false);
            }
            else
            {
                mDragScrollViewCustom.ZoomScaleAni(mDragScrollViewCustom.BaseScale, COME_NEAR_TIME, view);
                yield return Pause(COME_NEAR_TIME);
                Town.CheckAutoBuyStart();
                if (Town.AutoBuyCnt > 0)
                    hold?.Dispose();
                ShowSkip();
                if (!UIUtils.TopWidgetUIDirectMoveStart(f, step))
                    mStars.Fly(Town.mStar - Town.mStar_Reserved, place, () => DirectOpenPlay(f, step));
                After(LONGEST_FLIGHT, () => DirectOpenPlay(f, step), PAUSE);
                yield return Wait.Until(() => areStarsThere);
                yield return Pause(SPARKLE_TIME);
            }
            SoundManager.Instance.PlaySound(DUST_SOUND);
            UpdateCurUI();
            mDirectCloud.Show(place, OnDirectBuyStep, isHurrying);
            if (isSkipped)
                mDirectCloud.Hurry();
            float scale = mDragScrollViewCustom.BaseScale * (isHurrying ? 1 : CLOSE_SCALE);
            mDragScrollViewCustom.ZoomScaleAni(scale, isSkipped ? 0 : ZOOM_TIME, view);
            yield return Wait.Until(() => mDirectCloud.IsOver);
            yield return Pause(APPEAR_TIME);
            mDragScrollViewCustom.ZoomScaleAni(mDragScrollViewCustom.BaseScale, isSkipped ? 0 : ZOOM_BACK_TIME, view);
            yield return Pause(ZOOM_BACK_TIME);
        }
        finally
        {
            purchase = null;
            CallOff(PAUSE);
            mSkip.Active = false;
            mDirectCloud.Node.Active = false;
            Town.OnFinishedDirectBuyStep();
        }
        if (Town.IsAbleBuyStep && purchase == null)
            ScrollToCurStep();
    }

    /// <summary>A touch anywhere goes on, but for the button that stops the building.</summary>
    private void ShowSkip()
    {
        mSkip.Get<Panel>()!.Layer = Town.AutoBuyCnt > 0 ? Layer.Middle : Layer.Top;
        mSkip.Active = true;
    }

    private Vector2 MiddleOfRepair(int f, UILobbyBGObject repair) => repair.TrBuy + new Vector2(0, MiddleOf(f));

    /// <summary>Time to look at something, unless the player wants to go on.</summary>
    private Wait Pause(float seconds)
    {
        isPauseOver = isSkipped;
        if (!isPauseOver)
            After(seconds, () => isPauseOver = true, PAUSE);
        return Wait.Until(() => isPauseOver || isSkipped);
    }
}
