using Server.Player;

namespace Server.Account;

/// <summary>To which notices a player agrees, and where they reach him.</summary>
internal static class Notices
{
    [Operation("api/user/push/agree")]
    public static void Agree(Call call, RQBPushAgree asked)
    {
        Papers papers = call.Citizen.Get<Papers>();
        papers.push = asked.push > 0 ? call.Now : 0;
        papers.nightPush = asked.night > 0 ? call.Now : 0;
        papers.raidPush = asked.raid > 0 ? call.Now : 0;
    }

    [Operation("api/user/token")]
    public static void NoteToken(Call call, RQUserToken asked) => call.Citizen.Get<Papers>().pushToken = asked.token.Shorten();
}
