/*
 * Copies a player's progress into the replies for login, the lobby and the list of won stages.
 * Final and hard stage come from the Citizen, stars and defeats from his Road section; neither is
 * changed here.
 */
using Server.Store;

namespace Server.Stage;

internal static class RoadNews
{
    [Tells]
    public static void Tell(Call call, RSLoginPacketBody login)
    {
        Road road = call.Citizen.Get<Road>();
        login.finalStage = call.Citizen.FinalStage;
        login.hardStage = call.Citizen.HardStage;
        login.consDefeats = road.defeats;
        login.consDefStage = road.defeatStage;
        login.exp = road.Experience;
    }

    [Tells]
    public static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        lobby.finalStage = call.Citizen.FinalStage;
        lobby.hardStage = call.Citizen.HardStage;
        lobby.hardOn = IsHardOpen(call);
        lobby.clearedStages = Won(call);
    }

    [Operation("api/stage/cleared")]
    public static RSStageClearedPacketBody List(Call call) => new()
    {
        finalStage = call.Citizen.FinalStage, hardStage = call.Citizen.HardStage, hardOn = IsHardOpen(call), stages = Won(call),
    };

    /// <summary>
    /// 1 once FinalStage has reached GetNormalMaxStage, 0 before.
    /// </summary>
    private static short IsHardOpen(Call call) => (short)(call.Citizen.FinalStage >= call.Tables.GetNormalMaxStage() ? 1 : 0);

    // The game takes a missing one for three stars, so all are told.
    private static StageCleared[] Won(Call call)
    {
        // NO_STAGE is one below FIRST_STAGE, so the difference is the number of stages won: none
        // gives an empty list. A stage without recorded stars is told with grade 0.
        Road road = call.Citizen.Get<Road>();
        return
        [
            .. Enumerable.Range(GameTables.FIRST_STAGE, call.Citizen.FinalStage - Citizen.NO_STAGE)
                .Select(stage => new StageCleared { stageId = (short)stage, grade = road.GradeOf((short)stage) }),
        ];
    }
}
