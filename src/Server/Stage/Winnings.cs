using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Stage;

/// <summary>What a won stage brings.</summary>
/// <param name="goldRate">How many times over its coins are paid.</param>
internal sealed class Winnings(Call call, StageTableBase stage, short goldRate)
{
    private readonly Dictionary<int, RewardItem> received = [];

    public short Grade { get; private set; }
    public bool IsFirst { get; private set; }

    /// <summary>Each item once, in the order in which the player sees them.</summary>
    public RewardItem[] Received => [.. received.Values];

    private short Id => (short)stage.index;

    /// <summary>Pays for a win on one of the two roads.</summary>
    /// <param name="movesLeft">As the game tells. There can't be more than the stage gave.</param>
    public void PayRoad(int score, int movesLeft)
    {
        Road road = call.Citizen.Get<Road>();
        short recorded = road.GradeOf(Id);
        Grade = StagePay.Grade(stage.starScore, score);
        short stars = StagePay.NewStars(Grade, recorded);
        IsFirst = Advance();
        road.grades[Id] = Math.Max(Grade, recorded);
        if (stars > 0)
            call.Report(QuestSubType.GetStar);
        if (stars > 0 && Grade == StagePay.ALL_STARS)
            call.Report(QuestSubType.Clear3Star);
        if (IsFirst && stage is HardStageTable)
            call.Report(QuestSubType.hardstage);
        else if (IsFirst)
            call.Report(QuestSubType.StageClear, condition: Id - Citizen.NO_STAGE);
        PayFirst();
        Add((int)GoodsType.Star, stars);
        if (call.Citizen.Get<OpenPlay>().isUnpaid)
            return;
        PayMoves(movesLeft);
        PayGold(StagePay.Gold(stage, recorded, stars));
    }

    /// <summary>Pays for a win that earns no stars for the town.</summary>
    /// <param name="recorded">The stars earned there before.</param>
    public void PayElsewhere(int score, int movesLeft, bool isFirst, short recorded, short[]? gifts, short[]? counts)
    {
        Grade = StagePay.Grade(stage.starScore, score);
        IsFirst = isFirst;
        PayFirst();
        for (int star = recorded; star < Math.Min(Grade, gifts?.Length ?? 0); star++)
            Add(gifts![star], counts![star]);
        PayMoves(movesLeft);
        PayGold(stage.gold);
    }

    /// <summary>A win that comes too late to count gives back what it has cost.</summary>
    public void PayBack(int score)
    {
        Grade = StagePay.Grade(stage.starScore, score);
        if (call.Tables.ContentsConf!.specialMissionExpireItem is [var item, ..])
            Add(item, 1);
    }

    public void Add(int item, long count)
    {
        if (count <= 0)
            return;
        foreach (RewardItem given in call.GiveAll(item, count))
        {
            received.Remove(given.itemId, out RewardItem before);
            received[given.itemId] = given with { quantity = before.quantity + given.quantity };
        }
    }

    private void PayFirst()
    {
        if (!IsFirst)
            return;
        if (!call.Citizen.Get<OpenPlay>().isFree)
            Add((int)GoodsType.Heart, stage.heart);
        if (stage.rewardId > 0)
            Add(stage.rewardId, stage.rewardCnt);
    }

    private void PayMoves(int left) => PayGold(StagePay.Moves(stage, left, call.Tables.SystemConf!.fomulaGold));
    private void PayGold(long coins) => Add((int)GoodsType.Gold, coins * goldRate);

    /// <summary>Whether the player got further on the road by this.</summary>
    private bool Advance()
    {
        Citizen citizen = call.Citizen;
        bool isHard = stage is HardStageTable;
        if (Id <= (isHard ? citizen.HardStage : citizen.FinalStage))
            return false;
        if (isHard)
            citizen.HardStage = Id;
        else
            citizen.FinalStage = Id;
        return true;
    }
}
