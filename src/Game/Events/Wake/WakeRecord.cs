using static Shared.Packets.WakeCells;

namespace Game.Events.Wake;

/// <summary>A star guest of today, and whether his battery is in the clock.</summary>
public readonly record struct SpecialMissionEventData(SpecialMission mSpecialMission, bool isComplete)
{
    private const int CONTENT = 3;

    /// <summary>Whether the guest has charged a battery that can be taken.</summary>
    public bool IsCharged => !isComplete && mSpecialMission.grade >= CONTENT;
}

/// <summary>How awake the player's clock is, and what he asks there.</summary>
public static class WakeRecord
{
    extension(EventData? own)
    {
        internal bool HasWakeGift(int count) => own.GetEventFirstArryValueList(GIFTS).Contains(count);
    }

    extension(UserManager user)
    {
        /// <summary>Whether a battery waits, or a gift for those used so far.</summary>
        public bool ShowWakeBadge(EventData own) => user.GetEventWakeSpecialMissionEventData(own).Exists(guest => guest.IsCharged)
            || GameTableManager.Instance.Rows<EventWakeTable>().Any(gift => UIEventGift.Waits(own.last, gift.requireCount, own.HasWakeGift(gift.requireCount)));

        /// <summary>The star guests of today, with those first whose batteries were used. Empty until the server has told of them.</summary>
        /// <param name="arrived">Called when he tells of them later.</param>
        public List<SpecialMissionEventData> GetEventWakeSpecialMissionEventData(EventData? own, Action? arrived = null)
        {
            List<SpecialMissionEventData> guests = [];
            bool isLate = false;
            user.GetSpecialStageData((_, _, today) =>
            {
                List<long> used = own.GetEventFirstArryValueList(BATTERIES);
                guests.AddRange((today ?? []).Select(guest => new SpecialMissionEventData(guest, used.Contains(guest.id)))
                    .OrderByDescending(guest => guest.isComplete).ThenByDescending(guest => guest.mSpecialMission.grade));
                if (isLate && today != null)
                    arrived?.Invoke();
            });
            isLate = true;
            return guests;
        }
    }

    extension(WebManager web)
    {
        /// <summary>Puts the battery of a star guest into the clock.</summary>
        public void RequestEventWake(short stageId, Action<RSCallBackData>? callback) => web.SendEvent<RSEventWakePacketBody>(
            LimitedEvent.WAKE, "wake/gacha", new RQEventWakePacketBody { stageId = stageId }, callback);

        /// <summary>Takes the gift for a number of batteries.</summary>
        public void RequestEventWakeReward(short count, Action<RSCallBackData>? callback) => web.SendEvent<RSEventWakePacketBody>(
            LimitedEvent.WAKE, "wake/reward", new RQEventWakeRewardPacketBody { count = count }, callback);
    }
}
