/*
 * Swaps a helper's torso drawing for one without arms and swings two separate arm nodes about the
 * shoulders, until the whole torso returns. The arms are grown at the first ThrowUp and only shown
 * and hidden after that.
 */
namespace Game.Story;

/// <summary>Lets a helper throw up his arms. At other times they are part of his drawing.</summary>
public sealed class StoryArms : Component
{
    private const float TIME = 0.8f;
    private const float HIGHEST = 75;

    // From the middle of the drawing to the right shoulder.
    private static readonly Vector2 Shoulder = new(74, -92);
    /// <summary>
    /// Pairs of time and height: up past the full height by 0.2, two wavers, then down to 0.
    /// </summary>
    private static readonly Curve Throw = new((0, 0), (0.2f, 1.1f), (0.35f, 0.85f), (0.5f, 1.05f), (0.65f, 0.9f), (1, 0));

    public StoryFace mFace = null!;

    private Node[] arms = [];
    private Tween? running;

    public void ThrowUp()
    {
        if (mFace.mParts.FirstOrDefault(part => part.Node.Name == "torso") is not { } torso)
            return;
        // Two runs would fight over the same arms, and the older would hide them too early.
        running?.Kill();
        if (arms.Length == 0)
            arms = [Grow(torso.Node, "left", -1), Grow(torso.Node, "right", 1)];
        torso.Image = $"{mFace.mWho}_trunk";
        Show(true);
        running = Change(torso.Node, at =>
        {
            // The sides mirror each other: at 0.2 they stand at -82.5 and 82.5 degrees.
            arms[0].Rotation = -HIGHEST * Throw.At(at);
            arms[1].Rotation = HIGHEST * Throw.At(at);
            if (at < 1)
                return;
            torso.Image = $"{mFace.mWho}_torso";
            Show(false);
        }, TIME);
    }

    private Node Grow(Node torso, string name, int side)
    {
        Vector2 shoulder = Shoulder * new Vector2(side, 1);
        Node joint = new(name, torso) { Position = shoulder };
        // The joint sits on the shoulder and the picture is moved back by as much, so unturned it
        // lies on the torso's origin, yet turns about the shoulder.
        new Node("arm", joint) { Position = -shoulder }.Add<Sprite>().Image = $"{mFace.mWho}_{name}_reach";
        return joint;
    }

    private void Show(bool areShown)
    {
        foreach (Node arm in arms)
            arm.Active = areShown;
    }
}
