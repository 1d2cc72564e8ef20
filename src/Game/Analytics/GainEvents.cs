/*
 * Turns a reward item into an event, with the item's type choosing the event's name and contents.
 * RewardItemLogSend goes through the private Send and may note nothing, while MailLogSend notes
 * each letter and lets Inside describe what it can. Both lead to LogManager.Send, which drops
 * everything outside production builds.
 */
namespace Game.Analytics;

/// <summary>Notes what players are given, and where.</summary>
public static class GainEvents
{
    /// <summary>Pieces have the number of their character, and this.</summary>
    private const int PIECES = 1000;

    /// <summary>
    /// Goods missing here give no gain event, and a letter that holds them is noted as "Mail"
    /// without contents.
    /// </summary>
    private static readonly Dictionary<GoodsType, string> Goods = new()
    { [GoodsType.Heart] = "Heart", [GoodsType.Gold] = "Gold", [GoodsType.Diamond] = "Dia" };

    extension(LogManager)
    {
        /// <param name="source">Where it came from, as "Mail".</param>
        public static void RewardItemLogSend(RewardItem item, string source) => Send(item, source);

        /// <summary>Notes that a letter was opened, and what lay in it.</summary>
        public static void MailLogSend(RewardItem item) => LogManager.Send("Mail", Inside(item));
    }

    private static void Send(RewardItem item, string source)
    {
        if (item.quantity < 1)
            return;
        switch (UIUtils.GetItemType(item.itemId))
        {
            // The source becomes the key and the quantity its value: 500 gold from "Mail" is sent
            // as "GoldGet" with Mail=500.
            case ItemType.Goods when Goods.TryGetValue((GoodsType)item.itemId, out string? name):
                LogManager.Send($"{name}Get", new Dictionary<string, LogData> { [source] = item.quantity });
                break;
            case ItemType.Character:
                SendCharacter("CharacterGet", item.itemId, item.quantity, source);
                break;
            case ItemType.CharacterPieces:
                // Item 1210 is thus noted as pieces of character 210, since Name looks up
                // characters and not pieces.
                SendCharacter("PieceGet", item.itemId - PIECES, item.quantity, source);
                break;
        }
    }

    private static Dictionary<string, LogData>? Inside(RewardItem item) => UIUtils.GetItemType(item.itemId) switch
    {
        ItemType.Goods when Goods.TryGetValue((GoodsType)item.itemId, out string? name) => new() { [name] = (long)item.quantity },
        ItemType.Character when Name(item.itemId) is { } name => new() { ["Character"] = name },
        ItemType.CharacterPieces when Name(item.itemId - PIECES) is { } name => new() { ["Piece"] = name },
        _ => null,
    };

    /// <summary>A character as events name it: its number and its name.</summary>
    public static string? Name(int character) => GameTableManager.GetNullableData<CharacterTable>(character) is { } row
        ? $"{character}{GameTableManager.GetText(row.name)}"
        : null;

    private static void SendCharacter(string eventName, int character, int quantity, string source)
    {
        // A number without a row in the character table has no name, and then no event is sent.
        if (Name(character) is { } name)
            LogManager.Send(eventName, new Dictionary<string, LogData> { [source] = quantity, ["CharacterID"] = name });
    }
}
