namespace Game.Town.Tower;

// A new floor is built before one's eyes: the roof lifts, the walls drop in, and dust flies until the first price is there.
// It belongs to the player before that, so wherever the show ends, everything stands where it should.
public sealed partial class UIWindowLobbyBG
{
    /// <summary>How far the roof makes way.</summary>
    private const float LIFT = 320;
    private const float LIFT_TIME = 0.35f;
    private const float DROP_TIME = 0.55f;

    /// <summary>The roof follows the walls a little later.</summary>
    private const float LAG = 0.16f;

    private static readonly Ease Landing = Ease.Along(new Curve((0, 0), (0.2f, 0.16f), (0.5f, 1), (0.66f, 0.93f), (0.8f, 1), (0.9f, 0.98f), (1, 1)));

    private bool isBuilding;

    private Vector2 RoofPlace => new(0, Levels * FLOOR_HEIGHT + ROOF_MIDDLE);

    /// <summary>Offers another floor, or nothing while the player only wants to look. The roof makes way.</summary>
    public void OfferFloor(bool isOffered)
    {
        Vector2 from = mRoof.Position;
        bool isFar = IsScaleLow;
        isBare = !isOffered;
        FitTower();
        if (mRoof.Position == from || !Node.ActiveInTree)
            return;
        Change(mRoof, at => mRoof.Position = Vector2.Lerp(from, RoofPlace, at), LIFT_TIME).Ease(Ease.OutExpo);
        if (isFar)
            ZoomMinScale();
    }

    private IEnumerator<Wait> ShowNewFloor(UIScrollItemLobbyTheme floor)
    {
        Node walls = floor.Node;
        Vector2 place = walls.Position;
        Vector2 lift = new(0, LIFT);
        List<Tween> moves = [];
        isSkipped = false;
        isBuilding = true;
        try
        {
            ShowSkip();
            HideSpeech();
            UpdateCurUI();
            walls.Scale = Vector2.Zero;
            moves.Add(Change(mRoof, at => mRoof.Position = RoofPlace + lift * at, LIFT_TIME).Ease(Ease.OutExpo));
            yield return Pause(LIFT_TIME);
            if (isSkipped)
                yield break;

            SoundManager.Instance.PlaySound(DUST_SOUND);
            walls.Scale = Vector2.One;
            moves.Add(Change(walls, at => walls.Position = place + lift * (1 - at), DROP_TIME).Ease(Landing));
            mDirectCloud.Show(place, () => SoundManager.Instance.PlaySound(BOUGHT_SOUND), isShort: true);
            yield return Pause(LAG);
            if (!isSkipped)
                moves.Add(Change(mRoof, at => mRoof.Position = RoofPlace + lift * (1 - at), DROP_TIME).Ease(Landing));
            yield return Wait.Until(() => mDirectCloud.IsOver || isSkipped);
        }
        finally
        {
            foreach (Tween move in moves)
                move.Kill();
            (walls.Position, walls.Scale, mRoof.Position) = (place, Vector2.One, RoofPlace);
            purchase = null;
            isBuilding = false;
            CallOff(PAUSE);
            mSkip.Active = false;
            // At the end of its work it fades by itself.
            if (isSkipped || !mDirectCloud.IsOver)
                mDirectCloud.Node.Active = false;
            UpdateCurUI();
        }
    }
}
