namespace Game.Events.Roulette;

/// <summary>Ten fields that turn below a pointer. What lies on them stays upright.</summary>
public sealed class UIWheel : Component
{
    private const float FIELD = 36;

    /// <summary>Four whole turns clockwise. A field that stands further along the clock needs less than that.</summary>
    private const float TURNS = -4 * 360;

    /// <summary>Share of the time after which the wheel rests at the last peg, for as long as one holds one's breath.</summary>
    private const float BREATH = 0.85f;
    private const float END_OF_BREATH = 0.93f;

    /// <summary>Share of the time after which a touch ends the turning.</summary>
    private const float ENOUGH = 0.3f;

    /// <summary>Degrees before and after the pointer in which a peg bends it.</summary>
    private const float TOUCH = 9;
    private const float SLIP = 2;
    private const float BEND = 26;

    public Motion mTweenRotation = null!;

    /// <summary>Clockwise, the first at the top.</summary>
    public Node[] mPlaces = [];
    public Node mPointer = null!;

    /// <summary>What moves when the wheel is set going.</summary>
    public Motion? mSetGoing;

    private float shown = float.NaN;

    public bool IsTurning => mTweenRotation.Playing;

    protected override bool Idle => shown == mTweenRotation.Node.Rotation;

    /// <summary>Turns until a field stands below the pointer, or until the player has seen enough and touches the screen.</summary>
    /// <param name="place">From 0.</param>
    public void Turn(int place)
    {
        float from = (mTweenRotation.Node.Rotation % 360 + 360) % 360;
        float to = TURNS + place * FIELD;
        mTweenRotation.From = new Vector2(from, 0);
        mTweenRotation.To = new Vector2(to, 0);
        mTweenRotation.Ease = NearlyOneTooEarly(from - to);
        mTweenRotation.Restart();
        mSetGoing?.Restart();
    }

    protected override void OnHidden() => mTweenRotation.Finish(calls: false);

    protected override void OnFrame()
    {
        if (App.Input.Pressed && IsTurning && mTweenRotation.Progress > ENOUGH)
            mTweenRotation.Finish();
    }

    protected override void OnLateFrame()
    {
        shown = mTweenRotation.Node.Rotation;
        foreach (Node place in mPlaces)
            place.Rotation = -shown;
        mPointer.Rotation = Bend(shown);
    }

    /// <summary>Slows down until the last peg leans on the pointer, rests there, and slips past after all.</summary>
    private static Ease NearlyOneTooEarly(float way)
    {
        const int STEPS = 12;
        float atPeg = 1 - (FIELD / 2 + SLIP / 2) / way;
        var slowing = Enumerable.Range(0, STEPS + 1)
            .Select(step => (BREATH * step / STEPS, atPeg * MathF.Sin(MathF.PI / 2 * step / STEPS)));
        return Ease.Along(new Curve([.. slowing, (END_OF_BREATH, atPeg + SLIP / way), (1, 1)]));
    }

    /// <summary>A peg stands at each edge between two fields, and pushes the pointer to the right until it slips past.</summary>
    private static float Bend(float rotation)
    {
        // How far the next peg has come past the pointer, from half a field before to half a field behind it.
        float past = (FIELD / 2 - rotation % FIELD + FIELD) % FIELD;
        if (past > FIELD / 2)
            past -= FIELD;
        return past is > -TOUCH and < SLIP ? BEND * (past + TOUCH) / (TOUCH + SLIP) : 0;
    }
}
