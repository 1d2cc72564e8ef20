namespace Game.Lobby;

// Stars that pay for a repair leave the bar one by one, and its count goes down with each.
public sealed partial class UIWindowTopWidget
{
    private const float SHORTEST_VOLLEY = 0.1f;
    private const float LONGEST_VOLLEY = 0.5f;

    [SoundId] private const int FLY_SOUND = 501;

    public ObjectPool mStarPool = null!;

    /// <summary>Where they start, and what sparkles there with each.</summary>
    public Node mStarSprite = null!;
    public Node mStarStartEff = null!;

    /// <summary>Lets the price of a repair fly there. False when none can: then the town goes on by itself.</summary>
    public bool DirectStarMove(int floor, int step)
    {
        LobbyBGManager town = LobbyBGManager.Instance;
        int price = town.mStar - town.mStar_Reserved;
        if (price <= 0 || !mStarSprite.ActiveInTree || UIWindowLobbyBG.mInst?.GetStepObject(floor, step) is not { } repair)
            return false;
        SoundManager.Instance.PlaySound(FLY_SOUND);
        float gap = App.Rng.Float(SHORTEST_VOLLEY, LONGEST_VOLLEY) / price;
        for (int i = 1; i <= price; i++)
        {
            bool isLast = i == price;
            After(gap * i, () => Launch(repair.GetStepCenter(), isLast ? () => UIWindowLobbyBG.mInst?.DirectOpenPlay(floor, step) : null));
        }
        return true;
    }

    private void Launch(Vector2 goal, Action? arrived)
    {
        LobbyBGManager.Instance.ShowPaidStar();
        if (mStarPool.GetObject() is not { } star || star.Get<UIMoveDirect>() is not { } flight)
        {
            arrived?.Invoke();
            return;
        }
        mStarStartEff.Active = false;
        mStarStartEff.Active = true;
        flight.StartDirect(mStarSprite.WorldPosition, goal, () =>
        {
            App.Post(() => mStarPool.ReturnObject(star));
            UIWindowLobbyBG.mInst?.mStars.Land(goal);
            arrived?.Invoke();
        });
    }
}
