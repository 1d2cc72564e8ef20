namespace Game.Characters;

/// <summary>The ways to the player's helpers, and to new ones.</summary>
public static class CharacterDoors
{
    extension(UIUtils)
    {
        [Opens(Shortcuts.CHAR)]
        public static void CreateInvenUI() => UIUtils.OpenPage<UIWindowInven>();

        [Opens(Shortcuts.GACHA)]
        public static void CreateGachaUI() => UIUtils.WhenOnline(() => UIUtils.OpenPage<UIWindowGacha>());

        /// <summary>Lets a helper hatch. For one whom the player doesn't have there is nothing to see, and the caller goes on.</summary>
        /// <param name="gacha">1 when he was drawn, which has its own sounds.</param>
        public static void CreateGachaResult(int index, int gacha, Action? closeCallback)
        {
            if (InventoryManager.Instance.GetInventoryInfo<Character>(ItemType.Character, index) == null)
                closeCallback?.Invoke();
            else
                UIManager.Instance.OpenModalWindow<UIWindowGachaResult>(
                    new UIWindowGachaResultData { mCharacterIdnex = index, mGacha = gacha != 0, mCloseCallback = closeCallback });
        }
    }
}
