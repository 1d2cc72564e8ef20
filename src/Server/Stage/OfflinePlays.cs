using System.Security.Cryptography;
using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Stage;

/// <summary>
/// What was played without the town, in the order in which it happened. Stages and stars always count. Coins are paid for as
/// many plays as there can have been.
/// </summary>
[Section("offline")]
public sealed class OfflinePlays
{
    /// <summary>Machines that a player signs in with by turns. Of more, those are forgotten that have been away longest.</summary>
    private const int MOST_MACHINES = 8;

    /// <summary>
    /// Prints of the records that the last login of each machine brought. It brings them again when its reply was lost, with
    /// new ones behind them, and others may have signed in meanwhile.
    /// </summary>
    public List<Told> told = [];

    /// <summary>When any machine last brought some.</summary>
    public long heard;

    public sealed class Told
    {
        public string machine = "";
        public HashSet<string> prints = [];
    }

    /// <param name="machine">Where the records come from.</param>
    /// <param name="isNewcomer">
    /// Stages that somebody won before he had an account come as ends without a start, and cost and pay nothing but their stars.
    /// </param>
    internal static void Settle(Call call, string machine, StageLocalData[] records, bool isNewcomer)
    {
        OfflinePlays offline = call.Citizen.Get<OfflinePlays>();
        OpenPlay play = call.Citizen.Get<OpenPlay>();
        long now = call.Now;
        long away = Math.Max(0, now - Math.Max(call.Citizen.Visit, offline.heard));
        // Nobody knows how long a newcomer has played.
        long plays = isNewcomer ? records.Length : away / StageEnd.SHORTEST_PLAY;
        // Hearts grow here as they did there, unless that clock went wrong.
        long hearts = call.Tables.ContentsConf!.heartRegen is > 0 and var pace ? away / pace : 0;
        // No earlier than the last request: the day's counts would else begin anew.
        call.Now = Math.Min(call.Citizen.Visit, now);
        bool isFirst = true;
        foreach (StageLocalData record in offline.Hear(machine, records, now))
        {
            if (!CanBe(record) || call.Tables.GetStageTable((StageModeType)record.mode, record.stageId) is not { } stage)
                continue;
            // A record's time is only believed as far as it fits between the last one and now.
            call.Now = Math.Clamp(record.time, call.Now, now);
            bool isOpen = play.Is(record.stageId, record.mode);
            if (record.type == StageLocalData.START)
            {
                // When only the reply to a start was lost, the stage is already open and paid for.
                if (!isFirst || !isOpen)
                    Begin(call, stage, isOpen, ref hearts);
            }
            else if (record.endData is { } end)
            {
                if (isOpen)
                {
                    play.isUnpaid |= plays-- <= 0;
                    Pay(call, stage, end);
                }
                else if (isNewcomer && end.result == StageEndData.WON && stage is NormalStageTable or HardStageTable)
                    Remember(call, stage, end);
            }
            isFirst = false;
        }
        call.Now = now;
    }

    /// <summary>Notes what a machine tells.</summary>
    /// <returns>What it hadn't told before.</returns>
    private List<StageLocalData> Hear(string machine, StageLocalData[] records, long now)
    {
        HashSet<string> before = told.Find(it => it.machine == machine)?.prints ?? [], prints = [];
        List<StageLocalData> news = [];
        foreach (StageLocalData record in records)
        {
            string print = Convert.ToBase64String(SHA256.HashData(PacketCodec.Write(record)));
            if (prints.Add(print) && !before.Contains(print))
                news.Add(record);
        }
        told.RemoveAll(it => it.machine == machine);
        if (prints.Count > 0)
        {
            told.Add(new Told { machine = machine, prints = prints });
            heard = now;
        }
        if (told.Count > MOST_MACHINES)
            told.RemoveAt(0);
        return news;
    }

    /// <summary>The two roads can be played without the town. Errands and guests' stages begin with it, but their end may not have reached it.</summary>
    private static bool CanBe(StageLocalData record) => (StageModeType)record.mode is StageModeType.Normal or StageModeType.Hard
        || ((StageModeType)record.mode is StageModeType.Mission or StageModeType.Special && record.type == StageLocalData.END);

    /// <param name="isOpen">After a crash the same play goes on.</param>
    /// <param name="hearts">Those that can have grown meanwhile, and haven't been used yet.</param>
    private static void Begin(Call call, StageTableBase stage, bool isOpen, ref long hearts)
    {
        OpenPlay play = call.Citizen.Get<OpenPlay>();
        bool isPaid = isOpen && !play.isUnpaid;
        call.CountHearts();
        isPaid |= call.HasEndlessHearts || call.Belongings.CountOf((int)GoodsType.Heart) > 0 || hearts-- > 0;
        call.SpendHeart();
        play.Begin(call, stage);
        play.isUnpaid = !isPaid;
    }

    private static void Pay(Call call, StageTableBase stage, StageEndData end)
    {
        OpenPlay play = call.Citizen.Get<OpenPlay>();
        play.End();
        StageEnd.NoteResult(call, stage, end.result == StageEndData.WON);
        if (end.result != StageEndData.WON)
            return;
        StageEnd.Pay(call, stage, play, end.starScore, end.leftCnt);
        call.Report(QuestSubType.UseSkill, StageClaims.LimitSkills(end.skillUsedCnt, stage));
    }

    private static void Remember(Call call, StageTableBase stage, StageEndData end)
    {
        Citizen citizen = call.Citizen;
        short id = (short)stage.index;
        short grade = StagePay.Grade(stage.starScore, end.starScore);
        Road road = citizen.Get<Road>();
        short stars = StagePay.NewStars(grade, road.GradeOf(id));
        road.grades[id] = Math.Max(grade, road.GradeOf(id));
        if (stars > 0)
            call.Give((int)GoodsType.Star, stars);
        if (stage is HardStageTable)
            citizen.HardStage = Math.Max(citizen.HardStage, id);
        else
            citizen.FinalStage = Math.Max(citizen.FinalStage, id);
    }
}
