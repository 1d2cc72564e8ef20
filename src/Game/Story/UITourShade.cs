namespace Game.Story;

/// <summary>Darkens everything but a spot, and follows that wherever it goes.</summary>
public sealed class UITourShade : Component
{
    private const float RIM = 18;

    /// <summary>A new spot closes in from afar, which draws the eye to it.</summary>
    private const float OPEN_TIME = 0.4f;
    private const float OPEN_FROM = 700;
    private const float CALL_FROM = 160;

    /// <summary>A window has darkened everything else already, and is to be read.</summary>
    private const float DARK = 0.72f;
    private const float DARK_OVER_WINDOW = 0.4f;
    private const string SHADE = "shade";

    /// <summary>Seconds that a button may take to appear.</summary>
    private const float PATIENCE = 3;

    /// <summary>What the words keep from the hand and from the edges of the screen.</summary>
    private const float GAP = 40;
    private const float HAND = 220;

    /// <summary>The edge of the spot.</summary>
    public Widget mRim = null!;

    /// <summary>The dark above, below, left and right of it.</summary>
    public Widget[] mDark = [];

    /// <summary>Points at it.</summary>
    public Node mHand = null!;

    /// <summary>Make room for the spot.</summary>
    public Node[] mWords = [];

    private float[] wordsHome = [];
    private double lastSeen;
    private float distance;

    /// <summary>What is pointed at; null for nothing.</summary>
    [NotAuthored]
    public UITourSpot? Spot
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Show(default);
            lastSeen = App.Now(Clock.Ui);
        }
    }

    /// <summary>What will be pointed at once the words are said. They stand beside it from the start, so that nobody's eyes must follow them.</summary>
    [NotAuthored]
    public UITourSpot? Coming { get; set; }

    /// <summary>The bright part.</summary>
    public Rect Hole { get; private set; }

    private bool IsOverWindow => Tour is { } tour && UIManager.Instance.FindFromTop(window =>
        window.Node != tour.Node && !window.mIsClose && window.Node.Find(SHADE) is { ActiveInTree: true }) != null;

    private TutorialStepBase? Tour => Node.Get<TutorialStepBase>(Search.Above);

    public void OnTouch() => Tour?.OnTouch();

    /// <summary>Points once more, so that it can't be missed.</summary>
    public void CallAttention() => CloseIn(CALL_FROM);

    protected override void OnCreated()
    {
        wordsHome = [.. mWords.Select(words => words.Position.Y)];
        Own(App.Screen.Resized.Add(() => Show(Hole)), forLife: true);
    }

    protected override void OnShown() => Show(default);

    protected override void OnLateFrame()
    {
        if (Spot.Live is not { } spot)
        {
            if (Coming.Live?.Target is { } next)
                MakeRoom(PlaceOf(next));
            return;
        }
        bool isCovered = Hole.IsEmpty && spot.IsCovered();
        if (isCovered || spot.Target is not { } target)
        {
            Show(default);
            WaitForIt(isCovered);
            return;
        }
        lastSeen = App.Now(Clock.Ui);
        if (Hole.IsEmpty)
            CloseIn(OPEN_FROM);
        Rect button = PlaceOf(target);
        Rect hole = Rect.Around(button.Center, button.Size + new Vector2(2 * (RIM + distance)));
        if (hole == Hole)
            return;
        Show(hole);
        MakeRoom(button);
    }

    /// <summary>Nobody could go on without it. What is only covered can be pointed at another time.</summary>
    private void WaitForIt(bool isCovered)
    {
        if (App.Now(Clock.Ui) - lastSeen < PATIENCE)
            return;
        if (isCovered)
            TutorialManager.Instance.StepAside();
        else
            Tour?.Close();
    }

    private void CloseIn(float from) => Change(Node, share => distance = from * (1 - share), OPEN_TIME).Ease(Ease.OutExpo);

    private void Show(Rect hole)
    {
        Hole = hole;
        bool isOpen = !hole.IsEmpty;
        mRim.Node.Active = isOpen;
        mHand.Active = isOpen && Spot is { mHasHand: true };
        Rect all = InShade(App.Screen.Whole);
        Rect dark = Rect.Around(all.Center, all.Size + new Vector2(2 * GAP));
        if (!isOpen)
            hole = new Rect(dark.X, dark.Y, dark.Width, 0);
        Place(mDark[0], Rect.Between(new Vector2(dark.Left, hole.Top), dark.Max));
        Place(mDark[1], Rect.Between(dark.Min, new Vector2(dark.Right, hole.Bottom)));
        Place(mDark[2], Rect.Between(new Vector2(dark.Left, hole.Bottom), new Vector2(hole.Left, hole.Top)));
        Place(mDark[3], Rect.Between(new Vector2(hole.Right, hole.Bottom), new Vector2(dark.Right, hole.Top)));
        Place(mRim, hole);
        float darkness = IsOverWindow ? DARK_OVER_WINDOW : DARK;
        foreach (Widget part in mDark.Append(mRim))
            part.Alpha = darkness;
    }

    /// <summary>The hand comes from where there is room for it, and the words stay beside both.</summary>
    private void MakeRoom(Rect button)
    {
        Rect screen = InShade(App.Screen.Bounds);
        Vector2 tip = button.Center + new Vector2(button.Width, -button.Height) * 0.2f;
        bool isLeft = tip.X + HAND > screen.Right, isAbove = tip.Y - HAND < screen.Bottom;
        (mHand.Position, mHand.Scale) = (tip, new Vector2(isLeft ? -1 : 1, isAbove ? -1 : 1));
        float top = Math.Max(button.Top + RIM, isAbove ? tip.Y + HAND : button.Top);
        float bottom = Math.Min(button.Bottom - RIM, isAbove ? button.Bottom : tip.Y - HAND);
        for (int i = 0; i < mWords.Length; i++)
        {
            Node words = mWords[i];
            words.Position = words.Position with { Y = wordsHome[i] };
            Rect room = words.WidgetBounds(Node);
            // Only what would lie on them moves them: the tower may still come to rest while they are read.
            if (room.Bottom > top || room.Top < bottom)
                continue;
            bool fitsAbove = top + GAP + room.Height < screen.Top - GAP;
            float way = fitsAbove ? top + GAP - room.Bottom : bottom - GAP - room.Top;
            words.Position += new Vector2(0, way);
        }
    }

    private Rect PlaceOf(Node target) => target.Get<Widget>()?.Bounds(Node) ?? target.WidgetBounds(Node);

    private Rect InShade(Rect screen) => screen.Through(App.Root.MatrixTo(Node));

    private static void Place(Widget widget, Rect where) => (widget.Node.Position, widget.Size) = (where.Center, where.Size);
}
