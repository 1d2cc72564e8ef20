namespace Game.Town.Tower;

/// <summary>The parts of a floor that is being repaired: a dusty room, rubble, and what has taken its place.</summary>
public sealed class UIFloorRepairs : Component
{
    private const float DUST_TIME = 1.2f;

    /// <summary>Lie on the dusty ones once the first repair is done.</summary>
    public Sprite[] mClean = [];
    public Node mDamage = null!;

    private UILobbyBGObject[] steps = [];

    public UILobbyBGObject? Find(int step) => Array.Find(steps, repair => repair.mStep == step);

    public void Show(int done)
    {
        foreach (UILobbyBGObject repair in steps)
            repair.SetOnOff(repair.mStep <= done);
        foreach (Sprite clean in mClean)
            clean.Alpha = done > 0 ? 1 : 0;
        mDamage.Active = done == 0;
    }

    /// <summary>Shows a repair. With the first one the dust goes.</summary>
    public void Reveal(int step, float seconds)
    {
        Find(step)?.DirectBuyStep(seconds);
        if (step != 1)
            return;
        Change(Node, at =>
        {
            foreach (Sprite clean in mClean)
                clean.Alpha = at;
        }, DUST_TIME).Ended(() => mDamage.Active = false);
    }

    protected override void OnCreated() => steps = [.. Node.GetAll<UILobbyBGObject>(Search.BelowWithHidden)];
}
