using Server.Player;
using Server.Store;

namespace Server.Ads;

/// <summary>How many adverts a player has watched today, by what they give.</summary>
[Section("adverts")]
public sealed class AdvertBook
{
    public long day;
    public short quests;
    public short continues;
    public short boosters;
    public short scores;
    public short gold;
    public short pieces;
}

internal static class Adverts
{
    public delegate ref short Purpose(AdvertBook book);

    extension(Call call)
    {
        /// <summary>Today's adverts.</summary>
        public AdvertBook AdvertsToday
        {
            get
            {
                AdvertBook book = call.Citizen.Get<AdvertBook>();
                if (book.day == call.Today)
                    return book;
                book.day = call.Today;
                book.quests = book.continues = book.boosters = book.scores = book.gold = book.pieces = 0;
                return book;
            }
        }

        /// <summary>Takes over how many continues were watched today when the town heard only of some.</summary>
        public void NoteContinues(short watched) => call.AdvertsToday.continues = Math.Max(call.AdvertsToday.continues, watched);

        /// <summary>Counts an advert; refuses when there were as many today as there can be.</summary>
        /// <returns>How many there were, with this one.</returns>
        public short UseAdvert(Purpose purpose, int most)
        {
            ref short used = ref purpose(call.AdvertsToday);
            return used < most ? ++used : throw new Refusal(ResponseError.PURCHASED_LIMIT);
        }
    }

    [Tells]
    public static void Tell(Call call, RSLoginPacketBody login)
    {
        AdvertBook book = call.AdvertsToday;
        login.adreward = new AdRewardData
        {
            expire = call.Midnight, dailyQuestCnt = book.quests, stageContCnt = book.continues, stageBoosterCnt = book.boosters,
            stageScoreCnt = book.scores, stageGoldCnt = book.gold, charPieceCnt = book.pieces,
        };
    }
}
