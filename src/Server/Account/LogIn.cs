using Server.Ads;
using Server.Player;
using Server.Stage;
using Server.Store;

namespace Server.Account;

/// <summary>Lets a player in, takes over what he played without the town, and tells him everything about himself.</summary>
internal static class LogIn
{
    [Operation("api/account/login", IsBare = true)]
    public static RSLoginPacketBody Enter(Call call, RQLoginPacket asked)
    {
        var kind = (LoginType)asked.loginType;
        string uid = kind == LoginType.ID ? PlayerId.Read(asked.uid) : asked.uid;
        LoginBook book = new(call.Database);
        Login? login = FindAccount.Check(call, book.Find(kind, uid));
        bool isNewcomer = login == null;
        if (!IsProven(call, kind, uid, asked.token) && (login == null || !book.HasPlayed(login.Player, asked.udid)))
            throw new Refusal(isNewcomer && kind == LoginType.ID ? ResponseError.NOT_FOUND_UDID : ResponseError.WRONG_DEVICE_ID);

        if (login == null)
        {
            Citizen citizen = Newcomer.Welcome(call, asked);
            book.Add(new Login((long)LoginType.ID, PlayerId.Make(), citizen.Key));
            login = new Login((long)kind, uid, citizen.Key);
            book.Add(login);
        }
        else
            call.Citizen = call.Citizens.Find(login.Player)!;
        Papers papers = call.Citizen.Get<Papers>();
        if (papers.withdrawn > 0)
            throw new Refusal(ResponseError.ACCOUNT_WITHDRAW);
        papers.country = asked.country.Shorten();
        papers.language = asked.language.Shorten();
        book.NoteDevice(asked.udid, login, call.Now);

        Profile profile = call.Citizen.Get<Profile>();
        // Zones change their clocks in summer.
        profile.timeGap = TimeZones.GapOf(profile.timeZone, call.Now);
        profile.NoteLessons(asked.tutorials);
        OfflinePlays.Settle(call, asked.udid, asked.localLogs ?? [], isNewcomer);
        call.NoteContinues(asked.adContUsed);

        string session = Session.Begin(call, asked.udid);
        RSLoginPacketBody reply = Everything<RSLoginPacketBody>.Tell(call);
        reply.isJoin = (short)(isNewcomer ? 1 : 0);
        reply.sessionId = session;
        reply.pid = book.Of(call.Citizen.Key).First(it => it.Kind == (long)LoginType.ID).Uid;
        return reply;
    }

    /// <summary>Whether the token shows that the user id is the sender's own.</summary>
    public static bool IsProven(Call call, LoginType kind, string uid, string? token) => !string.IsNullOrEmpty(token) && kind switch
    {
        LoginType.DeviceID or LoginType.Tester => DeviceToken.IsRight(call, uid, token),
        LoginType.GooglePlay => SignInProof.UserIdOfSecret(token) == uid,
        _ => false,
    };
}
