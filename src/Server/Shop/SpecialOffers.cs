using Server.Contents;
using Server.Store;
using Server.Town;

namespace Server.Shop;

/// <summary>When an offer is made, for how long, and from which stage on.</summary>
public sealed class OfferPlan : IWorldRow
{
    public static string File => "offers.csv";

    public OfferReason trigger;

    /// <summary>A row of the shop.</summary>
    [RefersTo<ShopTable>] public int package;

    /// <summary>How long it stays.</summary>
    public int hours;

    /// <summary>The number of the stage that has to be reached.</summary>
    public int fromStage;
}

/// <summary>What calls for an offer. The game knows them by these names.</summary>
public enum OfferReason
{
    FirstFail,
    NoPurchase,
    LackStar,
    SteadyFail,
    StageClear,
}

/// <summary>Offers that are made to a player once, each for some days.</summary>
[Section("offers")]
public sealed class SpecialOffers
{
    private const long PEACE = TimeSpan.SecondsPerDay;

    /// <summary>All that were ever made.</summary>
    public List<int> made = [];
    public SpecialOfferInfo? present;

    /// <summary>Whether the player has ever paid with money.</summary>
    public bool hasPaid;

    /// <summary>Until then nothing is offered: whoever has just taken an offer isn't met with the next.</summary>
    public long peace;

    /// <summary>Makes an offer, if there is one that the player hasn't had and none runs.</summary>
    internal static void Make(Call call, OfferReason reason)
    {
        SpecialOffers own = call.Citizen.Get<SpecialOffers>();
        int stage = call.Citizen.FinalStage - Citizen.NO_STAGE;
        if (own.Present(call) != null || call.Sane(own.peace, PEACE) > call.Now || call.Tables.Own<OfferPlan>().FirstOrDefault(
            it => it.trigger == reason && stage >= it.fromStage && !own.made.Contains(it.package) && Counter.IsSold(call, it.package)) is not { } plan)
            return;
        own.made.Add(plan.package);
        own.present = new SpecialOfferInfo
        {
            subType = reason.ToString(), packageIndex = plan.package, expire = call.Now + plan.hours * TimeSpan.SecondsPerHour,
        };
    }

    /// <summary>Whether a product is none of these offers, or the one that is made now.</summary>
    internal static bool MayBuy(Call call, int product) => !call.Tables.Own<OfferPlan>().Any(it => it.package == product)
        || call.Citizen.Get<SpecialOffers>().Present(call)?.packageIndex == product;

    internal static void NotePurchase(Call call, ShopTable row)
    {
        SpecialOffers own = call.Citizen.Get<SpecialOffers>();
        own.hasPaid |= row.moneyType == (short)GoodsType.Cash;
        if (own.present?.packageIndex == row.index)
            (own.present, own.peace) = (null, call.Now + PEACE);
    }

    [Operation("api/user/spoffer")]
    internal static RSUserSpecialOfferPacketBody List(Call call)
    {
        // The game asks when a repair was too dear.
        if (!call.CanRepair())
            Make(call, OfferReason.LackStar);
        return new RSUserSpecialOfferPacketBody { spoffers = Running(call) };
    }

    [Tells]
    internal static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        if (!call.Citizen.Get<SpecialOffers>().hasPaid)
            Make(call, OfferReason.NoPurchase);
        lobby.spoffers = Running(call);
    }

    private static SpecialOfferInfo[] Running(Call call) => call.Citizen.Get<SpecialOffers>().Present(call) is { } offer ? [offer] : [];

    private SpecialOfferInfo? Present(Call call) => present?.expire > call.Now && Counter.IsSold(call, present.packageIndex) ? present : null;
}
