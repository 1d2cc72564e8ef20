using System.Diagnostics;
using Bench;
using Server;

namespace Tests.Server;

/// <summary>A town on this machine in a program of its own, as ./serve opens it.</summary>
internal sealed class HostProgram : IDisposable
{
    private static readonly HttpClient Net = new();

    private readonly Process process;

    /// <param name="folder">Keeps the town.</param>
    /// <param name="more">Further words of the command line.</param>
    public HostProgram(string folder, params string[] more)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "..", "..", "Host", "debug", "PundlewickHost.dll");
        process = Process.Start(new ProcessStartInfo("dotnet",
            [program, "--port", "0", "--town", Path.Combine(folder, "town.db"), "--content", ContentFolder.Find(), .. more])
        {
            RedirectStandardOutput = true,
        })!;
        Home = $"http://127.0.0.1:{ReadPort()}";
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

    /// <summary>The system chose it, and the host tells it as soon as it is open.</summary>
    private string ReadPort()
    {
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.Contains("The town is open"))
                return line[(line.LastIndexOf(':') + 1)..];
        }
        throw new InvalidOperationException("The host ended before it was open.");
    }

    private static async Task<Reply> Post(Uri address, byte[] body)
    {
        using HttpResponseMessage reply = await Net.PostAsync(address, new ByteArrayContent(body)).ConfigureAwait(false);
        return new Reply((int)reply.StatusCode, await reply.Content.ReadAsByteArrayAsync().ConfigureAwait(false));
    }
}
