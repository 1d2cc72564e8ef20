namespace Shared.Packets;

/// <summary>Brings back an account that was about to be deleted. Sent without an envelope, so it carries its own signature.</summary>
public sealed class RQUserRecoverPacket : PacketBody
{
    public short loginType;
    public string uid = "";
    public string version = "";
    public string sig = "";

    // Nobody is signed in yet, so no player stands for it.
    public override string SignedText(long userKey) => $"{loginType}.{uid}";
}
