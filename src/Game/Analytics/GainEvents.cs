namespace Game.Analytics;

/// <summary>Notes what players are given, and where.</summary>
public static class GainEvents
{
    /// <summary>Pieces have the number of their character, and this.</summary>
    private const int PIECES = 1000;

    private static readonly Dictionary<GoodsType, string> Goods = new()
    { [GoodsType.Heart] = "HeartGet", [GoodsType.Gold] = "GoldGet", [GoodsType.Diamond] = "DiaGet" };

    extension(LogManager)
    {
        /// <param name="source">Where it came from, as "Mail".</param>
        public static void RewardItemLogSend(RewardItem item, string source) => Send(item, source);
    }

    private static void Send(RewardItem item, string source)
    {
        if (item.quantity < 1)
            return;
        switch (UIUtils.GetItemType(item.itemId))
        {
            case ItemType.Goods when Goods.TryGetValue((GoodsType)item.itemId, out string? eventName):
                LogManager.Send(eventName, new Dictionary<string, LogData> { [source] = item.quantity });
                break;
            case ItemType.Character:
                SendCharacter("CharacterGet", item.itemId, item.quantity, source);
                break;
            case ItemType.CharacterPieces:
                SendCharacter("PieceGet", item.itemId - PIECES, item.quantity, source);
                break;
        }
    }

    /// <summary>A character as events name it: its number and its name.</summary>
    public static string? Name(int character) => GameTableManager.GetNullableData<CharacterTable>(character) is { } row
        ? $"{character}{GameTableManager.GetText(row.name)}"
        : null;

    private static void SendCharacter(string eventName, int character, int quantity, string source)
    {
        if (Name(character) is { } name)
            LogManager.Send(eventName, new Dictionary<string, LogData> { [source] = quantity, ["CharacterID"] = name });
    }
}
