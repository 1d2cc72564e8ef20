using Bench;

namespace Tests.Server.Account;

public class CouponTests : TownTest
{
    [Theory]
    [InlineData(" pundlewick ", 0)]
    [InlineData("nonsense", 9004)]
    [InlineData("FIRSTSNOW", 9010)]
    public void ACodeHoldsOnceAndInItsTime(string code, int reply)
    {
        Visitor fern = new Visitor(world).SignIn();
        Assert.Equal(reply, (int)fern.CodeOf("api/coupon/use", new RQCouponUsePacketBody { couponId = code }));
        if (reply == 0)
            Assert.Equal(9005, (int)fern.CodeOf("api/coupon/use", new RQCouponUsePacketBody { couponId = code }));
    }
}
