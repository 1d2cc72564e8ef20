using System.Collections.Concurrent;
using MessagePack;
using Microsoft.Data.Sqlite;
using Server.Contents;
using Server.Friends;
using Server.Guilds;
using Server.Player;
using Server.Store;

namespace Server.Requests;

/// <summary>
/// Answers requests one after the other on a thread of its own, so that no two of them race. Those that wait are
/// committed together, and only then their replies leave.
/// </summary>
internal sealed class Desk : IDisposable
{
    private const int MOST_AT_ONCE = 100;
    private const int LONGEST = 256 * 1024;

    /// <summary>A login brings everything that was played without the server.</summary>
    private const int LONGEST_LOGIN = 8 * 1024 * 1024;
    private const string LOGIN = "api/account/login";
    private const string NOBODY = "nobody's device";

    private readonly BlockingCollection<Request> waiting = [];

    /// <summary>Two long logins at a time: unpacked, each can take seventy times its length.</summary>
    private readonly SemaphoreSlim roomForLong = new(2);
    private readonly TaskCompletionSource<bool> opened = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly WorldOptions options;
    private readonly Thread thread;

    // Both are made by the thread, so that nobody waits for them but the first request.
    private WorldTables? tables;
    private Database? database;
    private Gates? gates;

    public Desk(WorldOptions options)
    {
        this.options = options;
        thread = new Thread(Work) { IsBackground = true, Name = "world" };
        thread.Start();
    }

    /// <summary>Whether all was there at the start.</summary>
    public Task<bool> Opened => opened.Task;

    public async Task<Reply> Answer(string path, byte[] bytes)
    {
        if (bytes.Length <= LONGEST)
            return await Read(path, bytes).ConfigureAwait(false);
        if (path != LOGIN || bytes.Length > LONGEST_LOGIN)
            return Reply.None(400);
        await roomForLong.WaitAsync().ConfigureAwait(false);
        try
        {
            return await Read(path, bytes).ConfigureAwait(false);
        }
        finally
        {
            roomForLong.Release();
        }
    }

    private Task<Reply> Read(string path, byte[] bytes)
    {
        if (Operation.Find(path) is not { } operation)
            return Task.FromResult(Reply.None(404));
        try
        {
            if (operation.Read(bytes) is not { } request)
                return Task.FromResult(Reply.None(400));
            waiting.Add(request);
            return request.Answered.Task;
        }
        catch (MessagePackSerializationException)
        {
            return Task.FromResult(Reply.None(400));
        }
    }

    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join();
        waiting.Dispose();
    }

    private void Work()
    {
        bool isOpen = TryOpen() == null;
        opened.SetResult(isOpen);
        if (isOpen && waiting.Count == 0)
            Rehearse();
        List<Request> batch = new(MOST_AT_ONCE);
        foreach (Request first in waiting.GetConsumingEnumerable())
        {
            batch.Add(first);
            while (batch.Count < MOST_AT_ONCE && waiting.TryTake(out Request? next))
                batch.Add(next);
            AnswerAll(batch);
            batch.Clear();
        }
        database?.Dispose();
    }

    /// <summary>
    /// Lets somebody in and forgets him. Code is slow the first time that it runs, and whoever comes first would wait for it;
    /// now he still looks at the title. He needn't wait for the copy of the day either.
    /// </summary>
    private void Rehearse()
    {
        try
        {
            database!.Begin();
            RSAccountDevice known = Ask<RSAccountDevice>("api/account/device", new RQAccountDevice { udid = NOBODY, version = World.Version });
            Ask<RSLoginPacketBody>(LOGIN, new RQLoginPacket
            {
                loginType = (short)LoginType.DeviceID, uid = SignInProof.UserIdOfToken(known.token), token = known.token, udid = NOBODY,
                version = World.Version, timeZone = "UTC",
            });
            database.Undo();
            database.CopyWhenDue();
        }
        catch (Exception error)
        {
            // The next request meets the same trouble, and somebody who can be told of it.
            options.Log($"The town couldn't rehearse. {Trouble.Describe(error)}");
            Shut();
        }

        T Ask<T>(string path, PacketBody body) where T : PacketBody =>
            PacketCodec.Read<RSPacket<T>>(gates!.Answer(Operation.Find(path)!.Read(PacketCodec.Write(body))!).Data)!.body!;
    }

    // Whatever kept the town shut may have passed by the next request.
    private Exception? TryOpen()
    {
        if (gates != null)
            return null;
        try
        {
            tables ??= new WorldTables(options.Content, options.Log, options.HasTownsfolk ? [] : [typeof(Neighbour), typeof(NeighbourGuild)]);
            try
            {
                Open(tables);
            }
            catch (SqliteException broken) when (Copies.IsBroken(broken))
            {
                // What lies further behind is only found once it's read.
                Shut();
                Database.Mend(options);
                Open(tables);
            }
            return null;
        }
        catch (Exception error)
        {
            options.Log($"The town can't be opened. {Trouble.Describe(error)}");
            return error;
        }
    }

    private void Open(WorldTables tables)
    {
        database ??= Database.Open(options);
        gates = new Gates(options, tables, database);
    }

    private void AnswerAll(List<Request> batch)
    {
        try
        {
            if (TryOpen() is { } shut)
                throw shut;
            database!.CopyWhenDue();
            database.Begin();
            Reply[] replies = [.. batch.Select(gates!.Answer)];
            database.Commit();
            for (int i = 0; i < replies.Length; i++)
                batch[i].Answered.SetResult(replies[i]);
        }
        catch (NewerTownException)
        {
            batch.ForEach(request => request.Answered.SetResult(Gates.Refuse(ResponseError.VERSION_WRONG)));
        }
        catch (Exception error)
        {
            // None of the changes is safe, so nobody is told of any. What keeps the town shut was told just now.
            if (gates != null)
                options.Log($"Requests without an answer: {batch.Count}. {Trouble.Describe(error)}");
            batch.ForEach(request => request.Answered.SetException(error));
            Shut();
            if (Copies.IsBroken(error))
                Database.Mend(options);
        }
    }

    private void Shut()
    {
        // What was begun ends with the connection.
        database?.Dispose();
        database = null;
        gates = null;
    }
}
