/*
 * Keeps a text, a caret and a flag for the whole text being selected, and changes them by typed
 * text or edit keys. Insert filters what comes in through Fitting, while Press turns a key into a
 * move or a cut. Both rely on MoveTo, which clamps the caret and drops the selection. Before and
 * Behind find the borders of text elements, so a letter of several characters is passed or removed
 * whole.
 */
using System.Globalization;

namespace Engine.Widgets;

/// <summary>A text with a place in it where letters come and go. Whatever it does, no letter is ever cut in two.</summary>
internal sealed class TypedText
{
    public string Text { get; private set; } = "";

    /// <summary>How many characters stand before the place for the next letter.</summary>
    public int Caret { get; private set; }
    public bool AllSelected { get; private set; }

    /// <summary>The most characters that fit; 0 is no limit.</summary>
    public int Limit { get; set; }
    public bool Multiline { get; set; }

    public void Set(string text)
    {
        // Emptied first, so that Fitting measures the new text against the full limit; a selection
        // left over is dropped by Insert.
        Text = "";
        Caret = 0;
        Insert(text);
    }

    public void Insert(string typed)
    {
        // Clearing must come before Fitting, or the selected text would still take up room.
        if (AllSelected)
            Clear();
        string fitting = Fitting(typed);
        Text = Text.Insert(Caret, fitting);
        Caret += fitting.Length;
    }

    public void MoveTo(int place)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        AllSelected = false;
    }

    public void Clear()
    {
        Text = "";
        MoveTo(0);
    }

    /// <summary>As much of a text as there is room for.</summary>
    public string Fitting(string typed)
    {
        // Negative when Limit was set below the present length; then nothing fits.
        int room = Limit > 0 ? Limit - Text.Length : int.MaxValue;
        string fitting = "";
        var letters = StringInfo.GetTextElementEnumerator(typed);
        while (letters.MoveNext())
        {
            string letter = letters.GetTextElement();
            // Control characters are dropped, except a line feed when Multiline is set.
            bool allowed = !char.IsControl(letter[0]) || (Multiline && letter == "\n");
            // With room for 1, an emoji of two characters is passed over, but an "x" behind it
            // still goes in.
            if (allowed && fitting.Length + letter.Length <= room)
                fitting += letter;
        }
        return fitting;
    }

    public void Press(EditKey key)
    {
        switch (key)
        {
            // Must stand before the plain cases, which would cut only one letter.
            case EditKey.Backspace or EditKey.Delete when AllSelected:
                Clear();
                break;
            case EditKey.Backspace:
                Cut(Before(), Caret);
                break;
            case EditKey.Delete:
                Cut(Caret, Behind());
                break;
            case EditKey.Left:
                MoveTo(Before());
                break;
            case EditKey.Right:
                MoveTo(Behind());
                break;
            case EditKey.Home:
                MoveTo(0);
                break;
            case EditKey.End:
                MoveTo(Text.Length);
                break;
            case EditKey.SelectAll:
                MoveTo(Text.Length);
                // Set after MoveTo, which resets it. An empty text is never selected.
                AllSelected = Text != "";
                break;
        }
    }

    private void Cut(int from, int to)
    {
        Text = Text.Remove(from, to - from);
        MoveTo(from);
    }

    /// <summary>
    /// The start of the last letter before the caret, or 0 at the beginning, where Backspace then
    /// cuts nothing. In "a" and a two-character emoji with the caret at 3, letters start at 0 and
    /// 1, so it gives 1.
    /// </summary>
    private int Before()
    {
        int before = 0;
        foreach (int start in StringInfo.ParseCombiningCharacters(Text))
        {
            if (start < Caret)
                before = start;
        }
        return before;
    }

    private int Behind() =>
        Caret == Text.Length ? Caret : Caret + StringInfo.GetNextTextElementLength(Text, Caret);
}
