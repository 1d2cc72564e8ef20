using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Desktop;

/// <summary>
/// Lets a player's folder be open in one window at a time. Who starts a second one only brings the first to the front.
/// </summary>
internal sealed class OneWindow : IDisposable
{
    private const int PATIENCE_MILLIS = 500;

    private readonly FileStream held;
    private readonly string pipe;
    private readonly CancellationTokenSource end = new();

    private OneWindow(FileStream held, string pipe)
    {
        this.held = held;
        this.pipe = pipe;
    }

    /// <summary>None when the folder is open already; its window then comes to the front.</summary>
    public static OneWindow? TryOpen(string folder)
    {
        Directory.CreateDirectory(folder);
        string pipe = "pundlewick-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(folder)))[..16];
        try
        {
            return new OneWindow(new FileStream(
                Path.Combine(folder, "window.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None), pipe);
        }
        catch (IOException)
        {
            Knock(pipe);
            return null;
        }
    }

    /// <summary>Calls whenever somebody starts the game again; on another thread.</summary>
    public void OnKnock(Action callback) => Task.Run(async () =>
    {
        while (!end.IsCancellationRequested)
        {
            try
            {
                using NamedPipeServerStream door = new(pipe, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous);
                await door.WaitForConnectionAsync(end.Token);
                callback();
            }
            catch (Exception error) when (error is IOException or OperationCanceledException or UnauthorizedAccessException)
            {
                return;
            }
        }
    });

    public void Dispose()
    {
        end.Cancel();
        held.Dispose();
    }

    private static void Knock(string pipe)
    {
        try
        {
            using NamedPipeClientStream door = new(".", pipe, PipeDirection.Out);
            door.Connect(PATIENCE_MILLIS);
        }
        catch (Exception error) when (error is IOException or TimeoutException)
        {
            // It is closing just now, or has no ears; there is nothing more to do.
        }
    }
}
