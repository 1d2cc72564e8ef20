using Server.Mail;
using Server.Player;

namespace Server.Shop;

/// <summary>Which of a player's gems were bought. He spends those first that he was given.</summary>
internal static class BoughtGems
{
    extension(Call call)
    {
        /// <summary>Things that were paid with money have come into the player's hands.</summary>
        public void NoteBought(int item, long count)
        {
            if (item == (int)GoodsType.Diamond)
                call.Belongings.boughtGems += count;
        }

        /// <summary>Whether what lies in a letter comes from a pack that was paid with money: it is named after it.</summary>
        public bool IsBought(Letter letter) => letter.title != 0 && call.Tables.Rows<ShopTable>().Any(
            row => row is { moneyType: (short)GoodsType.Cash, getType: Counter.BY_MAIL } && call.NameOf(row.itemId) == letter.title);
    }
}
