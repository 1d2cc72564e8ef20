using Server.Mail;
using Server.Quests;
using Server.Store;
using Server.Town;

namespace Server.Player;

/// <summary>The only way in which a player gets or loses anything.</summary>
public static class Goods
{
    private const int PIECES_FOR_GROWN_HELPER = 10;
    private const int DAYS_TO_CHOOSE = 60;

    extension(Call call)
    {
        public Belongings Belongings => call.Citizen.Get<Belongings>();

        /// <summary>Hands over an item; a package as what is in it.</summary>
        public RewardItem[] GiveAll(int item, long count) => [.. call.Unpack(item, count).Select(it => call.Give(it.Item, it.Count))];

        /// <summary>What is in a package; anything else as it is.</summary>
        public IEnumerable<(int Item, long Count)> Unpack(int item, long count)
        {
            if (call.Tables.FindNullableData<ItemTable>(item) is not { package: > 0 and var package })
                return [(item, count)];
            var (contents, counts) = call.Tables.FindNullableData<PackageTable>(package) is { } row
                ? (row.content ?? [], row.count ?? [])
                : throw new InvalidOperationException($"There is no package {package}.");
            return contents.Select((content, i) => (content, counts[i] * count));
        }

        /// <summary>Hands over an item and tells how many there are now.</summary>
        public RewardItem Give(int item, long count) => call.Tables.FindNullableData<ItemTable>(item)?.invenType switch
        {
            ItemType.Character => call.GiveHelper((short)item),
            ItemType.Theme => call.GiveTheme(item),
            ItemType.Special => call.GiveSpecial(item, count),
            null or ItemType.None => throw new InvalidOperationException($"There is no item {item}."),
            _ => call.Add(item, count),
        };

        /// <summary>Takes a price that a table names as an item and a count.</summary>
        public void Pay(int[]? price)
        {
            if (price is [var item, var count, ..])
                call.Take(item, count);
        }

        /// <summary>Takes a price, or refuses when the player hasn't got it.</summary>
        public void Take(int item, long count)
        {
            if (item == (int)GoodsType.Heart)
                call.CountHearts();
            if (count < 0 || call.Belongings.CountOf(item) < count)
                throw new Refusal(LackOf(item));
            if (count == 0)
                return;
            Holding holding = call.Belongings.items[item];
            holding.count -= count;
            if (item == (int)GoodsType.Diamond)
                call.Belongings.boughtGems = Math.Min(call.Belongings.boughtGems, holding.count);
            if (IsCounted(item))
                call.Report(QuestSubType.UseMoney, count, item);
        }

        /// <summary>How many the player has; of things for a time, none after it.</summary>
        public long CountOf(int item) => call.Belongings.items.TryGetValue(item, out Holding? holding)
            && (holding.expire == 0 || holding.expire > call.Now) ? holding.count : 0;

        /// <summary>Whether a helper is new to the player or can reach another level.</summary>
        public bool CanGrow(int helper) => !call.Belongings.helpers.TryGetValue((short)helper, out Helper? own)
            || own.level < call.Tables.FindNullableData<CharacterTable>(helper)?.upgrade;

        private RewardItem Add(int item, long count)
        {
            if (item == (int)GoodsType.Heart)
                call.CountHearts();
            Holding holding = call.HoldingOf(item);
            holding.count += count;
            if (IsCounted(item))
                call.Report(QuestSubType.GetMoney, count, item);
            return new RewardItem
            {
                itemId = item, quantity = (int)count, total = holding.count, expire = holding.expire,
                heartRT = item == (int)GoodsType.Heart ? call.Belongings.heartsSince : 0,
            };
        }

        private RewardItem GiveSpecial(int item, long count)
        {
            ItemTable? row = call.Tables.FindNullableData<ItemTable>(item);
            // Only a letter lets the player choose.
            if (row is { IsHelperOfChoice: true })
                return call.Mail(item, (int)count, DAYS_TO_CHOOSE);
            if (row is not { limitTime: 1 })
                return call.Add(item, count);
            Holding holding = call.HoldingOf(item);
            holding.expire = call.EndOf(item, Math.Max(call.Now, holding.expire), count);
            holding.count = 1;
            return new RewardItem { itemId = item, quantity = (int)count, total = holding.count, expire = holding.expire };
        }

        private long EndOf(int item, long from, long count)
        {
            Period period = call.Tables.Own<Period>().FirstOrDefault(row => row.item == item);
            if (period.seconds > 0)
                return from + period.seconds * count;
            return item == call.Tables.ContentsConf?.adRemoveIndex ? 0 : GameTables.EndOfMonth(call.Now);
        }

        private Holding HoldingOf(int item)
        {
            if (!call.Belongings.items.TryGetValue(item, out Holding? holding))
                call.Belongings.items[item] = holding = new Holding();
            return holding;
        }

        private RewardItem GiveHelper(short id)
        {
            call.Tables.FindData(id, out CharacterTable row);
            short before = call.Belongings.helpers.TryGetValue(id, out Helper? helper) ? helper.level : (short)0;
            if (helper == null)
                call.Belongings.helpers[id] = helper = new Helper { level = 1, since = call.Now };
            else if (!call.CanGrow(id))
                return call.Add((int)GoodsType.MysteryPiece, PIECES_FOR_GROWN_HELPER) with { replaced = 1 };
            else
                Grow(helper, call.Tables.FindNullableData<RequireTable>(row.require)?.lv ?? []);
            if (helper.level > before)
            {
                call.Report(QuestSubType.CharLv, helper.level, id);
                call.Report(QuestSubType.GetChar, condition: helper.level);
            }
            return new RewardItem { itemId = id, quantity = 1, total = 1, lv = helper.level, exp = helper.drawn };
        }

        private RewardItem GiveTheme(int theme)
        {
            if (call.Citizen.Get<Tower>().Own(theme))
                return new RewardItem { itemId = theme, quantity = 1, total = 1 };
            // He may have bought it just before the gift came.
            return call.Add((int)GoodsType.Gold, call.Tables.FindNullableData<FloorTable>(theme)?.goldPrice ?? 0) with { replaced = 1 };
        }
    }

    /// <summary>Quests about goods know nothing of hearts and stars.</summary>
    private static bool IsCounted(int item) => (GoodsType)item is GoodsType.Gold or GoodsType.Diamond;

    private static void Grow(Helper helper, short[] drawsForLevel)
    {
        helper.drawn++;
        if (helper.level < drawsForLevel.Length && helper.drawn < drawsForLevel[helper.level])
            return;
        helper.level++;
        helper.drawn = 0;
    }

    private static ResponseError LackOf(int item) => (GoodsType)item switch
    {
        GoodsType.Heart => ResponseError.HEART_NOTENOUGH,
        GoodsType.Diamond => ResponseError.DIAMOND_NOTENOUGH,
        GoodsType.Gold => ResponseError.GOLD_NOTENOUGH,
        GoodsType.Star => ResponseError.STAR_NOTENOUGH,
        _ => ResponseError.LACK_OF_ITEM_QUANTITY,
    };
}
