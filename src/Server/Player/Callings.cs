using System.Globalization;
using Server.Account;
using Server.Guilds;
using Server.Store;

namespace Server.Player;

/// <summary>What players are called, and in which language.</summary>
internal static class Callings
{
    /// <summary>In the order of the buttons for them.</summary>
    internal static readonly string[] Languages = ["en", "ko", "ja", "es", "pt", "vi", "zh-Hans", "zh-Hant"];

    extension(Call call)
    {
        /// <summary>The place of the player's language among the buttons for it.</summary>
        public int Language => LanguageOf(call.Citizen);

        /// <summary>What others call a player. Who hasn't chosen a name has his number.</summary>
        public string CallingOf(Citizen citizen) => citizen.Name != "" ? citizen.Name : string.Format(
            CultureInfo.InvariantCulture, call.Tables.Own<ChatLine>().First(it => it.when == "nameless").In(LanguageOf(citizen)), citizen.Key);
    }

    private static int LanguageOf(Citizen citizen) => Math.Max(0, Array.IndexOf(Languages, citizen.Get<Papers>().language));
}
