using Server.Player;
using Server.Store;

namespace Server.Account;

/// <summary>Tells whose account somebody would enter.</summary>
internal static class FindAccount
{
    /// <summary>Seconds in which somebody who asked to be forgotten can still return.</summary>
    public const long TIME_TO_RETURN = 7 * 24 * 60 * 60;

    [Operation("api/account/find", IsBare = true)]
    public static RSFindLoginPacketBody Find(Call call, RQFindLoginPacket asked)
    {
        LoginBook book = new(call.Database);
        Login login = Check(call, FindLogin(book, (LoginType)asked.loginType, asked.uid))
            ?? throw new Refusal(ResponseError.NOT_FOUND_UDID);
        // Nobody is shown a town that he then can't enter.
        if (asked.loginType == (short)LoginType.ID && !book.HasPlayed(login.Player, asked.udid))
            throw new Refusal(ResponseError.WRONG_DEVICE_ID);
        Citizen citizen = call.Citizens.Find(login.Player)!;
        long withdrawn = citizen.Get<Papers>().withdrawn;
        return new RSFindLoginPacketBody
        {
            loginType = (short)login.Kind,
            uid = login.Uid,
            userKey = citizen.Key,
            name = call.CallingOf(citizen),
            lv = (short)(citizen.FinalStage - Citizen.NO_STAGE),
            hardStage = citizen.HardStage,
            withdraw = (short)(withdrawn > 0 ? 1 : 0),
            withdrawDate = withdrawn > 0 ? withdrawn + TIME_TO_RETURN : 0,
            elsewhere = (short)(Session.IsElsewhere(call, citizen, asked.udid) ? 1 : 0),
        };
    }

    /// <summary>The same login, or none when its player was to be forgotten and the time to return has passed.</summary>
    public static Login? Check(Call call, Login? login)
    {
        if (login == null || call.Citizens.Find(login.Player) is not { } citizen)
            return null;
        if (citizen.Get<Papers>().withdrawn is var withdrawn && (withdrawn == 0 || call.Now < withdrawn + TIME_TO_RETURN))
            return login;
        call.Citizens.Remove(citizen.Key);
        return null;
    }

    private static Login? FindLogin(LoginBook book, LoginType kind, string uid) => kind switch
    {
        // Whoever names no way goes on as he last did on the device.
        LoginType.None => book.FindLast(uid) ?? FindOwn(book, uid),
        LoginType.DeviceID => FindOwn(book, uid) ?? book.FindLast(uid),
        LoginType.ID => book.Find(kind, PlayerId.Read(uid)),
        _ => book.Find(kind, uid),
    };

    /// <summary>The login of the device itself. What comes is its own id, from which its user id follows.</summary>
    private static Login? FindOwn(LoginBook book, string device) => book.Find(LoginType.DeviceID, LoginBook.UidOf(device));
}
