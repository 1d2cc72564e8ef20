/*
 * Lets a player repair the top floor of his Tower, begin the next one, buy furniture, place it and
 * take the gifts of floors. Each operation works on the Tower section of the calling citizen and
 * throws a Refusal when the request doesn't fit its state. A floor is whole once step reaches
 * call.Repairs, and both kinds of gift wait for that: GiveForTheme pays for furniture, TakeGift
 * for the floor itself. The members added to Call answer questions about the same state.
 */
using Server.Events;
using Server.Mail;
using Server.Player;
using Server.Quests;
using Server.Shop;

namespace Server.Town;

/// <summary>Repairs floors, furnishes them and begins new ones.</summary>
internal static class Building
{
    /// <summary>
    /// Added to the number of a floor, this gives the key of its gift row: floor 3 has row 1003.
    /// </summary>
    private const int REWARDS_FROM = 1000;
    /// <summary>
    /// Any other type in the request is charged in gold.
    /// </summary>
    private const short WITH_DIAMONDS = 1;

    [Operation("api/floor/all")]
    public static RSFloorAllPacketBody Tell(Call call)
    {
        Tower tower = call.Citizen.Get<Tower>();
        return new RSFloorAllPacketBody
        {
            floors = [.. tower.floors], step = tower.step, themes = [.. tower.themes], rewards = [.. tower.rewards], fRewards = [.. tower.floorRewards],
        };
    }

    [Operation("api/floor/buy/step", IsUnique = true)]
    public static RSFloorBuyStepPacketBody Repair(Call call, RQBFloorBuyStepPacketBody asked)
    {
        Tower tower = call.Citizen.Get<Tower>();
        RewardItem[] received = [];
        // A repair must name the top floor, the furniture on it and the step right after the
        // stored one. With 3 floors and step 2 only floor 3, step 3 passes, so the same request
        // sent again is refused. A step without a price is refused too, since the next branch
        // wants a higher floor.
        if (asked.floor == tower.floors.Count && asked.theme == tower.floors[^1] && asked.step == tower.step + 1
            && call.Tables.GetStarCostTable(asked.floor, asked.step, out StarCostTable? price))
        {
            call.Take((int)GoodsType.Star, price!.Value.starCost);
            tower.step = asked.step;
            // Only the repair that completes the floor brings the gift of its furniture; earlier
            // ones leave received empty.
            if (tower.step == call.Repairs)
            {
                received = GiveForTheme(call, tower, asked.theme);
                // What comes for the next floor is there before he chooses its furniture.
                Letters.SendDue(call);
            }
        }
        else if (asked.floor == tower.floors.Count + 1 && asked.floor <= call.Tables.MaxFloor && asked.step == 0
            && tower.step == call.Repairs && tower.themes.Contains(asked.theme))
        {
            // Only the top floor has a step, so it starts over here. The floor below stays whole
            // without it, since CountWhole leaves out no floor but the last.
            tower.floors.Add(asked.theme);
            tower.step = 0;
        }
        else
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        // Beginning a floor is reported just like a repair.
        call.Report(QuestSubType.floor);
        return new RSFloorBuyStepPacketBody
        {
            star = (short)call.Belongings.CountOf((int)GoodsType.Star), rewards = [.. tower.rewards], received = received,
        };
    }

    [Operation("api/floor/buy/theme", IsUnique = true)]
    public static RSBFloorBuyThemePacketBody BuyFurniture(Call call, RQBFloorBuyThemePacketBody asked)
    {
        // A themeList of 0 or less keeps furniture out of the shop. SOLD_AT_TIMES needs a sale
        // that has begun, besides the stages won.
        if (call.Tables.FindNullableData<FloorTable>(asked.theme) is not { themeList: > 0 } row
            || call.Citizen.FinalStage - Store.Citizen.NO_STAGE < row.stageLimit
            || (row.themeList == FloorTable.SOLD_AT_TIMES && !FurnitureSale.IsOpen(call, asked.theme)))
            throw new Refusal(ResponseError.NO_PRODUCT);
        // Own adds the furniture as well as looking for it; false means that he had it before.
        if (!call.Citizen.Get<Tower>().Own(asked.theme))
            throw new Refusal(ResponseError.PURCHASED_LIMIT);
        if (asked.type == WITH_DIAMONDS)
            call.Take((int)GoodsType.Diamond, row.diaPrice);
        else
            call.Take((int)GoodsType.Gold, row.goldPrice);
        call.Report(QuestSubType.theme);
        call.Report(QuestSubType.HaveTheme, condition: asked.theme);
        return new RSBFloorBuyThemePacketBody
        {
            gold = call.Belongings.CountOf((int)GoodsType.Gold), diamond = call.Belongings.CountOf((int)GoodsType.Diamond),
        };
    }

    [Operation("api/floor/change/theme", IsUnique = true)]
    public static RSBFloorChangeThemePacketBody Furnish(Call call, RQBFloorChangeThemePacketBody asked)
    {
        Tower tower = call.Citizen.Get<Tower>();
        if (asked.floor < 1 || asked.floor > tower.floors.Count || !tower.themes.Contains(asked.theme))
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        // While a CHANGESALE event runs, its param2 replaces the usual price.
        call.Take((int)GoodsType.Gold, call.FindEvent(LimitedEvent.CHANGESALE)?.param2 ?? call.Tables.ContentsConf!.themeChangeCost);
        tower.floors[asked.floor - 1] = asked.theme;
        // With 4 floors and repairs left, floors 1 to 3 give the gift at once. Floor 4 gets it
        // from Repair, for the furniture that stands there at the last step.
        RewardItem[] received = asked.floor <= tower.CountWhole(call.Repairs) ? GiveForTheme(call, tower, asked.theme) : [];
        return new RSBFloorChangeThemePacketBody
        {
            gold = call.Belongings.CountOf((int)GoodsType.Gold), rewards = [.. tower.rewards], received = received,
        };
    }

    [Operation("api/floor/reward")]
    public static RSFloorRewardPacketBody TakeGift(Call call, RQBFloorRewardPacketBody asked)
    {
        Tower tower = call.Citizen.Get<Tower>();
        if (asked.floor < 1 || asked.floor > tower.CountWhole(call.Repairs))
            throw new Refusal(ResponseError.EVENT_NOT_COMPLETED);
        if (tower.floorRewards.Contains(asked.floor))
            throw new Refusal(ResponseError.ALREADY_FLOOR_REWARD);
        // The floor is noted even when no gift row is found. The reply is then empty, and asking
        // again is refused.
        tower.floorRewards.Add(asked.floor);
        FloorRewardTable? gift = call.Tables.FindNullableData<FloorRewardTable>(REWARDS_FROM + asked.floor);
        return new RSFloorRewardPacketBody { received = gift is { rewardId: > 0 and var item, rewardCount: var count } ? call.GiveAll(item, count) : [] };
    }

    extension(Call call)
    {
        /// <summary>How many repairs make a floor whole.</summary>
        public int Repairs => call.Tables.ContentsConf!.maxStep;

        /// <summary>Whether there is something to repair: on the top floor, or on one above it for which he has furniture.</summary>
        public bool HasRepairs()
        {
            Tower tower = call.Citizen.Get<Tower>();
            // Furniture counts here only while it stands on no floor.
            return tower.step < call.Repairs || (tower.floors.Count < call.Tables.MaxFloor && tower.themes.Except(tower.floors).Any());
        }

        /// <summary>How much furniture he owns that only the shop has: what floors and letters bring isn't bought.</summary>
        public int CountBoughtFurniture() => call.Citizen.Get<Tower>().NewThemes
            .Except(call.Tables.Rows<FloorRewardTable>().Select(gift => gift.rewardId))
            .Except(call.Tables.Own<LetterPlan>().Select(letter => letter.item))
            .Count();

        /// <summary>Whether there are stars enough for the next repair, if there is one.</summary>
        public bool CanRepair()
        {
            Tower tower = call.Citizen.Get<Tower>();
            // Without a price for the next step the answer is true; price is read only when a row
            // was found.
            return !call.Tables.GetStarCostTable(tower.floors.Count, tower.step + 1, out StarCostTable? price)
                || call.Belongings.CountOf((int)GoodsType.Star) >= price!.Value.starCost;
        }
    }

    /// <summary>Each furniture brings its gift once, when it stands on a whole floor.</summary>
    private static RewardItem[] GiveForTheme(Call call, Tower tower, int theme)
    {
        // Moving furniture to another floor brings nothing more once it is in rewards. Furniture
        // without a gift is not noted there.
        if (tower.rewards.Contains(theme) || call.Tables.FindNullableData<FloorTable>(theme) is not { rewardId: > 0 } row)
            return [];
        tower.rewards.Add(theme);
        return call.GiveAll(row.rewardId, row.rewardCount);
    }
}
