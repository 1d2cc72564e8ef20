namespace Engine.Widgets;

/// <summary>Writes a label's text letter by letter, as somebody would say it.</summary>
public sealed class Typewriter : Component
{
    private const float AFTER_COMMA = 5;
    private const float AFTER_SENTENCE = 10;
    private const char FIRST_WIDE_LETTER = '\u1100';

    // When each letter has been written, in seconds.
    private readonly List<float> times = [];
    private Tween? typing;

    [Templates.Required]
    public Label? Label { get; set; }

    /// <summary>Letters such as those of Chinese say more, and take twice as long.</summary>
    public float LettersPerSecond { get; set; } = 40;

    public bool Typing => typing is { Running: true };

    /// <summary>The whole text is there, whether it was typed or finished at once.</summary>
    public Signal Ended { get; } = new();

    public void Restart()
    {
        typing?.Kill();
        if (Label == null)
            return;
        float length = TakeTime(Label.PlainText);
        Label.LettersShown = 0;
        int shown = 0;
        typing = Change(Label.Node, share =>
        {
            while (shown < times.Count && times[shown] <= share * length)
                shown++;
            Label.LettersShown = shown;
        }, length).Ended(End);
    }

    /// <summary>Shows the whole text at once. Does nothing when it is there already.</summary>
    public void Finish()
    {
        if (!Typing)
            return;
        typing?.Kill();
        End();
    }

    protected override void OnHidden()
    {
        typing?.Kill();
        Label?.LettersShown = -1;
    }

    private void End()
    {
        Label?.LettersShown = -1;
        Ended.Raise();
    }

    /// <summary>Whoever speaks breathes between his sentences, but not after the last.</summary>
    private float TakeTime(string text)
    {
        times.Clear();
        float now = 0, pause = 0;
        foreach (char letter in text)
        {
            now += (pause + (letter >= FIRST_WIDE_LETTER ? 2 : 1)) / Math.Max(1, LettersPerSecond);
            times.Add(now);
            pause = letter switch
            {
                ',' or ';' or ':' or '–' or '、' or '，' or '；' or '：' => AFTER_COMMA,
                '.' or '!' or '?' or '…' or '。' or '！' or '？' => AFTER_SENTENCE,
                _ => 0,
            };
        }
        return now;
    }
}
