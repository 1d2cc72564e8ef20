namespace Shared.Packets;

/// <summary>Another player, in any of the lists of friends.</summary>
public sealed class FriendData : PacketBody
{
    /// <summary>The best normal stage.</summary>
    public short lastStage;
    public short hardStage;

    /// <summary>A helper.</summary>
    public short avatar;

    /// <summary>That helper's level.</summary>
    public short charlv;

    /// <summary>The player's user key.</summary>
    public long friendKey;

    /// <summary>When he was last here.</summary>
    public long lastTime;

    /// <summary>When the friendship, invitation or request began.</summary>
    public long time;

    /// <summary>When the signed-in player last sent a heart.</summary>
    public long sent;

    /// <summary>When a heart last came from there.</summary>
    public long received;

    /// <summary>When an invitation lapses.</summary>
    public long expire;
    public string name = "";
    public long facebook;

    /// <summary>The guild; 0 without one.</summary>
    public long departmentId;
    public short departmentType;
}
