using System.Collections.Concurrent;
using Desktop;

namespace Tests.Server;

/// <summary>A player whose game runs on a thread of its own, so that several can meet in a served town.</summary>
internal sealed class Guest : IDisposable
{
    private readonly BlockingCollection<Action<Walk>> deeds = [];
    private readonly Thread thread;

    public Guest(HostProgram town)
    {
        thread = new Thread(() =>
        {
            using Walk walk = new Walk().MoveTo(new Detour(town.Home));
            foreach (Action<Walk> deed in deeds.GetConsumingEnumerable())
                deed(walk);
        })
        { IsBackground = true };
        thread.Start();
    }

    /// <summary>Lets him do something, and waits until he has.</summary>
    public void Do(Action<Walk> deed) => Do(walk =>
    {
        deed(walk);
        return true;
    });

    /// <summary>Lets him do or find out something.</summary>
    public T Do<T>(Func<Walk, T> deed)
    {
        TaskCompletionSource<T> done = new();
        deeds.Add(walk =>
        {
            try
            {
                T result = deed(walk);
                // The next one counts on what this one did.
                walk.Await(() => WebManager.Instance.HasAnswers, "the town's answer");
                done.SetResult(result);
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        });
        return done.Task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        deeds.CompleteAdding();
        thread.Join();
        deeds.Dispose();
    }
}
