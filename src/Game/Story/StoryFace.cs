namespace Game.Story;

/// <summary>The parts of somebody's picture that change with his mood. Eyes blink, and the mouth moves while he speaks.</summary>
public sealed class StoryFace : Component
{
    private const float BLINK = 0.14f;
    private const float SYLLABLE = 0.085f;
    private const string EYES_ARE_SHUT = "happy";

    // People blink in no rhythm, and now and then twice.
    private static readonly float[] BetweenBlinks = [2.1f, 3.4f, 0.16f, 2.7f, 4.2f, 1.6f, 0.16f, 3.1f];

    // How far the mouth opens for each syllable; it is shut for none.
    private static readonly float[] Syllables = [0.7f, 1, 0.5f, 0, 0.85f, 0.6f, 1, 0, 0.55f, 0.9f, 0];

    /// <summary>Each shows the part of the drawing that bears its node's name.</summary>
    public Sprite[] mParts = [];
    public Sprite? mEyes;
    public Sprite? mMouth;

    /// <summary>Moves along with the words.</summary>
    public Motion? mNod;

    /// <summary>What the names of the drawings begin with.</summary>
    public string mWho = "";

    private Routine? speech;
    private bool isSpeaking;

    /// <summary>How the drawings call a mood. Without one of that name the plain drawing is shown.</summary>
    public string mLook
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Draw();
        }
    } = "";

    /// <summary>The look whose mouth is open.</summary>
    public string mSaying { get; set; } = "";

    public void SetCharacter(string name)
    {
        mWho = name;
        Draw();
    }

    public void SetSpeaking(bool speaks)
    {
        if (speaks == isSpeaking)
            return;
        isSpeaking = speaks;
        speech?.Stop();
        speech = speaks && mMouth is { } mouth ? Run(Speak(mouth)) : null;
        Shut();
        mNod?.Progress = 0;
        if (speaks)
            mNod?.PlayForward();
        else
            mNod?.Stop();
    }

    protected override void OnShown()
    {
        if (mEyes is { } eyes)
            Run(Blink(eyes));
    }

    protected override void OnHidden() => isSpeaking = false;

    private void Draw()
    {
        foreach (Sprite part in mParts)
            part.Image = Find(mLook, part);
        Shut();
    }

    private string Find(string look, Sprite part)
    {
        string drawn = $"{mWho}_{look}_{part.Node.Name}";
        return App.Assets.Sprite(drawn) != null ? drawn : $"{mWho}_{part.Node.Name}";
    }

    private IEnumerator<Wait> Blink(Sprite eyes)
    {
        for (int i = 0; ; i = (i + 1) % BetweenBlinks.Length)
        {
            yield return Wait.Seconds(BetweenBlinks[i], Clock.Ui);
            if (mLook != EYES_ARE_SHUT)
                yield return Wait.For(Change(eyes.Node, share => Squash(eyes, MathF.Abs(2 * share - 1), 0.5f), BLINK));
        }
    }

    private IEnumerator<Wait> Speak(Sprite mouth)
    {
        for (int i = 0; ; i = (i + 1) % Syllables.Length)
        {
            if (Syllables[i] > 0)
            {
                mouth.Image = Find(mSaying, mouth);
                Squash(mouth, Syllables[i], 1);
            }
            else
            {
                Shut();
            }
            yield return Wait.Seconds(SYLLABLE, Clock.Ui);
        }
    }

    private void Shut()
    {
        if (mMouth == null)
            return;
        mMouth.Image = Find(mLook, mMouth);
        Squash(mMouth, 1, 1);
    }

    /// <summary>Makes a part lower without moving it: the given height of the picture stays where it is.</summary>
    private static void Squash(Sprite part, float height, float stays)
    {
        float at = (stays - part.Pivot.Y) * part.Size.Y;
        part.Node.Scale = new Vector2(1, height);
        part.Node.Position = new Vector2(0, at * (1 - height));
    }
}
