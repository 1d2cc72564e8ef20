using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Bench;
using Server;

namespace Tests.Server.Store;

/// <summary>The program dies in the middle of its work, as when a battery runs out.</summary>
public class KilledTests
{
    private const int DEATHS = 5;

    // Each start of a program takes a second, which only those have who don't wait for the result.
    private static readonly int Towns = Environment.GetEnvironmentVariable("CI") == "true" ? 10 : 1;

    private const int PATIENCE_MILLIS = 30_000;

    private static readonly HttpClient Net = new();

    [Fact]
    public async Task WhatWasAnsweredIsThere() => await Task.WhenAll(Enumerable.Range(0, Towns).Select(town => Task.Run(() => Live(town))));

    private static void Live(int town)
    {
        string folder = Directory.CreateTempSubdirectory("town-").FullName;
        Rng moments = new((ulong)town);
        int answered = 0;
        for (int death = 0; death < DEATHS; death++)
        {
            string home = $"http://127.0.0.1:{FreePort()}";
            using Process host = Start(folder, home);
            Visitor fern = new(Post, "a device", home);
            int known = fern.SignIn().Known.tutorials.Length;
            // The last request may have been done without an answer, but never by half.
            Assert.InRange(known, answered, answered + 1);
            answered = known;
            Task end = Task.Delay(moments.Int(20, 150)).ContinueWith(_ => host.Kill());
            while (TryLearn(fern, answered + 1))
                answered++;
            end.Wait();
            host.WaitForExit();
        }
        Assert.True(answered > 0);
        Directory.Delete(folder, recursive: true);
    }

    private static bool TryLearn(Visitor visitor, int lesson)
    {
        try
        {
            visitor.Ask<PacketBody>("api/user/tutorial", new RQUserTutorialSavePacketBody { tutorials = [lesson] });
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

    private static Process Start(string folder, string home)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "..", "..", "Host", "debug", "PundlewickHost.dll");
        Process host = Process.Start(new ProcessStartInfo("dotnet",
            [program, "--port", new Uri(home).Port.ToString(), "--town", Path.Combine(folder, "town.db"), "--content", ContentFolder.Find()])
        {
            RedirectStandardOutput = true,
        })!;
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalMilliseconds < PATIENCE_MILLIS;)
        {
            try
            {
                Net.GetByteArrayAsync($"{home}/develop").Wait();
                return host;
            }
            catch (AggregateException)
            {
                Thread.Sleep(10);
            }
        }
        throw new TimeoutException("The host doesn't answer.");
    }

    private static int FreePort()
    {
        using TcpListener listener = new(IPAddress.Loopback, port: 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
