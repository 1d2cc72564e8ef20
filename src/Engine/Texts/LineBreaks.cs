namespace Engine.Texts;

/// <summary>
/// Where a line may end: after spaces and hyphens, and between the characters of Chinese and Japanese, but not
/// so that a closing mark begins a line or an opening one ends it. Korean keeps its words whole.
/// </summary>
internal static class LineBreaks
{
    private const string NOT_FIRST = "、。，．・：；？！ー）］｝」』】〉》〕〟’”ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々…‥%)]},.:;!?";
    private const string PAUSES = "、。，．：；？！）］」』…";
    private const string ASIDES = "（「『【";
    private const string HONORIFIC_PREFIXES = "おご";
    private const string PARTICLES = "とをにがはもでへのて";
    private const string STEM_ENDINGS = "きぎしちびみりえけげせねべめれ";
    private const string NOT_LAST = "（［｛「『【〈《〔〝‘“([{$¥￥＄";

    public static bool IsAllowed(int before, int after)
    {
        if (after == ' ')
            return false;
        if (before is ' ' or '-' or '\u200b' or '\u3000')
            return true;
        return (IsIdeograph(before) || IsIdeograph(after)) && !Contains(NOT_LAST, before) && !Contains(NOT_FIRST, after);
    }

    /// <summary>
    /// Where a reader would pause. Chinese pauses at its marks, and both languages before an aside; in Japanese the small
    /// words end in hiragana, so the next word begins where other characters do.
    /// </summary>
    /// <param name="earlier">What stands before both, since a verb may be the first half of a word (受け取る, 贈り物).</param>
    /// <param name="next">What follows after, since a polite prefix begins the word that it belongs to.</param>
    public static bool IsPhraseEnd(int before, int after, int earlier, int next) => IsAllowed(before, after)
        && !IsWithinWord(earlier, before, after)
        && (before is ' ' or '-' || Contains(PAUSES, before) || Contains(ASIDES, after)
            || (IsHiragana(before) && !IsHiragana(after) && !Contains(HONORIFIC_PREFIXES, before))
            || (Contains(PARTICLES, before) && Contains(HONORIFIC_PREFIXES, after) && IsIdeograph(next) && !IsHiragana(next)));

    public static bool IsIdeograph(int character) =>
        character is >= 0x3000 and <= 0x30ff or >= 0x3400 and <= 0x9fff or >= 0xf900 and <= 0xfaff
            or >= 0xff00 and <= 0xffef or >= 0x20000 and <= 0x3ffff;

    // 少し ends like such a verb and is a word of its own.
    private static bool IsWithinWord(int earlier, int before, int after) =>
        IsKanji(earlier) && earlier != '少' && Contains(STEM_ENDINGS, before) && IsKanji(after);

    private static bool IsKanji(int character) => character is >= 0x3400 and <= 0x9fff;

    private static bool IsHiragana(int character) => character is >= 0x3041 and <= 0x309f;

    private static bool Contains(string characters, int character) =>
        character <= char.MaxValue && characters.Contains((char)character);
}
