using Server.Mail;
using Server.Player;
using Server.Store;

namespace Server.Passes;

/// <summary>The month's pass: new stages bring medals, and medals open its steps.</summary>
[Section("playpass")]
public sealed class PlayPass
{
    public const short MOST_MEDALS = 3;

    private const int DAYS_TO_TAKE = 30;

    /// <summary>When its month ends. Another month begins anew.</summary>
    public long end;
    public short medals;
    public PassBook book = new();

    /// <summary>The new stage on each road, and how often it was lost.</summary>
    public Dictionary<StageModeType, PlayPassStageData> stages = [];

    internal static PlayPass Of(Call call)
    {
        PlayPass pass = call.Citizen.Get<PlayPass>();
        if (pass.end == GameTables.EndOfMonth(call.Now))
            return pass;
        pass.SendRest(call);
        pass.end = GameTables.EndOfMonth(call.Now);
        pass.medals = 0;
        pass.book = new PassBook();
        return pass;
    }

    /// <summary>Counts a stage that is new to the player. Each defeat before has cost a medal, but the last one is sure.</summary>
    /// <returns>The medals that it brought.</returns>
    internal short Count(Call call, StageModeType mode, short stage, bool isWon)
    {
        if (stage < call.Tables.ContentsConf!.eventStart)
            return 0;
        if (!stages.TryGetValue(mode, out PlayPassStageData? play) || play.id != stage)
            stages[mode] = play = new PlayPassStageData { id = stage };
        if (!isWon)
        {
            play.cnt++;
            return 0;
        }
        short earned = (short)Math.Max(1, MOST_MEDALS - play.cnt);
        stages.Remove(mode);
        return Add(earned);
    }

    internal short Add(short earned)
    {
        medals += earned;
        return earned;
    }

    [Operation("api/event/playpass/reward")]
    internal static RSUserPlayPassRewardPacketBody TakeGift(Call call, RQUserPlayPassRewardPacketBody asked)
    {
        PlayPass pass = Of(call);
        int month = DateTimeOffset.FromUnixTimeSeconds(call.Now).Month;
        if (call.Tables.FindNullableData<PlayPassTable>(asked.index) is not { } step || step.month != month
            || pass.medals < call.Tables.GetNeedPlayPassMedal(month, asked.index))
            throw new Refusal(ResponseError.EVENT_NOT_COMPLETED);
        bool isPaid = pass.book.Take(call, asked.index, asked.isPaid, call.Tables.ContentsConf!.playpassId);
        return new RSUserPlayPassRewardPacketBody
        {
            received = isPaid ? call.GiveAll(step.rewardId2, step.rewardCount2) : call.GiveAll(step.rewardId, step.rewardCount),
        };
    }

    [Tells]
    internal static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        PlayPass pass = Of(call);
        lobby.freePlayPass = [.. pass.book.free];
        lobby.paidPlayPass = [.. pass.book.paid];
        lobby.medalPlayPass = lobby.totalPlayPass = pass.medals;
        lobby.normalPlayPass = [.. pass.Next(call, StageModeType.Normal, call.Citizen.FinalStage), .. pass.Next(call, StageModeType.Hard, call.Citizen.HardStage)];
    }

    /// <summary>What the player reached in the month that is over and didn't take comes by mail, a letter for each kind.</summary>
    private void SendRest(Call call)
    {
        int own = call.Tables.ContentsConf!.playpassId;
        bool wasBought = call.Belongings.items.TryGetValue(own, out Holding? bought) && (bought.expire == 0 || bought.expire == end);
        List<(int Item, long Count)> rest = [];
        int needed = 0;
        foreach (PlayPassTable step in call.Tables.GetPlayPassTable(DateTimeOffset.FromUnixTimeSeconds(end - 1).Month) ?? [])
        {
            needed += step.medal;
            if (needed > medals)
                break;
            if (!book.free.Contains(step.index))
                rest.Add((step.rewardId, step.rewardCount));
            if (wasBought && !book.paid.Contains(step.index))
                rest.Add((step.rewardId2, step.rewardCount2));
        }
        foreach (var gifts in rest.GroupBy(gift => gift.Item, gift => gift.Count))
            call.Mail(gifts.Key, (int)gifts.Sum(), call.NameOf(own), DAYS_TO_TAKE);
    }

    private IEnumerable<PlayPassStageData> Next(Call call, StageModeType mode, short lastWon)
    {
        short next = (short)(lastWon + 1);
        if (next >= call.Tables.ContentsConf!.eventStart && next <= call.Tables.GetNormalMaxStage())
            yield return stages.TryGetValue(mode, out PlayPassStageData? play) && play.id == next ? play : new PlayPassStageData { id = next };
    }
}
