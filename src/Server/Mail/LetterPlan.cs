using Server.Contents;

namespace Server.Mail;

/// <summary>A letter that the town sends, and when.</summary>
public sealed class LetterPlan : IWorldRow
{
    public static string File => "mails.csv";

    /// <summary>A day or an event, one of <see cref="Letters.Moments"/>.</summary>
    public string when = "";

    /// <summary>What it says.</summary>
    [TextId] public int title;
    [RefersTo<ItemTable>] public int item;
    public int count;

    /// <summary>How long it waits.</summary>
    public int days;
}
