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
        public void SpendHeart()
        {
            if (!call.HasEndlessHearts)
                call.Note(call.Regen.Spend((int)call.Belongings.CountOf(HEART), call.HeartsSince, call.Now));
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
