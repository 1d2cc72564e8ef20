namespace Shared.Packets;

/// <summary>What the server says of the chances of an item in the draws of helpers.</summary>
public struct GachaConfigData
{
    public int id;
    public int probability;

    /// <summary>Above 0 it takes the place of the chance between the two moments, in server seconds.</summary>
    public int eventProb;
    public long begin;
    public long end;
}
