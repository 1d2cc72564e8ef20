using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Stage;

/// <summary>The stage that a player is in. There is only one: whoever begins another has lost it.</summary>
[Section("play")]
public sealed class OpenPlay
{
    /// <summary>0 when he is in none.</summary>
    public short stage;
    public StageModeType mode;
    public int errand;

    /// <summary>There can't have been a heart or the time for it, so it earns no coins.</summary>
    public bool isUnpaid;

    /// <summary>The guild's boss that is fought; 0 without one.</summary>
    public long boss;

    /// <summary>What it had left when the fight began.</summary>
    public long bossLife;
    public long since;

    /// <summary>Hearts were endless when it began, so it has none to give back.</summary>
    public bool isFree;

    // What was paid for on the way.
    public short continues;
    public short skillCharges;
    public short hammers;

    /// <summary>What can hit without a move.</summary>
    public int Helps => skillCharges + hammers;

    public bool Is(short id, short kind) => stage != 0 && stage == id && (short)mode == kind;

    /// <summary>Nothing is left of the play before.</summary>
    internal void Begin(Call call, StageTableBase table)
    {
        (stage, mode, since) = ((short)table.index, table.Mode, call.Now);
        isFree = call.HasEndlessHearts;
        isUnpaid = false;
        errand = 0;
        boss = bossLife = 0;
        continues = skillCharges = hammers = 0;
    }

    /// <summary>
    /// Takes the heart that it costs. A fight against a guild's boss can't be taken up again after a crash, so it pays when it
    /// ends: one that never does has cost nothing.
    /// </summary>
    internal void TakeHeart(Call call)
    {
        if (!isFree)
            call.SpendHeart(since);
        call.Report(QuestSubType.UseMoney, condition: (int)GoodsType.Heart);
    }

    public void End() => stage = 0;
}
