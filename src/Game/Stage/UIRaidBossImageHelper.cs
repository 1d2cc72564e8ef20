using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Stage;

/// <summary>Shows a boss in a window as he stands on the board, alive. Each is made once and then kept.</summary>
public sealed class UIRaidBossImageHelper : Component
{
    // How the templates of bosses name their body, its picture, and what it can do.
    private const string BODY = "look";
    private const string PICTURE = "body/picture";
    private const string CALM = "breathe";
    private const string ANGRY = "Attack";
    private const float SHOUT_TIME = 0.9f;

    /// <summary>How high and how wide he may be.</summary>
    public float mSize = 500;

    private readonly Dictionary<int, Node?> mImgTable = [];
    private Node? shown;

    /// <summary>Who is shown; 0 for nobody.</summary>
    public int mBossId { get; private set; }

    /// <param name="bossId">His block; an unknown one shows nobody.</param>
    public void SetInfo(int bossId)
    {
        if (bossId == mBossId)
            return;
        mBossId = bossId;
        shown.SetActiveSelf(false);
        if (!mImgTable.TryGetValue(bossId, out shown))
            mImgTable[bossId] = shown = CreateBoss(bossId);
        shown.SetActiveSelf(true);
        Breathe();
    }

    /// <summary>He makes himself heard once.</summary>
    public void Shout()
    {
        shown?.Get<Animator>()?.Play(ANGRY);
        After(SHOUT_TIME, Breathe, nameof(Breathe), Node.NearestClock);
    }

    protected override void OnShown() => Breathe();

    private void Breathe()
    {
        shown?.Find(PICTURE)?.Get<StepSprite>()?.Step = 1;
        shown?.Get<Animator>()?.Play(CALM);
    }

    /// <summary>Takes the body out of the piece, which must not act here.</summary>
    private Node? CreateBoss(int bossId)
    {
        if (GameTableManager.Instance.GetBlockData(bossId) is not { } row
            || TilePools.LoadTemplate(row.resource)?.Create(Node, active: false) is not { } piece)
            return null;
        Node? body = piece.Find(BODY);
        body?.SetParent(Node);
        piece.Destroy();
        if (body?.Find(PICTURE) is { } picture && picture.Get<SpriteRenderer>() is { Size: { X: > 0 } size })
            body.Scale = new Vector2(mSize / (Math.Max(size.X, size.Y) * picture.Scale.X));
        return body;
    }
}
