using System.Globalization;
using Server.Contents;
using Server.Mail;
using Server.Player;
using Server.Store;

namespace Server.Account;

/// <summary>A code that brings a gift.</summary>
public sealed class Coupon : IWorldRow, IFaulty
{
    public static string File => "coupons.csv";

    /// <summary>Capitals don't matter.</summary>
    [Key] public string code = "";
    [RefersTo<ItemTable>] public int item;
    public int count;

    /// <summary>The last day on which it holds, such as 2026-01-31; empty when it has none.</summary>
    public string until = "";

    public string? Fault => code == "" || code != code.Trim() ? $"code: nobody can type '{code}'"
        : until != "" && LastDay == null ? $"until: '{until}' is no day such as 2026-01-31" : null;

    internal DateOnly? LastDay =>
        DateOnly.TryParseExact(until, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateOnly day) ? day : null;
}

/// <summary>The codes that a player has used.</summary>
[Section("coupons")]
public sealed class Coupons
{
    private const int TEXT_COUPON = 4800221;
    private const int DAYS_KEPT = 30;

    public List<string> used = [];

    [Operation("api/coupon/use")]
    internal static RSCouponUsePacketBody Use(Call call, RQCouponUsePacketBody asked)
    {
        string code = asked.couponId.Trim();
        Coupon coupon = call.Tables.Own<Coupon>().FirstOrDefault(it => it.code.Equals(code, StringComparison.OrdinalIgnoreCase))
            ?? throw new Refusal(ResponseError.COUPON_UNKNOWN);
        List<string> used = call.Citizen.Get<Coupons>().used;
        if (used.Contains(coupon.code))
            throw new Refusal(ResponseError.COUPON_USED);
        if (coupon.LastDay is { } last && call.Today > last.DayNumber - DateOnly.FromDateTime(DateTime.UnixEpoch).DayNumber)
            throw new Refusal(ResponseError.COUPON_EXPIRED);
        used.Add(coupon.code);
        return new RSCouponUsePacketBody { received = [call.Mail(coupon.item, coupon.count, TEXT_COUPON, DAYS_KEPT)] };
    }
}
