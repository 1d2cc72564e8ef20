/*
 * Carries one coupon code out and brings back the rewards, an empty array unless filled.
 */
namespace Shared.Packets;

/// <summary>Redeems a code.</summary>
public sealed class RQCouponUsePacketBody : PacketBody
{
    public string couponId = "";
}

public sealed class RSCouponUsePacketBody : PacketBody
{
    public RewardItem[] received = [];
}
