/*
 * Draws a label's cursor as a plain bar on a child node. Of builds it; Show then reckons place,
 * size and tint from the label as it is at that moment, so it has to be called again when the
 * text, the letter or the selection changes. Only the thin bar blinks.
 */
using System.Numerics;

namespace Engine.Widgets;

/// <summary>The blinking line where the next letter goes. When everything is selected, it covers the text.</summary>
internal sealed class Caret : Component
{
    private const float WIDTH = 4;
    private const float BLINK = 0.5f;
    private const float SELECTION_ALPHA = 0.3f;

    private Label label = null!;
    private Picture bar = null!;
    private Routine? blinking;

    public static Caret Of(Label label)
    {
        var node = new Node("caret", label.Node);
        var caret = node.Add<Caret>();
        caret.label = label;
        caret.bar = node.Add<Picture>();
        caret.bar.Plain = true;
        caret.bar.Depth = label.Depth;
        return caret;
    }

    public void Show(bool visible, int letter, bool allSelected)
    {
        Node.Active = visible;
        // A routine left running would flip the bar alongside the new one, or make a selection
        // blink.
        blinking?.Stop();
        if (!visible)
            return;
        var place = label.PlaceOf(letter);
        float height = label.DrawnFontSize * 1.2f;
        // From the base line, letters reach up seven tenths of their size.
        Node.Position = allSelected ? label.Box.Center : place + new Vector2(0, label.DrawnFontSize * 0.35f);
        bar.Size = allSelected ? label.Box.Size : new Vector2(WIDTH, height);
        // Also brings back a bar that the last blink had left unseen.
        bar.Tint = label.Tint.WithAlpha(allSelected ? SELECTION_ALPHA : 1);
        if (!allSelected)
            blinking = Run(Blink());
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.Seconds(BLINK, Clock.Ui);
            // Swaps 1 and 0, as Show starts it from 1.
            bar.Alpha = 1 - bar.Alpha;
        }
    }
}
