namespace Game.Lobby;

/// <summary>When the player was last greeted, and what waits for him to come.</summary>
public static class GreetingRecord
{
    private const string FIRST_LOGIN = "{0}_FirstLogin";

    private static Greeting Greeting => Greeting.Instance;

    extension(UserManager user)
    {
        /// <summary>Whether the player is in the lobby and everything there has greeted him.</summary>
        public bool IsAtRest => Greeting.IsInLobby && Greeting.IsOver;

        public int mRtGiftItem => Greeting.ReturnGift.Item;
        public int mRtGiftQty => Greeting.ReturnGift.Quantity;
        public bool IsExistReturnGift => user is { mRtGiftItem: >= 1, mRtGiftQty: > 0 };
        public List<RewardItem> mReceivedItems => Greeting.Received;

        public void ShowExistReturnGiftUI() => Greeting.Begin();

        public void SetReturnGift(int item, int quantity) => Greeting.ReturnGift = (item, quantity);
        public void SetReceivedItems(RewardItem[]? receiveds) => Greeting.Received = [.. receiveds ?? []];

        /// <summary>Puts what came meanwhile into the bag. The lobby still shows it.</summary>
        public void SetInventoryReceivedItems()
        {
            foreach (RewardItem item in Greeting.Received)
                InventoryManager.Instance.ItemQuantityChange(item);
        }

        /// <summary>Whether the player is here for the first time on this day of his. It counts as seen from then on.</summary>
        public bool IsTodayFirstLogin()
        {
            string last = LocalPrefs.HasKey(user.FirstLoginKey) ? LocalPrefs.GetStringFromKey(user.FirstLoginKey) : "0";
            DateTime today = ServerClock.PlayersTime;
            if (!long.TryParse(last, out long seconds) || ServerClock.ToDate(seconds).Date >= today.Date)
                return false;
            user.SetPlayerFirstLogin(ServerClock.ToSeconds(today));
            return true;
        }

        public void SetPlayerFirstLogin(long Time) => LocalPrefs.SetStringFromKey(user.FirstLoginKey, $"{Time}");

        private string FirstLoginKey => LocalPrefs.GetKey(FIRST_LOGIN, user.GetUserKey());
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login) => UserManager.Instance.SetReturnGift(login.rtGiftItem, login.rtGiftQty);

    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby)
    {
        UserManager.Instance.SetReceivedItems(lobby.heartreceived);
        if (InventoryManager.IsReady)
            UserManager.Instance.SetInventoryReceivedItems();
    }
}
