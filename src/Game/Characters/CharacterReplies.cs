namespace Game.Characters;

/// <summary>Which helpers the player has, and what draws cost him.</summary>
public static class CharacterReplies
{
    extension(WebManager)
    {
        public static void SetGachaTableWrapping(GachaConfigData[]? configs) =>
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetGachaConfigData);

        /// <summary>Takes all helpers. Somebody who has come without one that he owns gets the first.</summary>
        public static void SetCharacterInven(InvenChar[]? chars)
        {
            if (chars is not { Length: > 0 })
                return;
            Array.ForEach(chars, InventoryManager.Instance.SetCharacterItem);
            if (UserManager.Instance.GetInventoryItem(ItemType.Character, UserManager.Instance.GetBuddy()) == null)
                UserManager.Instance.SetEquip(GameTables.FIRST_HELPER);
            LocalModeManager.Instance.UpdateCharacter();
        }
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login)
    {
        WebManager.SetCharacterInven(login.chars);
        WebManager.SetGachaTableWrapping(login.gachaConfigs);
        UserManager.Instance.SetGachaInfo(login.freeGacha);
    }

    [Hears]
    private static void Hear(RSUserDetailPacketBody detail) => WebManager.SetCharacterInven(detail.chars);
}
