namespace Shared.Packets;

/// <summary>How far the player is in all of his quests.</summary>
public sealed class RSQuestListAllPacketBody : PacketBody
{
    public QuestData[] quests = [];
}
