using Server.Requests;

namespace Server.Stage;

/// <summary>Pays for a stage that was won.</summary>
internal static class StageEnd
{
    private const short WON = 1;

    [Operation("api/stage/end", IsUnique = true)]
    public static RSStageEndPacketBody End(Call call, RQStageEndPacketBody asked)
    {
        OpenPlay play = call.Citizen.Get<OpenPlay>();
        if (!play.Is(asked.stageId, asked.mode) || call.Tables.GetStageTable(play.mode, play.stage) is not { } stage)
            throw new Refusal(ResponseError.STAGE_DONE);
        play.End();
        bool isWon = asked.result == WON;
        call.Citizen.Get<Road>().NoteResult(asked.stageId, isWon);
        RSStageEndPacketBody reply = new() { goldRate = 1 };
        if (!isWon)
            return reply;

        Winnings winnings = new(call, stage);
        winnings.PayRoad(asked.starScore, asked.leftCnt);
        reply.grade = winnings.Grade;
        reply.isFirstClear = (short)(winnings.IsFirst ? 1 : 0);
        reply.received = winnings.Received;
        return reply;
    }
}
