using Server.Quests;
using Server.Store;

namespace Server.Player;

/// <summary>What a player changes about himself.</summary>
internal static class ProfileChanges
{
    [Operation("api/user/avatar")]
    public static void ChangeAvatar(Call call, RQUserAvatarPacketBody asked) => call.Citizen.Get<Profile>().avatar = Owned(call, asked.charId);

    [Operation("api/user/buddy")]
    public static RSUserBuddyPacketBody ChangeHelper(Call call, RQUserBuddyPacketBody asked)
    {
        short helper = call.Citizen.Get<Profile>().buddy = Owned(call, asked.charId);
        return new RSUserBuddyPacketBody { buddies = [helper] };
    }

    [Operation("api/user/memo")]
    public static void ChangeMemo(Call call, RQUserMemoPacketBody asked) => call.Citizen.Get<Profile>().memo = asked.memo.Clean();

    [Operation("api/user/name/change")]
    public static RSUserNameChangePacketBody ChangeName(Call call, RQBUserNameChangePacketBody asked)
    {
        string name = asked.name.Trim();
        if (!call.IsGoodName(name) || call.Citizens.IsTaken(name, by: call.Citizen.Key))
            throw new Refusal(ResponseError.UNAVAILABLE_NICKNAME);
        Profile profile = call.Citizen.Get<Profile>();
        if (profile.nameChanges >= call.Tables.ContentsConf!.nameChangeFreeCount)
            call.Take((int)GoodsType.Diamond, call.Tables.ContentsConf.nameChangeCost);
        profile.nameChanges++;
        call.Citizen.Name = name;
        call.Report(QuestSubType.EnterName);
        return new RSUserNameChangePacketBody
        {
            nameCnt = profile.nameChanges, diamond = call.Belongings.CountOf((int)GoodsType.Diamond),
        };
    }

    [Operation("api/user/timezone")]
    public static RSUserTimeZonePacketBody ChangeTimeZone(Call call, RQUserTimeZonePacketBody asked)
    {
        Profile profile = call.Citizen.Get<Profile>();
        long wait = call.Tables.ContentsConf!.timezoneChange * TimeSpan.SecondsPerDay;
        if (profile.timeZoneChanged > 0 && call.Now < call.Sane(profile.timeZoneChanged, wait) + wait)
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        profile.timeZone = asked.timeZone.Shorten();
        profile.timeGap = TimeZones.GapOf(profile.timeZone, call.Now);
        profile.timeZoneChanged = call.Now;
        return new RSUserTimeZonePacketBody { timeGap = profile.timeGap, tzTime = profile.timeZoneChanged };
    }

    [Operation("api/user/tutorial")]
    public static void NoteLessons(Call call, RQUserTutorialSavePacketBody asked) => call.Citizen.Get<Profile>().NoteLessons(asked.tutorials);

    private static short Owned(Call call, short helper) => call.Belongings.helpers.ContainsKey(helper)
        ? helper
        : throw new Refusal(ResponseError.YOU_DONT_HAVE_CHARACTER);
}
