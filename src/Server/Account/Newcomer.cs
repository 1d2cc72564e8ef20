using Server.Player;
using Server.Quests;
using Server.Store;

namespace Server.Account;

/// <summary>Welcomes somebody who has never been here.</summary>
internal static class Newcomer
{
    public static Citizen Welcome(Call call, RQLoginPacket asked)
    {
        Citizen citizen = call.Citizen = call.Citizens.Add(call.Now);
        citizen.Get<Papers>().joined = call.Now;
        Profile profile = citizen.Get<Profile>();
        profile.timeZone = asked.timeZone.Shorten();
        profile.timeGap = TimeZones.GapOf(profile.timeZone, call.Now);
        call.Belongings.heartsSince = call.Now;
        foreach (StartGift gift in call.Tables.Own<StartGift>())
        {
            call.Give(gift.item, gift.count);
            if (gift.level > 0)
                call.Belongings.helpers[(short)gift.item].level = gift.level;
        }
        // Nobody earns a reward by being here.
        QuestBook quests = citizen.Get<QuestBook>();
        quests.once = new QuestBook.Progress();
        quests.daily = new QuestBook.Progress();
        return citizen;
    }
}
