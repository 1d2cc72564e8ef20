namespace Game.Town.Tower;

/// <summary>Stars that fly to a repair, as many as it costs.</summary>
public sealed class UILobbyStars : Component
{
    private const float EACH_TIME = 0.55f;
    private const float GAP = 0.12f;
    private const int MOST = 6;
    private const float BOW = 260;
    private const float BURST_TIME = 1;

    [SoundId] private const int FLY_SOUND = 501;
    [SoundId] private const int LAND_SOUND = 502;

    public Template mStar = null!;

    /// <summary>What they scatter where they land.</summary>
    public Template mBurst = null!;

    /// <summary>Where they come from, around the middle of the view.</summary>
    public Vector2 mFrom;

    /// <param name="goal">In the tower.</param>
    /// <param name="arrived">Called once, with the last star or when there is none to fly.</param>
    public void Fly(int count, Vector2 goal, Action arrived)
    {
        count = Math.Clamp(count, 0, MOST);
        if (count == 0)
        {
            arrived();
            return;
        }
        SoundManager.Instance.PlaySound(FLY_SOUND);
        for (int i = 0; i < count; i++)
        {
            bool isLast = i == count - 1;
            After(i * GAP, () => FlyOne(goal, isLast ? arrived : null));
        }
    }

    /// <summary>One of them has come to a place in the world, from here or from the bar.</summary>
    public void Land(Vector2 goal)
    {
        SoundManager.Instance.PlaySound(LAND_SOUND);
        Node burst = mBurst.Create(Node);
        burst.Position = Node.ToLocal(goal);
        After(BURST_TIME, () => burst.Destroy());
    }

    private void FlyOne(Vector2 goal, Action? arrived)
    {
        Node star = mStar.Create(Node);
        Vector2 from = Node.ToLocal(App.Root.ToWorld(mFrom));
        star.Position = from;
        Vector2 bow = Vector2.Lerp(from, goal, 0.5f) + new Vector2(-BOW, 0);
        Change(star, at => star.Position = Vector2.Lerp(Vector2.Lerp(from, bow, at), Vector2.Lerp(bow, goal, at), at), EACH_TIME)
            .Ease(Ease.InQuad).Ended(() =>
            {
                star.Destroy();
                Land(Node.ToWorld(goal));
                arrived?.Invoke();
            });
    }
}
