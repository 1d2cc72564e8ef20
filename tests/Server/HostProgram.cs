using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Bench;
using Server;

namespace Tests.Server;

/// <summary>A town on this machine in a program of its own, as ./serve opens it.</summary>
internal sealed class HostProgram : IDisposable
{
    private const int PATIENCE_MILLIS = 30_000;

    private static readonly HttpClient Net = new();

    private readonly Process process;

    /// <param name="folder">Keeps the town.</param>
    public HostProgram(string folder)
    {
        int port = FreePort();
        Home = $"http://127.0.0.1:{port}";
        string program = Path.Combine(AppContext.BaseDirectory, "..", "..", "Host", "debug", "PundlewickHost.dll");
        process = Process.Start(new ProcessStartInfo("dotnet",
            [program, "--port", $"{port}", "--town", Path.Combine(folder, "town.db"), "--content", ContentFolder.Find()])
        {
            RedirectStandardOutput = true,
        })!;
        for (long start = Stopwatch.GetTimestamp(); !IsOpen();)
        {
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds > PATIENCE_MILLIS)
                throw new TimeoutException("The host doesn't answer.");
            Thread.Sleep(10);
        }
    }

    public string Home { get; }

    public Visitor Admit(string device) => new(Post, device, Home);

    /// <summary>Ends it in the middle of whatever it does.</summary>
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        Kill();
        process.Dispose();
    }

    private bool IsOpen()
    {
        try
        {
            Net.GetByteArrayAsync($"{Home}/develop").Wait();
            return true;
        }
        catch (AggregateException)
        {
            return false;
        }
    }

    private static async Task<Reply> Post(Uri address, byte[] body)
    {
        using HttpResponseMessage reply = await Net.PostAsync(address, new ByteArrayContent(body)).ConfigureAwait(false);
        return new Reply((int)reply.StatusCode, await reply.Content.ReadAsByteArrayAsync().ConfigureAwait(false));
    }

    private static int FreePort()
    {
        using TcpListener listener = new(IPAddress.Loopback, port: 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
