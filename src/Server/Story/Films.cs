/*
 * Keeps which episodes a player has seen and pays their gifts on the first viewing. NoteSeen
 * checks the episode, adds it to the player's section and gives what the matching FilmGift rows
 * name; Tell sends the list at login.
 */
using Server.Contents;
using Server.Events;
using Server.Player;
using Server.Store;

namespace Server.Story;

/// <summary>What an episode brings when it is seen for the first time.</summary>
public sealed class FilmGift : IWorldRow
{
    public static string File => "film_gifts.csv";

    /// <summary>The episode.</summary>
    [RefersTo<OvaTable>] public int film;
    [RefersTo<ItemTable>] public int item;
    public int count;
}

/// <summary>The episodes that a player has seen.</summary>
[Section("films")]
public sealed class Films
{
    public List<int> seen = [];

    [Operation("api/ova/play")]
    internal static RSUserOVAPlaySavePacketBody NoteSeen(Call call, RQUserOVAPlaySavePacketBody asked)
    {
        // With a stageLock of 20 the player passes once FinalStage less NO_STAGE is 20 or more. An
        // unknown episode gets the same refusal.
        if (call.Tables.FindNullableData<OvaTable>(asked.ovaId) is not { } film
            || call.Citizen.FinalStage - Citizen.NO_STAGE < film.stageLock)
            throw new Refusal(ResponseError.EVENT_NOT_COMPLETED);
        RSUserOVAPlaySavePacketBody reply = new() { bingoEvent = Bingo.CardOf(call) };
        List<int> seen = call.Citizen.Get<Films>().seen;
        // Asking again still succeeds, but returns before the gifts, so they come once.
        if (seen.Contains(film.index))
            return reply;
        seen.Add(film.index);
        reply.received = [.. call.Tables.Own<FilmGift>().Where(gift => gift.film == film.index).SelectMany(gift => call.GiveAll(gift.item, gift.count))];
        return reply;
    }

    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login) => login.ovaPlayed = [.. call.Citizen.Get<Films>().seen];
}
