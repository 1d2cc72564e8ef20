namespace Game.Story;

/// <summary>Somebody who stands in a scene: he looks to one side, makes a face, and steps back while others speak.</summary>
public class StoryCharacterBase : Component
{
    private const float BEHIND = 0.95f;

    private static readonly Color mWhite = Color.White;
    private static readonly Color mBlack = new(150 / 255f, 150 / 255f, 150 / 255f);

    /// <summary>Turned to face the other side. Figures are drawn as they stand on the right.</summary>
    [Required]
    public Node? mRoot;

    /// <summary>Has a state for each <see cref="Emotion"/>.</summary>
    public Animator? mAni;

    private Sprite[] mRenderer = [];

    public virtual void SetChacterDirection(Direction dir)
    {
        Node.Position = Vector2.Zero;
        mRoot?.Scale = new Vector2(dir == Direction.Right ? 1 : -1, 1);
    }

    public void SetEmotion(Emotion emotion) => mAni?.Play($"{emotion}");

    public void SetFocus(bool isFocus)
    {
        foreach (Sprite part in mRenderer)
            part.Tint = isFocus ? mWhite : mBlack;
        Node.Scale = new Vector2(isFocus ? 1 : BEHIND);
    }

    protected override void OnCreated() => mRenderer = [.. Node.GetAll<Sprite>(Search.BelowWithHidden)];
}
