using static Shared.Packets.CapsuleCells;

namespace Game.Events.Capsules;

/// <summary>What the player did at the capsule machine today, and what he asks there.</summary>
public static class CapsuleRecord
{
    /// <summary>The others follow it.</summary>
    internal const int FIRST = 1001;

    // The bar stands at the last of them when all are done.
    private const int LAST_STEP = 2;

    /// <summary>How many skills each turn takes.</summary>
    internal static int[] Needed => GameTableManager.Instance.ContentsConf?.eCapsuleRequire ?? [];

    extension(EventData? own)
    {
        internal int SkillsUsed => (short)own.GetEventValue(COUNTS, SKILLS);
        internal int TurnsBySkill => (short)own.GetEventValue(COUNTS, BY_SKILL);
        internal int TurnsByAdvert => (short)own.GetEventValue(COUNTS, BY_ADVERT);

        /// <summary>From 0; the last one stays when its capsule has been drawn.</summary>
        internal int CapsuleStep => Math.Min(own.TurnsBySkill, LAST_STEP);

        /// <summary>The skills that this step takes.</summary>
        internal int SkillsNeeded => Needed.ElementAtOrDefault(own.CapsuleStep);

        /// <summary>In the last step none beyond those that it takes.</summary>
        internal int SkillsShown => own.CapsuleStep < LAST_STEP ? own.SkillsUsed : Math.Min(own.SkillsUsed, own.SkillsNeeded);

        internal bool CanTurn => own.TurnsBySkill < Needed.Length && own.SkillsNeeded > 0 && own.SkillsUsed >= own.SkillsNeeded;

        internal bool HasOpened(int capsule) => own.GetEventFirstArryValueList(OPENED).Contains(capsule);
    }

    extension(UserManager user)
    {
        /// <summary>Whether the knob can be turned.</summary>
        public bool ShowCapsuleBadge(EventData own) => own.CanTurn;
    }

    extension(WebManager web)
    {
        /// <param name="type">As <see cref="RQEventCapsulePacketBody.type"/>.</param>
        /// <param name="no">Which draw of the day it is, from 1.</param>
        public void RequestEventCapsule(short type, short no, Action<RSCallBackData>? callback) => web.SendEvent<RSEventCapsulePacketBody>(
            LimitedEvent.CAPSULE, "capsule/gacha", new RQEventCapsulePacketBody { type = type, no = no }, callback);
    }
}
