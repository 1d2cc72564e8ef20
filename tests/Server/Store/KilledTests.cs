using Bench;

namespace Tests.Server.Store;

/// <summary>The program dies in the middle of its work, as when a battery runs out.</summary>
public class KilledTests
{
    private const int DEATHS = 5;

    // Each start of a program takes a second, which only those have who don't wait for the result.
    private static readonly int Towns = Environment.GetEnvironmentVariable("CI") == "true" ? 10 : 1;

    [Fact]
    public async Task WhatWasAnsweredIsThere() => await Task.WhenAll(Enumerable.Range(0, Towns).Select(town => Task.Run(() => Live(town))));

    private static void Live(int town)
    {
        string folder = Directory.CreateTempSubdirectory("town-").FullName;
        Rng moments = new((ulong)town);
        int answered = 0;
        for (int death = 0; death < DEATHS; death++)
        {
            using HostProgram host = new(folder);
            Visitor fern = host.Admit("a device");
            int known = fern.SignIn().Known.tutorials.Length;
            // The last request may have been done without an answer, but never by half.
            Assert.InRange(known, answered, answered + 1);
            answered = known + 1;
            Assert.True(TryLearn(fern, answered));
            Task end = Task.Delay(moments.Int(20, 150)).ContinueWith(_ => host.Kill());
            while (TryLearn(fern, answered + 1))
                answered++;
            end.Wait();
        }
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
}
