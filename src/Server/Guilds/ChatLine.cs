using Server.Contents;

namespace Server.Guilds;

/// <summary>Something that neighbours say, or that players often say, in all languages.</summary>
public sealed class ChatLine : IWorldRow
{
    public static string File => "chat.csv";

    public int index;

    /// <summary>What it is said about or answers; "heard" and a moment is what players say then.</summary>
    public string when = "";

    /// <summary>Neighbours talk about their own; 0 is anybody's.</summary>
    public int topic;

    /// <summary>The line before it, if it answers one.</summary>
    public int answers;

    /// <summary>The line in each language.</summary>
    public string en = "", kr = "", jp = "", cn = "", tw = "", es = "", pt = "", vn = "";

    private string[]? folded;

    /// <summary>In the order of the buttons for the languages.</summary>
    private string[] All => [en, kr, jp, es, pt, vn, cn, tw];

    /// <summary>As it is compared with what players write, which is done for all lines of a board.</summary>
    internal string[] Folded => folded ??= [.. All.Select(Phrases.Fold)];

    /// <param name="language">Its place among the buttons for it.</param>
    public string In(int language) => All[Math.Clamp(language, 0, All.Length - 1)];
}
