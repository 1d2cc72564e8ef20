namespace Game.Events.Season;

/// <summary>Hangs a picture on its left edge. The further it swings open, the more slanting it is seen.</summary>
public sealed class UIHinges : Component
{
    /// <summary>How much higher the far edge is seen, as a share of the width.</summary>
    private const float SLANT = 0.11f;

    /// <summary>Holds the picture, whose middle lies at the hinges. The node itself is only there to slant it.</summary>
    public Node mLeaf = null!;
    public Widget mPicture = null!;

    /// <summary>Degrees from the wall.</summary>
    public float Angle
    {
        get;
        set
        {
            field = value;
            Write();
        }
    }

    protected override void OnCreated() => Write();

    private void Write()
    {
        if (mLeaf == null)
            return;
        (float far, float wide) = MathF.SinCos(Angle * (MathF.PI / 180));
        float side = wide < 0 ? -1 : 1;
        mPicture.Node.Position = new Vector2(side * mPicture.Size.X / 2, 0);
        Slant(MathF.Abs(wide), side * SLANT * far);
    }

    /// <summary>Makes the picture so wide and lets it rise to the right, by two turns with a stretch between them.</summary>
    private void Slant(float wide, float rise)
    {
        float sum = (wide + 1) / 2, difference = (wide - 1) / 2, half = rise / 2;
        float large = MathF.Sqrt(sum * sum + half * half), small = MathF.Sqrt(difference * difference + half * half);
        float first = MathF.Atan2(half, difference), second = MathF.Atan2(half, sum);
        Node.Scale = new Vector2(large + small, large - small);
        Node.Rotation = (second + first) / 2 * (180 / MathF.PI);
        mLeaf.Rotation = (second - first) / 2 * (180 / MathF.PI);
    }
}
