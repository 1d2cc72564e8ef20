/*
 * Copies the guild part of a lobby reply into GuildManager, comparing the state before and after
 * to notice a loss or an admission.
 */
namespace Game.Guilds;

/// <summary>What the lobby's reply tells of guilds.</summary>
internal static class GuildReplies
{
    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby)
    {
        GuildManager guilds = GuildManager.Instance;
        // Both are read before SetMyGuildData can overwrite the state, or neither change could be
        // seen afterwards.
        bool wasWaiting = guilds.mGuildJoinState == GuildManager.GuildJoinState.JOINWAIT, wasJoined = guilds.IsGuildJoined();
        guilds.SetMyGuildData(lobby.departmentData, (GuildManager.GuildJoinState)lobby.departmentState);
        // A loss noted earlier stays noted, even if this reply shows no change.
        guilds.IsSentAway |= wasJoined && !guilds.IsGuildJoined();
        guilds.mHeartHelpCoolTime = lobby.departmentheartRT;
        guilds.mIsJoinWait = lobby.departmentRequest;
        guilds.mIsExistRaidBoss = lobby.departmentRaid;
        guilds.mLastChatTime = lobby.deptChatTime;
        if (wasWaiting && guilds.IsGuildJoined())
            QuestManager.Instance.UpdateQuest(QuestSubType.JoinDepratment, 1, 0);
        UIEvent.Invoke<EventGuildBadgeRefresh>();
    }
}
