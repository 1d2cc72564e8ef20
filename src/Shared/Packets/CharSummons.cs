namespace Shared.Packets;

/// <summary>Puts pieces together to a helper.</summary>
public sealed class RQBCharSummonsPacketBody : PacketBody
{
    public short type;

    /// <summary>The pieces, and whom they make; 0 for anybody.</summary>
    public short pieceId;
    public short charId;
}

public sealed class RSCharSummonsPacketBody : PacketBody
{
    /// <summary>Pieces that are left.</summary>
    public InvenPiece? piece;
    public RewardItem[] received = [];
}
