namespace Shared.Packets;

/// <summary>What the server says about a draw, over its row in the table.</summary>
public struct GachaConfigData
{
    public int id;
    public int probability;
    public int eventProb;

    /// <summary>When the second probability counts, in server seconds.</summary>
    public long begin;
    public long end;
}
