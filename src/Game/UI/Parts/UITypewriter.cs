namespace Game.UI.Parts;

/// <summary>Writes a label's text letter by letter, in the rhythm of somebody who speaks.</summary>
public sealed class UITypewriter : Component
{
    private const float AFTER_COMMA = 5;
    private const float AFTER_SENTENCE = 10;
    private const int LETTERS_PER_SOUND = 3;

    // From here on a letter is as good as a syllable.
    private const char FIRST_WIDE_LETTER = '\u1100';

    [Required]
    public Label? mLabel;
    public float mLettersPerSecond = 38;

    /// <summary>A negative one is silent.</summary>
    [SoundId] public int mSoundIndex = -1;

    // When each letter is there, and when the next one begins.
    private readonly List<(float There, float Next)> times = [];
    private Tween? typing;
    private int shown;
    private bool speaks;

    /// <summary>The whole text is there, whether it was written out or finished at once.</summary>
    public Signal Ended { get; } = new();

    public bool IsTyping => typing is { Running: true };

    /// <summary>Tells whether letters come; between sentences there is a breath.</summary>
    public Signal<bool> Speaking { get; } = new();

    public void ResetToBeginning()
    {
        typing?.Kill();
        if (mLabel == null)
            return;
        float length = Measure(mLabel.PlainText);
        mLabel.LettersShown = shown = 0;
        typing = Change(Node, share => WriteUntil(share * length), length).Ended(End);
    }

    /// <summary>Shows the whole text at once. Does nothing when it is there already.</summary>
    public void Finish()
    {
        if (!IsTyping)
            return;
        typing?.Kill();
        End();
    }

    protected override void OnHidden()
    {
        typing?.Kill();
        ShowAll();
    }

    private void WriteUntil(float now)
    {
        int before = shown;
        while (shown < times.Count && times[shown].There <= now)
            shown++;
        SetSpeaking(shown == 0 || times[shown - 1].Next >= now);
        if (shown == before)
            return;
        mLabel?.LettersShown = shown;
        if (mSoundIndex >= 0 && shown / LETTERS_PER_SOUND > before / LETTERS_PER_SOUND)
            SoundManager.Instance.PlaySound(mSoundIndex);
    }

    private void End()
    {
        ShowAll();
        Ended.Raise();
    }

    private void ShowAll()
    {
        SetSpeaking(false);
        mLabel?.LettersShown = -1;
    }

    private void SetSpeaking(bool comes)
    {
        if (speaks == comes)
            return;
        speaks = comes;
        Speaking.Raise(comes);
    }

    private float Measure(string text)
    {
        times.Clear();
        float now = 0, pause = 0;
        foreach (char letter in text)
        {
            float takes = (letter >= FIRST_WIDE_LETTER ? 2 : 1) / mLettersPerSecond;
            now += pause + takes;
            times.Add((now, now + takes));
            pause = letter switch
            {
                ',' or ';' or ':' or '–' or '、' or '，' or '；' or '：' => AFTER_COMMA,
                '.' or '!' or '?' or '…' or '。' or '！' or '？' => AFTER_SENTENCE,
                _ => 0,
            } / mLettersPerSecond;
        }
        return now;
    }
}
