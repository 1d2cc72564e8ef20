/*
 * Turns a text into letters that each carry the colour and link in force where they stand. Read
 * walks the text once and passes each bracket to TagLength, which has ReadAngled or ReadSquare
 * judge what is inside. An accepted tag changes the shared colour, stack or link, which later
 * letters copy.
 */
namespace Engine.Texts;

/// <summary>
/// Reads colours and links out of a text: &lt;color=#rrggbb&gt;…&lt;/color&gt;, [rrggbb]…[-] and [url=…]…[/url].
/// Whatever is no tag stays as it is.
/// </summary>
internal sealed class Markup
{
    private readonly Stack<Color?> colors = new();
    private Color? color;
    private int link = -1;

    public List<string> Links { get; } = [];

    public void Read(string text, bool hasTags, List<Letter> letters)
    {
        letters.Clear();
        colors.Clear();
        Links.Clear();
        color = null;
        link = -1;
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] is '[' or '<' && TagLength(text.AsSpan(i)) is > 0 and var length)
            {
                // The loop adds the last step: "[-]" at 4 has length 3, so i becomes 6 and then 7.
                i += length - 1;
                continue;
            }
            int character = text[i];
            // A surrogate pair becomes one letter, so letter indexes can fall behind those of the
            // string.
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
                character = char.ConvertToUtf32(text[i], text[++i]);
            if (character != '\r')
                letters.Add(new Letter(character, color, link));
        }
    }

    private int TagLength(ReadOnlySpan<char> rest)
    {
        int end = rest.IndexOf(rest[0] == '[' ? ']' : '>');
        if (end < 0)
            return 0;
        ReadOnlySpan<char> tag = rest[1..end];
        if (rest[0] == '<' ? !ReadAngled(tag) : !ReadSquare(tag))
            return 0;
        return end + 1;
    }

    private bool ReadAngled(ReadOnlySpan<char> tag)
    {
        if (tag is "/color")
            return Pop();
        return tag.StartsWith("color=") && Push(tag["color=".Length..]);
    }

    private bool ReadSquare(ReadOnlySpan<char> tag)
    {
        if (tag is "-")
            return Pop();
        if (tag is "/url")
        {
            // Links have no stack, so closing one never returns to an earlier one.
            link = -1;
            return true;
        }
        if (!tag.StartsWith("url="))
            return Push(tag);
        // Taken before the address is added, so it is that entry's index.
        link = Links.Count;
        Links.Add(tag["url=".Length..].ToString());
        return true;
    }

    private bool Push(ReadOnlySpan<char> name)
    {
        if (!Color.TryParse(name.ToString(), null, out Color next))
            return false;
        colors.Push(color);
        color = next;
        return true;
    }

    private bool Pop()
    {
        // Both closing forms share this stack; one too many is still swallowed and leaves no
        // colour.
        color = colors.Count > 0 ? colors.Pop() : null;
        return true;
    }
}

/// <summary>A character with what the tags around it say.</summary>
internal readonly record struct Letter(int Character, Color? Color, int Link);
