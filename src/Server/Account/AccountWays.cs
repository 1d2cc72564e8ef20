using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Account;

/// <summary>The ways in which a player can sign in, and one more of them.</summary>
internal static class AccountWays
{
    private const short NOBODY = -1;

    [Operation("api/account/all")]
    public static RSAccountAllPacketBody List(Call call) => new()
    {
        accounts =
        [
            .. new LoginBook(call.Database).Of(call.Citizen.Key)
                .Select(it => new AccountData { loginType = (short)it.Kind, uid = it.Uid, lv = LevelOf(call.Citizen) }),
        ],
    };

    [Operation("api/account/link")]
    public static RSAccountLinkPacketBody Link(Call call, RQBAccountLinkPacket asked)
    {
        if (!LogIn.IsProven(call, (LoginType)asked.link, asked.uid, asked.token))
            throw new Refusal(ResponseError.NOT_VERIFIED_ACCOUNT);
        LoginBook book = new(call.Database);
        if (FindAccount.Check(call, book.Find((LoginType)asked.link, asked.uid)) is not { } known)
        {
            book.Add(new Login(asked.link, asked.uid, call.Citizen.Key));
            call.Report(QuestSubType.AccountLink);
            return new RSAccountLinkPacketBody { lv = NOBODY };
        }
        Citizen owner = known.Player == call.Citizen.Key ? call.Citizen : call.Citizens.Find(known.Player)!;
        return new RSAccountLinkPacketBody { lv = owner == call.Citizen ? NOBODY : LevelOf(owner), name = call.CallingOf(owner) };
    }

    private static short LevelOf(Citizen citizen) => (short)(citizen.FinalStage - Citizen.NO_STAGE);
}
