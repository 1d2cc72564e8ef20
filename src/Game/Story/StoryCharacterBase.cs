namespace Game.Story;

/// <summary>Somebody who stands in a scene: he looks to one side, makes a face, and steps back while others speak.</summary>
public class StoryCharacterBase : Component
{
    private const float BEHIND = 0.95f;
    private const float STEP_TIME = 0.12f;

    private static readonly Color mWhite = Color.White;
    private static readonly Color mBlack = new(150 / 255f, 150 / 255f, 150 / 255f);

    /// <summary>Turned to the side on which he stands. It is drawn for the right one.</summary>
    [Required]
    public Node? mRoot;

    /// <summary>Has a state for each <see cref="Emotion"/>.</summary>
    public Animator? mAni;
    public StoryFace? mFace;

    private Sprite[] mRenderer = [];
    private float? focus;
    private Tween? step;

    /// <summary>Puts somebody there; null for those who are in no story.</summary>
    public static StoryCharacterBase? Create(int charIndex, Node parent)
    {
        if (GameTableManager.GetNullableData<CharacterTable>(charIndex) is not { story: { Length: > 0 } figure } row)
            return null;
        Template? template = ResourcesManager.LoadCache<Template>($"{ResourceUtils.CHARACTER_STORY_DIR}/{figure}", bundle: true);
        StoryCharacterBase? character = template?.Create(parent).Get<StoryCharacterBase>();
        character?.SetCharacter(row.standPath);
        return character;
    }

    /// <param name="drawing">What the names of all his pictures begin with.</param>
    public void SetCharacter(string drawing) => mFace?.SetCharacter(drawing);

    public virtual void SetChacterDirection(Direction dir)
    {
        Node.Position = Vector2.Zero;
        mRoot?.Scale = new Vector2(dir == Direction.Right ? 1 : -1, 1);
    }

    /// <summary>Who keeps his face keeps still.</summary>
    public void SetEmotion(Emotion emotion)
    {
        if (mAni is { } body && body.State != $"{emotion}")
            body.Play($"{emotion}");
    }

    /// <summary>Whoever has just come stands there at once.</summary>
    public void SetFocus(bool isFocus)
    {
        float from = focus ?? (isFocus ? 1 : 0);
        float to = isFocus ? 1 : 0;
        step?.Kill();
        step = Change(Node, share => StepForward(from + (to - from) * share), STEP_TIME);
        StepForward(from);
    }

    public void SetSpeaking(bool isSpeaking) => mFace?.SetSpeaking(isSpeaking);

    protected override void OnCreated() => mRenderer = [.. Node.GetAll<Sprite>(Search.BelowWithHidden)];

    private void StepForward(float part)
    {
        focus = part;
        foreach (Sprite sprite in mRenderer)
            sprite.Tint = Color.Lerp(mBlack, mWhite, part);
        Node.Scale = new Vector2(BEHIND + (1 - BEHIND) * part);
    }
}
