using Bench;

namespace Tests.Server.Store;

/// <summary>The program dies in the middle of its work, as when a battery runs out.</summary>
public class KilledTests
{
    private const int DEATHS = 5;
    private const int PLAYERS = 5;

    // Each start of a program takes a second, which only those have who don't wait for the result.
    private static readonly int Towns = Environment.GetEnvironmentVariable("CI") == "true" ? 10 : 1;

    [Fact]
    public async Task WhatWasAnsweredIsThere() => await Task.WhenAll(Enumerable.Range(0, Towns).Select(town => Aside(() => Live(town))));

    private static void Live(int town)
    {
        string folder = Directory.CreateTempSubdirectory("town-").FullName;
        Rng moments = new((ulong)town);
        int[] answered = new int[PLAYERS];
        for (int death = 0; death < DEATHS; death++)
        {
            using HostProgram host = new(folder);
            Visitor[] players = [.. answered.Select((_, i) => host.Admit($"device {i}").SignIn())];
            for (int i = 0; i < PLAYERS; i++)
            {
                int known = players[i].Known.tutorials.Length;
                // The last request may have been done without an answer, but never by half.
                Assert.InRange(known, answered[i], answered[i] + 1);
                answered[i] = known + 1;
                Assert.True(TryLearn(players[i], answered[i]));
            }
            Task[] learning = [.. players.Select((player, i) => Aside(() =>
            {
                while (TryLearn(player, answered[i] + 1))
                    answered[i]++;
            }))];
            Thread.Sleep(moments.Int(20, 150));
            host.Kill();
            Task.WaitAll(learning);
        }
        Directory.Delete(folder, recursive: true);
    }

    // Whoever waits so much would keep the threads that all other tests share.
    private static Task Aside(Action work) => Task.Factory.StartNew(work, TaskCreationOptions.LongRunning);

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
