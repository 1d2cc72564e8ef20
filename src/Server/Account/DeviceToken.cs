namespace Server.Account;

/// <summary>With it a device proves for an hour that it spoke to this town. Its first part is the user id.</summary>
internal static class DeviceToken
{
    [Operation("api/account/device", IsBare = true)]
    public static RSAccountDevice Give(Call call, RQAccountDevice asked)
    {
        if (string.IsNullOrEmpty(asked.udid))
            throw new Refusal(ResponseError.NOT_FOUND_UDID);
        string text = $"{LoginBook.UidOf(asked.udid)}.{call.Now + TimeSpan.SecondsPerHour}";
        return new RSAccountDevice { token = $"{text}.{call.Seal.On(text)}" };
    }

    public static bool IsRight(Call call, string uid, string token) =>
        token.Split('.') is [var named, var until, var seal] && named == uid && call.Seal.IsOn($"{named}.{until}", seal)
        && long.TryParse(until, out long end) && call.Now < end;
}
