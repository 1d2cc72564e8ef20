using Server.Player;

namespace Server.Passes;

/// <summary>Where nothing is sold for money, both passes belong to everybody.</summary>
internal static class OpenPasses
{
    extension(Call call)
    {
        public void OpenPassesForAll()
        {
            if (call.Options.SellsForMoney || call.Tables.ContentsConf is not { } rules)
                return;
            // They have no end: nobody could renew them.
            foreach (int pass in (int[])[rules.attendanceId, rules.playpassId])
                call.Belongings.items[pass] = new Holding { count = 1 };
        }
    }
}
