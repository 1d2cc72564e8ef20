/*
 * Passes the items of a login or detail reply to the inventory, and a login's item configs to the
 * game tables.
 */
namespace Game.Player;

/// <summary>What the player owns apart from helpers.</summary>
public static class PlayerReplies
{
    extension(WebManager)
    {
        // Null counts as an empty list: no config is set and the tables stay as they are.
        public static void SetItemTableWrapping(ItemConfigData[]? configs) =>
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetItemConfigData);

        public static void SetItemInven(InvenItem[] items) => InventoryManager.Instance.SetItemAll(items);
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login)
    {
        WebManager.SetItemInven(login.items);
        WebManager.SetItemTableWrapping(login.itemConfigs);
    }

    [Hears]
    private static void Hear(RSUserDetailPacketBody detail) => WebManager.SetItemInven(detail.items);
}
