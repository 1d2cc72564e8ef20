using Server.Requests;
using Server.Store;

namespace Server.Player;

/// <summary>What players ask about themselves and about others.</summary>
internal static class Questions
{
    [Operation("api/user/asset")]
    public static RSUserAssetPacketBody TellDiamonds(Call call) => new() { diamond = call.Belongings.CountOf((int)GoodsType.Diamond) };

    [Operation("api/user/find")]
    public static RSUserFindPacketBody Find(Call call, RQUserFindPacketBody asked)
    {
        Citizen found = call.Citizens.FindByName(asked.name) ?? throw new Refusal(ResponseError.USER_NOT_FOUND);
        short helper = found.Get<Profile>().buddy;
        return new RSUserFindPacketBody
        {
            friendKey = found.Key, name = found.Name, lastStage = found.FinalStage, lastTime = found.Visit,
            buddy = helper, buddyLv = found.Get<Belongings>().helpers.TryGetValue(helper, out Helper? grown) ? grown.level : (short)0,
        };
    }
}
