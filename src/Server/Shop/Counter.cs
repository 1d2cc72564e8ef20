/*
 * Sells shop rows for goods, adverts or money, and tells the game about limits and unsold
 * products. Buy finds the row, settles the payment, counts the purchase, gives or mails the goods,
 * and last notes the purchase for SpecialOffers and Packages. Check is the gate for what isn't
 * paid yet; FindPaid lets a money order past it, and TakeReceipt then refuses an order that is
 * already noted. The order matters: Check asks SpecialOffers whether an offer still runs, and
 * NotePurchase ends it.
 */
using Server.Events;
using Server.Mail;
using Server.Player;
using Server.Store;

namespace Server.Shop;

/// <summary>Sells what the shop offers.</summary>
internal static class Counter
{
    public const short BY_MAIL = 1;

    /// <summary>Whoever has paid must have time enough.</summary>
    private const int DAYS_TO_TAKE = 365;

    [Operation("api/shop/buy")]
    public static RSShopBuyPacketBody Buy(Call call, RQBShopBuyPacketBody asked)
    {
        // A money product with an order id skips Check. Without one it goes through Check and is
        // then refused by TakeReceipt with RECEIPT_NOT_VALID.
        ShopTable row = FindPaid(call, asked) ?? Check(call, asked.productId);
        switch ((GoodsType)row.moneyType)
        {
            case GoodsType.Cash:
                // Purse is worked out before TakeReceipt runs, so a repeated order is refused
                // together with the present gold and gems.
                TakeReceipt(call, asked, call.Citizen.Key, Purse(call, new RSShopBuyPacketBody()));
                break;
            case GoodsType.Advertisement:
                break;
            default:
                call.Take(row.moneyType, row.price);
                break;
        }
        // Count raises the number and starts the wait: with a cooltime of 3600 at second 1000, the
        // next purchase is possible from 4600. An unlimited product answers with the default
        // limit.
        ShopLimit limit = Purchases.IsLimited(row) ? Purchases.Count(call, row) : default;
        int count = row.itemCount + row.bonus;
        RewardItem[] received = row.getType == BY_MAIL ? [call.Mail(row.itemId, count, TitleOf(call, row), DAYS_TO_TAKE)] : call.GiveAll(row.itemId, count);
        // Mailed goods aren't in the player's hands yet, so only those given directly are noted;
        // NoteBought ignores what isn't gems.
        if (row is { moneyType: (short)GoodsType.Cash, getType: not BY_MAIL })
            Array.ForEach(received, it => call.NoteBought(it.itemId, it.quantity));
        SpecialOffers.NotePurchase(call, row);
        Packages.NotePurchase(call, row.index);
        return Purse(call, new RSShopBuyPacketBody { orderId = asked.orderId, limit = limit, received = received });
    }

    [Operation("api/shop/buy/other")]
    public static RSShopBuyOtherPacketBody BuyForOther(Call call, RQShopBuyOtherPacketBody asked)
    {
        if (call.Tables.FindNullableData<ShopTable>(asked.productId) is not { moneyType: (short)GoodsType.Cash } row
            || call.Citizens.Find(asked.payUser) == null)
            throw new Refusal(ResponseError.NO_PRODUCT);
        // The receipt is kept under the receiver, and the goods go by mail whatever the row's
        // getType says.
        TakeReceipt(call, asked, asked.payUser, told: null);
        call.MailTo(asked.payUser, row.itemId, row.itemCount + row.bonus, TitleOf(call, row), DAYS_TO_TAKE);
        return new RSShopBuyOtherPacketBody { orderId = asked.orderId };
    }

    [Operation("api/shop/check")]
    public static void Check(Call call, RSShopBuyCheckBody asked) => Check(call, asked.productId);

    [Operation("api/shop/limit")]
    public static RSShopLimitPacketBody TellLimits(Call call) => new() { limits = Purchases.All(call) };

    [Tells]
    public static void Tell(Call call, RSLoginPacketBody login)
    {
        login.shopLimits = Purchases.All(call);
        // Lists what is not sold here: with SellsForMoney off that is each row paid with cash,
        // with it on none.
        login.shopConfigs = [.. call.Tables.Rows<ShopTable>().Where(row => !IsSold(call, row)).Select(row => new ShopConfigData { id = row.index, sort = row.sort })];
    }

    [Tells]
    public static void Tell(Call call, RSUserDetailPacketBody detail) => detail.shopLimits = Purchases.All(call);

    /// <summary>Whether this town takes what the product is paid with.</summary>
    internal static bool IsSold(Call call, ShopTable row) => row.moneyType != (short)GoodsType.Cash || call.Options.SellsForMoney;

    /// <summary>Whether this town sells the product. What isn't in the shop isn't sold.</summary>
    internal static bool IsSold(Call call, int product) => call.Tables.FindNullableData<ShopTable>(product) is { } row && IsSold(call, row);

    /// <summary>Whoever has paid gets it, even if it can't be bought any more when the game comes to tell.</summary>
    private static ShopTable? FindPaid(Call call, RQBShopBuyPacketBody asked) =>
        asked.orderId != "" && call.Tables.FindNullableData<ShopTable>(asked.productId) is { moneyType: (short)GoodsType.Cash } row ? row : null;

    private static RSShopBuyPacketBody Purse(Call call, RSShopBuyPacketBody reply)
    {
        reply.gold = call.Belongings.CountOf((int)GoodsType.Gold);
        reply.diamond = call.Belongings.CountOf((int)GoodsType.Diamond);
        return reply;
    }

    /// <summary>The row of a product that the player can buy now.</summary>
    private static ShopTable Check(Call call, int product)
    {
        // The pattern also fails on a missing row, so an unknown product, one off sale and one not
        // offered now all get NO_PRODUCT.
        if (call.Tables.FindNullableData<ShopTable>(product) is not { onSale: > 0 } row || !IsOffered(call, row))
            throw new Refusal(ResponseError.NO_PRODUCT);
        // With a limitCount of 3, a count of 2 passes and Buy makes it 3; the next is refused
        // while the period runs. A cooltime equal to Now no longer blocks.
        ShopLimit limit = Purchases.Of(call, row);
        if (Purchases.IsLimited(row) && (limit.count >= row.limitCount || limit.cooltime > call.Now))
            throw new Refusal(ResponseError.PURCHASED_LIMIT);
        return row;
    }

    private static bool IsOffered(Call call, ShopTable row) =>
        IsSold(call, row)
        && Packages.MayBuy(call, row.index)
        && SpecialOffers.MayBuy(call, row.index);

    /// <param name="told">What a player hears who has had it already.</param>
    private static void TakeReceipt(Call call, RQShopBuyBasePacketBody asked, long player, PacketBody? told)
    {
        if (!call.Options.SellsForMoney || asked.orderId == "")
            throw new Refusal(ResponseError.RECEIPT_NOT_VALID);
        // The conflict clause turns a known order into 0 added rows instead of an SQL error, so
        // the insert itself is the test.
        int added = call.Database.Execute(
            "INSERT INTO receipt (id, player, product, time) VALUES (@orderId, @player, @productId, @Now) ON CONFLICT DO NOTHING",
            new { asked.orderId, player, asked.productId, call.Now });
        if (added == 0)
            throw new Refusal(ResponseError.RECEIPT_USED, told);
    }

    private static int TitleOf(Call call, ShopTable row) => call.NameOf(row.itemIndex);
}
