namespace Game.Town.Tower;

/// <summary>Hides a repair while it is made. Tools look out of it, each once, in another order every time.</summary>
public sealed class UILobbyCloud : Component
{
    private const float APPEAR_TIME = 0.2f;
    private const float FADE_TIME = 0.3f;

    /// <summary>A hurried builder still needs a moment.</summary>
    private const float SHORTEST = 0.3f;

    /// <summary>How long it covers a repair, and how long one of a run.</summary>
    public float mDuration = 4.5f;
    public float mDuration_auto = 1.25f;
    public Widget mPicture = null!;

    /// <summary>What pops up.</summary>
    public Node[] mActions = [];

    /// <summary>With each of them.</summary>
    [SoundId] public int[] mSounds = [];

    private readonly List<int> mActionIDXs = [];
    private bool isHurried;
    private bool isNext;
    private const string NEXT = "next";

    /// <summary>Whether it has let go of the repair.</summary>
    public bool IsOver { get; private set; }

    /// <param name="place">In the tower.</param>
    public void Show(Vector2 place, Action reveal, bool isShort)
    {
        Node.Active = false;
        Node.Position = place;
        Node.Active = true;
        (IsOver, isHurried) = (false, false);
        Run(Work(isShort ? mDuration_auto : mDuration, reveal));
    }

    /// <summary>Goes on to the end.</summary>
    public void Hurry() => isHurried = true;

    private IEnumerator<Wait> Work(float seconds, Action reveal)
    {
        Init();
        mPicture.Alpha = 1;
        Node.Scale = new Vector2(0.3f);
        Resize(Node, Vector2.One, APPEAR_TIME).Ease(Ease.OutExpo);
        float each = (seconds - FADE_TIME) / Math.Max(1, mActions.Length);
        foreach (int action in mActionIDXs)
        {
            if (isHurried)
                break;
            mActions[action].Active = true;
            if (action < mSounds.Length)
                SoundManager.Instance.PlaySound(mSounds[action]);
            isNext = false;
            After(each, () => isNext = true, NEXT);
            yield return Wait.Until(() => isNext || isHurried);
            mActions[action].Active = false;
        }
        if (isHurried)
            yield return Wait.Seconds(SHORTEST);
        reveal();
        Tween fade = Change(Node, at => mPicture.Alpha = 1 - at, FADE_TIME);
        Resize(Node, new Vector2(1.25f), FADE_TIME);
        IsOver = true;
        yield return Wait.For(fade);
        Node.Active = false;
    }

    private void Init()
    {
        mActionIDXs.Clear();
        mActionIDXs.AddRange(Enumerable.Range(0, mActions.Length));
        App.Rng.Shuffle(mActionIDXs);
        foreach (Node action in mActions)
            action.Active = false;
    }
}
