using Server.Events;
using Server.Requests;
using Server.Store;

namespace Server.Story;

/// <summary>The episodes that a player has seen.</summary>
[Section("films")]
public sealed class Films
{
    public List<int> seen = [];

    [Operation("api/ova/play")]
    internal static RSUserOVAPlaySavePacketBody NoteSeen(Call call, RQUserOVAPlaySavePacketBody asked)
    {
        if (call.Tables.FindNullableData<OvaTable>(asked.ovaId) is not { } film
            || call.Citizen.FinalStage - Citizen.NO_STAGE < film.stageLock)
            throw new Refusal(ResponseError.EVENT_NOT_COMPLETED);
        List<int> seen = call.Citizen.Get<Films>().seen;
        if (!seen.Contains(film.index))
            seen.Add(film.index);
        return new RSUserOVAPlaySavePacketBody { bingoEvent = Bingo.CardOf(call) };
    }

    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login) => login.ovaPlayed = [.. call.Citizen.Get<Films>().seen];
}
