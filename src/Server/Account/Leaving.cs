using Server.Guilds;

namespace Server.Account;

/// <summary>Signing out, leaving for good, and thinking better of it.</summary>
internal static class Leaving
{
    [Operation("api/account/logout")]
    public static void SignOut(Call call) => call.Citizen.Get<Session>().isOpen = false;

    [Operation("api/user/withdraw")]
    public static void Withdraw(Call call)
    {
        Membership.Leave(call);
        call.Citizen.Get<Papers>().withdrawn = call.Now;
        SignOut(call);
    }

    [Operation("api/user/recover", IsBare = true)]
    public static void Return(Call call, RQUserRecoverPacket asked)
    {
        if (!Signature.IsRight(asked.sig, asked.SignedText(userKey: 0), Signature.Key))
            throw new Refusal(ResponseError.SIGNATURE_FAIL);
        LoginBook book = new(call.Database);
        Login known = book.Find((LoginType)asked.loginType, asked.uid) ?? throw new Refusal(ResponseError.NOT_FOUND_UDID);
        Login login = FindAccount.Check(call, known) ?? throw new Refusal(ResponseError.ALREADY_DELETE);
        call.Citizen = call.Citizens.Find(login.Player)!;
        call.Citizen.Get<Papers>().withdrawn = 0;
    }
}
