namespace Server.Player;

/// <summary>What a stage costs. They come back with time, and for some time they can be endless.</summary>
public static class Hearts
{
    private const int HEART = (int)GoodsType.Heart;
    private const short ENDLESS = 1;

    extension(Call call)
    {
        public bool HasEndlessHearts => call.Belongings.items.Any(it => it.Value.expire > call.Now
            && call.Tables.FindNullableData<ItemTable>(it.Key) is { effect: ENDLESS });

        private HeartRegen Regen => new(call.Tables.ContentsConf!.heartMax, call.Tables.ContentsConf.heartRegen);

        /// <summary>Adds the hearts that have come back until now.</summary>
        public void CountHearts() => call.Note(call.Regen.At((int)call.Belongings.CountOf(HEART), call.HeartsSince, call.Now));

        /// <summary>Takes one, if there is one and they aren't endless.</summary>
        /// <param name="moment">Since when another one grows for it, if not just now.</param>
        public void SpendHeart(long? moment = null) => call.Note(call.HeartsAfterOne(moment));

        /// <summary>What would be left then.</summary>
        public HeartCount HeartsAfterOne(long? moment = null)
        {
            (int hearts, long since, long now) = ((int)call.Belongings.CountOf(HEART), call.HeartsSince, moment ?? call.Now);
            return call.HasEndlessHearts ? new HeartCount(hearts, since, Wait: 0) : call.Regen.Spend(hearts, since, now);
        }

        private long HeartsSince => call.Sane(call.Belongings.heartsSince, call.Regen.SecondsPerHeart);

        private void Note(HeartCount count)
        {
            call.Belongings.heartsSince = count.Since;
            if (call.Belongings.items.TryGetValue(HEART, out Holding? hearts))
                hearts.count = count.Hearts;
            else
                call.Belongings.items[HEART] = new Holding { count = count.Hearts };
        }
    }
}
