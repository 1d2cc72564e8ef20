using System.IO.Pipes;

namespace Desktop;

/// <summary>Keeps a player's folder to one window: a second start brings that one to the front.</summary>
internal sealed class OnlyWindow : IDisposable
{
    private const int PATIENCE_MILLIS = 2000;

    private readonly FileStream turn;
    private readonly CancellationTokenSource end = new();
    private readonly string name;

    private OnlyWindow(FileStream turn, string name)
    {
        this.turn = turn;
        this.name = name;
    }

    /// <summary>None when the player has a window already. It has come to the front then.</summary>
    public static OnlyWindow? TryOpen(Storage storage)
    {
        string name = "pundlewick-" + storage.Sign, turn = Path.Combine(storage.Persistent, "window.lock");
        Directory.CreateDirectory(storage.Persistent);
        try
        {
            return new OnlyWindow(new FileStream(turn, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None), name);
        }
        catch (IOException)
        {
            Call(name);
            return null;
        }
    }

    /// <summary>Comes to the front whenever the player starts the game once more.</summary>
    public async void Listen(App app, GameWindow window)
    {
        try
        {
            while (!end.IsCancellationRequested)
            {
                await using NamedPipeServerStream pipe = new(name, PipeDirection.In, maxNumberOfServerInstances: 1);
                await pipe.WaitForConnectionAsync(end.Token).ConfigureAwait(false);
                app.Post(window.Raise);
            }
        }
        catch (Exception error) when (error is IOException or OperationCanceledException or UnauthorizedAccessException)
        {
            // Without the pipe a second start only ends.
        }
    }

    public void Dispose()
    {
        end.Cancel();
        turn.Dispose();
    }

    private static void Call(string name)
    {
        try
        {
            using NamedPipeClientStream pipe = new(".", name, PipeDirection.Out);
            pipe.Connect(PATIENCE_MILLIS);
        }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine("This player has a window already.");
        }
    }
}
