/*
 * Turns a request into a reply by passing it through its checks and then its operation. Answer
 * runs Admit inside database.Try and maps a Refusal to its code and other errors to SYSTEM_ERROR,
 * but lets those through that Copies.IsBroken picks out. Admit checks the version and builds the
 * Call that the later steps share; bare operations go straight to Perform, the others through
 * PerformOnce. The citizens, the repeats and the operations use one connection.
 */
using Server.Account;
using Server.Contents;
using Server.Store;

namespace Server.Requests;

/// <summary>What each request has to pass before it reaches its operation, in this order.</summary>
internal sealed class Gates(WorldOptions options, WorldTables tables, Database database)
{
    private readonly Seal seal = new(database.Connection);
    private readonly Citizens citizens = new(database.Connection);
    private readonly Repeats repeats = new(database.Connection);

    public static Reply Refuse(ResponseError code, PacketBody? body = null) => Write((int)code, body);

    public Reply Answer(Request request)
    {
        try
        {
            return database.Try(() => Admit(request));
        }
        catch (Refusal refusal)
        {
            return Refuse(refusal.Code, refusal.Body);
        }
        catch (Exception error) when (!Copies.IsBroken(error))
        {
            options.Log($"{request.Operation.Path} failed. {Trouble.Describe(error)}");
            return Refuse(ResponseError.SYSTEM_ERROR);
        }
    }

    /// <summary>
    /// The first value stays 200 for refusals too; the outcome is in the packet's code, where 0
    /// means success.
    /// </summary>
    private static Reply Write(int code, PacketBody? body) =>
        new(200, PacketCodec.Write(new RSPacket<PacketBody> { code = code, body = body }));

    private Reply Admit(Request request)
    {
        if (request.Envelope.version != World.Version)
            throw new Refusal(ResponseError.VERSION_WRONG);
        Call call = new()
        {
            Database = database.Connection, Tables = tables, Options = options, Seal = seal, Citizens = citizens,
            Now = options.Time.GetUtcNow().ToUnixTimeSeconds(),
        };
        Reply reply = request.Operation.IsBare ? Perform(request, call) : PerformOnce(request, call);
        if (call.HasCitizen)
            citizens.NoteVisit(call.Citizen, call.Now);
        return reply;
    }

    private Reply PerformOnce(Request request, Call call)
    {
        PacketBase envelope = request.Envelope;
        call.Citizen = Session.Recognise(call, envelope);
        if (request.Body.SignedText(envelope.userKey) is { } signed && !Signature.IsRight(envelope.sig, signed, Signature.Key))
            throw new Refusal(ResponseError.SIGNATURE_FAIL);
        byte[] print = request.Print();
        // A kept reply goes out without Session.Admit or the operation. For a unique operation
        // player and print must match, for others the envelope's no as well.
        if (repeats.Find(envelope, print, request.Operation.IsUnique) is { } kept)
            return new Reply(200, kept);
        // What ended his session may have to be answered once more.
        Session.Admit(call);
        // Taken after Session.Admit, so that only the writes of Perform count. If the total goes
        // from 40 to 42, the reply is kept; if it stays at 40, a repeat is simply performed again.
        int before = repeats.CountChanges();
        Reply reply = Perform(request, call);
        if (repeats.CountChanges() > before)
            repeats.Keep(envelope, print, reply.Data);
        return reply;
    }

    private Reply Perform(Request request, Call call)
    {
        PacketBody? said = request.Operation.Answer(call, request.Body);
        if (call.HasCitizen)
            citizens.Save(call.Citizen);
        return Write(code: 0, said);
    }
}
