using System.Text.RegularExpressions;
using Server.Contents;

namespace Server.Mail;

/// <summary>A letter that the town sends, and when.</summary>
public sealed partial class LetterPlan : IWorldRow, IFaulty
{
    public static string File => "mails.csv";

    /// <summary>A day or an event, as <see cref="Letters"/> calls it.</summary>
    public string when = "";

    /// <summary>What it says.</summary>
    [TextId] public int title;
    [RefersTo<ItemTable>] public int item;
    public int count;

    /// <summary>How long it waits.</summary>
    public int days;

    public string? Fault => Moments().IsMatch(when) ? null : $"when: nothing is sent for '{when}'";

    [GeneratedRegex("^(first day|second day|floor [0-9]+ done|stage 100 done|away for (3|7|30) days|Sunday|maintenance)$")]
    private static partial Regex Moments();
}
