namespace Game.Player;

/// <summary>Parts of the player that come with several replies.</summary>
public static class PlayerReplies
{
    private const short FIRST_HELPER = 100;

    extension(WebManager)
    {
        public static void SetAttendData(short isNew, int currentDayIndex, int total, int sequential, long nexTime)
        {
            UserManager user = UserManager.Instance;
            user.SetNewConnectAttend(isNew);
            user.SetConnectAttendIndex(currentDayIndex);
            user.SetTotalAttend(total);
            user.SetConAttend(sequential);
            user.SetAttendNextTime(nexTime);
        }

        public static void SetShopTableWrapping(ShopLimit[]? limits, ShopConfigData[]? configs)
        {
            GameTableManager.Instance.SetLimitData(limits);
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetShopConfigData);
        }

        public static void SetGachaTableWrapping(GachaConfigData[]? configs) =>
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetGachaConfigData);

        public static void SetItemTableWrapping(ItemConfigData[]? configs) =>
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetItemConfigData);

        public static void SetThemeTableWrapping(ThemeConfigData[]? configs) =>
            Array.ForEach(configs ?? [], GameTableManager.Instance.SetThemeConfigData);

        public static void SetBattlePassAllInfo(List<short> free, List<short> paid)
        {
            UserManager.Instance.SetAttendList(isFree: true, free);
            UserManager.Instance.SetAttendList(isFree: false, paid);
        }

        public static void SetQuestDaily(long[]? expire, int[][]? indexArry)
        {
            UserManager.Instance.SetQuestExpire(expire);
            if (indexArry is { Length: > 0 })
                QuestManager.Instance.mMissionData = indexArry;
        }

        public static void SetQuestAllData(QuestData[]? quests)
        {
            if (quests is { Length: > 0 })
                QuestManager.Instance.SetAchievements(quests);
        }

        /// <summary>Takes all helpers. Somebody who has come without one that he owns gets the first.</summary>
        public static void SetCharacterInven(InvenChar[]? chars)
        {
            if (chars is not { Length: > 0 })
                return;
            Array.ForEach(chars, InventoryManager.Instance.SetCharacterItem);
            if (UserManager.Instance.GetInventoryItem(ItemType.Character, UserManager.Instance.GetBuddy()) == null)
                UserManager.Instance.SetEquip(FIRST_HELPER);
            LocalModeManager.Instance.UpdateCharacter();
        }

        public static void SetItemInven(InvenItem[]? items) => InventoryManager.Instance.SetItemAll(items);

        public static void SetSubMissionData(long expire, SubMission[]? today, SubMission[]? tomorrow) =>
            LobbyBGManager.Instance.ReceiveSubMissions(expire, today, tomorrow);
    }
}
