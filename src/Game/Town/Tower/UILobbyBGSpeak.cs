namespace Game.Town.Tower;

/// <summary>The bubble of somebody who speaks. It grows with what he says, and closes by itself.</summary>
public sealed class UILobbyBGSpeak : Component
{
    private const float APPEAR_TIME = 0.2f;
    private const string FINISH = "finish";
    private const float EDGE = 16;
    private const float TAIL_ROOM = 70;
    private const float ABOVE_MOUTH = 30;
    private static readonly Vector2 Sign = new(180, 130);
    private static readonly Vector2 Rim = new(76, 64);
    private static readonly Vector2 Smallest = new(180, 110);
    private static readonly Ease Spring = Ease.Parse("0:0 0.6:1.1 1:1");

    public Label lblSpeak = null!;
    public Sprite mBubble = null!;

    /// <summary>Grows out of the speaker's mouth.</summary>
    public Node mTween = null!;
    public float mDuration = 3;

    private UILobbyBGPerson? mParent;

    public bool IsOf(UILobbyBGPerson person) => Node.Active && mParent == person;

    public void SetSpeak([TextId] int stringkey, UILobbyBGPerson parent)
    {
        mParent = parent;
        Node.Active = true;
        lblSpeak.Text = GameTableManager.GetText(stringkey);
        mBubble.Size = Vector2.Max(lblSpeak.Size + Rim, Smallest);
        Place(Fit(0));
        mTween.Scale = Vector2.Zero;
        Resize(mTween, Vector2.One, APPEAR_TIME).Ease(Spring);
        After(mDuration, Finish, FINISH);
    }

    /// <summary>Moves the bubble off a sign that it would hide, as far as it still belongs to its speaker.</summary>
    public void MakeRoom(Node sign)
    {
        if (!Node.Active || !sign.Active)
            return;
        Vector2 at = Node.ToLocal(sign.WorldPosition);
        float aside = Fit(0), apart = (mBubble.Size.X + Sign.X) / 2;
        bool isBeside = at.Y > ABOVE_MOUTH + mBubble.Size.Y || at.Y + Sign.Y < ABOVE_MOUTH || Math.Abs(at.X - aside) >= apart;
        Place(isBeside ? aside : Fit(at.X > 0 ? at.X - apart : at.X + apart));
    }

    public void Finish()
    {
        CallOff(FINISH);
        Resize(mTween, Vector2.Zero, APPEAR_TIME).Ended(() => Node.Active = false);
    }

    protected override void OnHidden() => CallOff(FINISH);

    private void Place(float aside)
    {
        mBubble.Node.Position = new Vector2(aside, mBubble.Size.Y / 2 + ABOVE_MOUTH);
        lblSpeak.Node.Position = mBubble.Node.Position + new Vector2(0, 4);
    }

    /// <summary>How far the bubble can move to the side so that somebody at the edge can still be read.</summary>
    private float Fit(float aside)
    {
        float mouth = App.Root.ToLocal(Node.WorldPosition).X;
        float room = Math.Max(0, (App.Screen.Units.X - mBubble.Size.X) / 2 - EDGE);
        float most = mBubble.Size.X / 2 - TAIL_ROOM;
        return Math.Clamp(Math.Clamp(mouth + aside, -room, room) - mouth, -most, most);
    }
}
