using System.Numerics;

namespace Engine.Particles;

/// <summary>
/// Throws out particles whenever it is shown. Where each one is follows from its number and its age alone:
/// there is nothing to move on, so an emitter that nobody looks at costs nothing.
/// </summary>
public sealed class Emitter : Renderer
{
    private const float FULL_TURN = 360;

    private readonly List<SpriteInfo> pictures = [];
    private Footprints? footprints;
    private double start;
    private double end;
    private uint seed;

    /// <summary>
    /// The sprite. A star stands for the numbers from 1: of the moment of life if there are <see cref="Frames"/>,
    /// else drawn from the <see cref="Kinds"/>.
    /// </summary>
    [SpriteName]
    public string Image
    {
        get;
        set
        {
            field = value;
            pictures.Clear();
            Expect(value.Replace('*', '1'));
        }
    } = "";

    public int Frames;
    public int Kinds;

    /// <summary>Particles thrown at the start.</summary>
    public int Burst;

    /// <summary>Particles thrown each second after that.</summary>
    public float Rate;

    /// <summary>Seconds before the first particle.</summary>
    public float Delay;

    /// <summary>Seconds for which particles come at the <see cref="Rate"/>; 0 is for as long as it is shown.</summary>
    public float Duration;

    /// <summary>Seconds that a particle lives.</summary>
    public Between Life = 1;

    /// <summary>Units a second.</summary>
    public Between Speed;

    /// <summary>Degrees; 0 is to the right, 90 up.</summary>
    public float Direction = 90;

    /// <summary>How many degrees particles fan out around the direction.</summary>
    public float Spread = FULL_TURN;

    /// <summary>Units a second, gained each second.</summary>
    public Vector2 Gravity;

    /// <summary>How strongly the air holds particles back: after a second 1/e is left of the speed at 1.</summary>
    public float Drag;

    /// <summary>The rectangle in which particles start.</summary>
    public Vector2 Area;

    /// <summary>How far from the middle, in its own direction, a particle starts.</summary>
    public Between Radius;

    /// <summary>The width in units; 0 is the sprite's own.</summary>
    public Between Size;

    /// <summary>Degrees at the start, and those turned each second.</summary>
    public Between Angle;
    public Between Spin;

    /// <summary>Turns particles into the direction in which they were thrown.</summary>
    public bool Aligned;

    /// <summary>Over the share of life that has passed.</summary>
    public Curve SizeOverLife = new((0, 1), (1, 1));
    public Curve AlphaOverLife = new((0, 1), (1, 1));

    /// <summary>Each particle gets one of them.</summary>
    public Color[] Colors = [];

    /// <summary>Particles stay where they were thrown when the node moves on.</summary>
    public bool Leaves;

    private double Now => App.Now(Node.NearestClock);

    private float RateEnds => Rate <= 0 ? 0 : Duration > 0 ? Duration : float.PositiveInfinity;

    /// <summary>Whether a particle is still to be seen or to come.</summary>
    public bool IsAlive => Now < Math.Min(end, start + Delay + RateEnds) + Life.To;

    protected internal override bool Idle => App.IsHeadless || !IsAlive;

    /// <summary>Throws no more; those in the air live on.</summary>
    public void Stop() => end = Math.Min(end, Now);

    public void Restart()
    {
        start = Now;
        end = double.PositiveInfinity;
        // No two bursts look alike, and the game's own draws are left alone.
        seed = Mix(seed + (uint)Node.Id);
        footprints = Leaves ? new Footprints(Life.To) : null;
        Redraw();
    }

    protected override void OnShown() => Restart();

    protected override void OnFrame()
    {
        if (!IsAlive && Cache.Shape.Quads == 0)
            return;
        footprints?.Add(Now, Node.WorldPosition);
        Redraw();
    }

    protected internal override void Draw(Mesh mesh)
    {
        if (!IsAlive || !FindPictures())
            return;
        double now = Now;
        for (int i = 0; i < Burst; i++)
            DrawParticle(mesh, i, start + Delay, now);
        if (Rate <= 0)
            return;

        double first = start + Delay;
        int from = Math.Max(0, (int)((now - first - Life.To) * Rate));
        double last = Math.Min(now, Math.Min(end, first + RateEnds)) - first;
        for (int i = from; i <= last * Rate; i++)
            DrawParticle(mesh, Burst + i, first + i / Rate, now);
    }

    private void DrawParticle(Mesh mesh, int number, double born, double now)
    {
        var draw = new Draws(Mix(seed + (uint)number));
        float life = Life.At(draw.Next());
        float age = (float)(now - born);
        if (age < 0 || age >= life || born > end)
            return;

        float share = age / life;
        SpriteInfo picture = Frames > 0
            ? pictures[Math.Min((int)(share * Frames), Frames - 1)]
            : pictures[(int)(draw.Next() * 0.999f * pictures.Count)];
        float angle = Direction + (draw.Next() - 0.5f) * Spread;
        (float sin, float cos) = MathF.SinCos(angle * (MathF.PI / 180));
        Vector2 along = new(cos, sin);
        Vector2 place = along * Radius.At(draw.Next())
            + Area * new Vector2(draw.Next() - 0.5f, draw.Next() - 0.5f)
            + Flown(along * Speed.At(draw.Next()), age);
        if (footprints != null)
            place += Node.ToLocal(footprints.At(born));

        float turned = Angle.At(draw.Next()) + Spin.At(draw.Next()) * age + (Aligned ? angle : 0);
        float width = Size.At(draw.Next());
        float scale = (width > 0 ? width / picture.Size.X : 1) * SizeOverLife.At(share);
        Color color = Colors.Length > 0 ? Colors[(int)(draw.Next() * 0.999f * Colors.Length)] : Color.White;
        AddQuad(mesh, picture, place, turned, scale, color with { A = color.A * AlphaOverLife.At(share) });
    }

    /// <summary>The way that a particle has made against the air and under its weight.</summary>
    private Vector2 Flown(Vector2 speed, float age)
    {
        if (Drag <= 0)
            return speed * age + Gravity * (age * age / 2);
        float held = (1 - MathF.Exp(-Drag * age)) / Drag;
        return speed * held + Gravity * ((age - held) / Drag);
    }

    private void AddQuad(Mesh mesh, SpriteInfo picture, Vector2 place, float degrees, float scale, Color color)
    {
        if (SpriteShapes.Page(App, picture, Grey) is not { } page)
            return;
        (float sin, float cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        Vector2 right = new Vector2(cos, sin) * picture.Size.X * scale;
        Vector2 up = new Vector2(-sin, cos) * picture.Size.Y * scale;
        Vector2 corner = place - right * picture.Pivot.X - up * picture.Pivot.Y;
        Rect uv = SpriteShapes.Uv(page, picture.Rect);
        Span<Vertex> quad = mesh.Quad(page);
        quad[0] = new Vertex(corner + up, color, new Vector2(uv.X, uv.Y));
        quad[1] = new Vertex(corner + up + right, color, new Vector2(uv.X + uv.Width, uv.Y));
        quad[2] = new Vertex(corner + right, color, new Vector2(uv.X + uv.Width, uv.Y + uv.Height));
        quad[3] = new Vertex(corner, color, new Vector2(uv.X, uv.Y + uv.Height));
    }

    private bool FindPictures()
    {
        if (pictures.Count > 0)
            return true;
        int count = Math.Max(1, Math.Max(Frames, Kinds));
        for (int i = 1; i <= count; i++)
        {
            if (App.Assets.Sprite(Image.Replace("*", i.ToString())) is { } picture)
                pictures.Add(picture);
        }
        if (pictures.Count < count)
            pictures.Clear();
        return pictures.Count > 0;
    }

    private static uint Mix(uint x)
    {
        x = (x ^ (x >> 16)) * 0x7FEB352D;
        x = (x ^ (x >> 15)) * 0x846CA68B;
        return x ^ (x >> 16);
    }

    /// <summary>The draws of one particle, always the same for its number.</summary>
    private struct Draws(uint state)
    {
        public float Next()
        {
            state = Mix(state + 0x9E3779B9);
            return state / (float)uint.MaxValue;
        }
    }
}
