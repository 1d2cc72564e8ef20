using System.Numerics;

namespace Engine.Texts;

/// <summary>Breaks a text into lines and places its letters. It needs no picture, so sizes hold everywhere.</summary>
internal sealed class TextLayout
{
    private const float SMALLEST = 0.35f;
    private const float SMALLEST_FOR_PHRASES = 0.75f;
    private const int FIRST_HANGUL = 0x1100;
    private const float SHRINK_STEP = 0.94f;
    private const int BALANCING_STEPS = 6;

    private readonly Markup markup = new();
    private readonly List<Letter> letters = [];
    private readonly List<Line> lines = [];
    private readonly List<PlacedGlyph> glyphs = [];
    private TextStyle style;
    private Font font = null!;

    /// <summary>The letters with their places on the base line, from the block's top left corner, y going up.</summary>
    public List<PlacedGlyph> Glyphs => glyphs;
    public IReadOnlyList<string> Links => markup.Links;
    public int LineCount => lines.Count;
    public string PlainText => string.Concat(letters.Select(letter => char.ConvertFromUtf32(letter.Character)));
    public int LetterCount => letters.Count;

    /// <summary>The font size after shrinking.</summary>
    public float FontSize { get; private set; }

    /// <summary>The size of the block of lines.</summary>
    public Vector2 Size { get; private set; }

    public void Lay(string text, bool hasTags, in TextStyle style, Font font, in TextBox box)
    {
        this.style = style;
        this.font = font;
        markup.Read(text, hasTags, letters);
        FontSize = style.Size;
        float width = box.Fit == TextFit.Grow ? box.MaxWidth : box.Size.X;
        bool fits = Break(width, breakWords: box.Fit != TextFit.Shrink);
        if (box.Fit == TextFit.Shrink && box.Size.X > 0)
        {
            while (!(fits && HasRoom(box)) && FontSize > style.Size * SMALLEST)
            {
                FontSize *= SHRINK_STEP;
                fits = Break(width, breakWords: false);
            }
            if (fits && lines.Count > 1)
            {
                bool keepPhrases = KeepPhrases(width, box);
                // While somebody types, words must not jump to the next line and back.
                if (box.Align == TextAlign.Center || hasTags)
                    Balance(width, keepPhrases);
            }
        }
        // A page has room for another line, but none for broken words.
        else if (width > 0 && lines.Count > 1 && !Break(width, breakWords: false, keepPhrases: true))
        {
            Break(width, breakWords: true);
        }
        Place(box);
    }

    public int LinkAt(Vector2 point)
    {
        foreach (PlacedGlyph glyph in glyphs)
        {
            Rect around = new(glyph.Position.X, glyph.Position.Y - FontSize * 0.25f, glyph.Width, FontSize * style.LineSpacing);
            if (glyph.Link >= 0 && around.Contains(point))
                return glyph.Link;
        }
        return -1;
    }

    /// <summary>Where a letter begins; the end of the last one for those behind it.</summary>
    public Vector2 PlaceOf(int letter)
    {
        Vector2 place = new(0, -FontSize * (style.LineSpacing / 2 + 0.35f));
        foreach (PlacedGlyph glyph in glyphs)
        {
            if (glyph.Index >= letter)
                return glyph.Index == letter ? glyph.Position : place;
            place = glyph.Position + new Vector2(glyph.Width, 0);
        }
        return place;
    }

    private bool HasRoom(in TextBox box)
    {
        int room = Math.Max(1, (int)((box.Size.Y + 0.5f) / (FontSize * style.LineSpacing)));
        if (box.MaxLines > 0)
            room = Math.Min(room, box.MaxLines);
        return lines.Count <= room;
    }

    /// <summary>False when a word is wider than the line and was left so.</summary>
    private bool Break(float width, bool breakWords, bool keepPhrases = false)
    {
        lines.Clear();
        bool fits = true;
        int start = 0;
        int candidate = -1;
        float length = 0;
        for (int i = 0; i < letters.Count; i++)
        {
            int character = letters[i].Character;
            if (character == '\n')
            {
                AddLine(start, i);
                start = i + 1;
                candidate = -1;
                length = 0;
                continue;
            }
            if (i > start && MayEnd(i, keepPhrases))
                candidate = i;
            length += Advance(character);
            if (width <= 0 || character == ' ' || length - style.LetterSpacing <= width + 0.01f || i == start)
                continue;
            if (candidate <= start && !breakWords)
            {
                fits = false;
                continue;
            }
            int end = candidate > start ? candidate : i;
            AddLine(start, end);
            start = end;
            candidate = -1;
            length = 0;
            i = start - 1;
        }
        AddLine(start, letters.Count);
        return fits;
    }

    private bool MayEnd(int next, bool keepPhrases)
    {
        return keepPhrases
            ? LineBreaks.IsPhraseEnd(At(next - 1), At(next), At(next - 2), At(next + 1))
            : LineBreaks.IsAllowed(At(next - 1), At(next));

        int At(int place) => place >= 0 && place < letters.Count ? letters[place].Character : ' ';
    }

    /// <summary>
    /// Lets lines end as phrases do, if it takes one more line at most. Where words are written without spaces, somewhat
    /// smaller letters read better than a broken word.
    /// </summary>
    private bool KeepPhrases(float width, in TextBox box)
    {
        int most = lines.Count + 1;
        float size = FontSize;
        for (; FontSize >= size * SMALLEST_FOR_PHRASES; FontSize *= SHRINK_STEP)
        {
            if (Break(width, breakWords: false, keepPhrases: true) && HasRoom(box) && lines.Count <= most)
                return true;
        }
        FontSize = size;
        Break(width, breakWords: false);
        return false;
    }

    /// <summary>No line should be a lonely word: takes the narrowest width that needs no more lines.</summary>
    private void Balance(float width, bool keepPhrases)
    {
        int count = lines.Count;
        float tooNarrow = width / 2;
        for (int i = 0; i < BALANCING_STEPS; i++)
        {
            float middle = (tooNarrow + width) / 2;
            if (Break(middle, breakWords: false, keepPhrases) && lines.Count == count)
                width = middle;
            else
                tooNarrow = middle;
        }
        Break(width, breakWords: false, keepPhrases);
    }

    private void AddLine(int start, int end)
    {
        int last = end;
        while (last > start && letters[last - 1].Character == ' ' && end < letters.Count)
            last--;
        float width = 0;
        for (int i = start; i < last; i++)
            width += Advance(letters[i].Character);
        lines.Add(new Line(start, last, last > start ? width - style.LetterSpacing : 0));
    }

    private float Advance(int character) => font.Find(character).Glyph.Width * FontSize + style.LetterSpacing;

    private void Place(in TextBox box)
    {
        glyphs.Clear();
        float widest = 0;
        foreach (Line line in lines)
            widest = Math.Max(widest, line.Width);
        float pitch = FontSize * style.LineSpacing;
        Size = letters.Count == 0 ? Vector2.Zero : new Vector2(widest, pitch * lines.Count);
        for (int row = 0; row < lines.Count; row++)
        {
            Line line = lines[row];
            float x = box.Align switch
            {
                TextAlign.Left => 0,
                TextAlign.Right => widest - line.Width,
                _ => (widest - line.Width) / 2,
            };
            // Capitals, which are seven tenths high, stand in the middle of the line.
            float y = -(row + 0.5f) * pitch - FontSize * 0.35f;
            for (int i = line.Start; i < line.End; i++)
            {
                Letter letter = letters[i];
                (FontFace? face, GlyphMeasure glyph) = font.Find(letter.Character);
                float width = glyph.Width * FontSize;
                if (face != null && glyph.Id != 0)
                    glyphs.Add(new PlacedGlyph(
                        face, glyph.Id, new Vector2(x, y), width, Boldness(letter.Character, face), letter.Color, letter.Link, i));
                x += width + style.LetterSpacing;
            }
        }
    }

    // Dense characters would run together under much weight.
    private static float Boldness(int character, FontFace face) =>
        LineBreaks.IsIdeograph(character) ? 0.2f : character >= FIRST_HANGUL ? 0.8f : face.Boldness;

    private readonly record struct Line(int Start, int End, float Width);
}

internal readonly record struct PlacedGlyph(
    FontFace Face, ushort Id, Vector2 Position, float Width, float Boldness, Color? Color, int Link, int Index);
