using Bench;

namespace Tests.Server.Account;

public class InquiryTests : TownTest
{
    [Fact]
    public void LettersLieBesideTheTownAndNotInTheLog()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQCustomerSatisfactionBody letter = new() { type = 3, email = "fern@town.example", request = "More tulips!\nplayer 1, about nothing" };
        fern.Ask<PacketBody>("api/user/cs/request", letter);
        string[] lines = File.ReadAllLines(Path.Combine(Path.GetDirectoryName(Town)!, "letters.txt"));
        Assert.Equal([$"2026-03-04 12:00 UTC, {fern.Known.name} (player {fern.Known.userKey}), about an idea, answer to fern@town.example", "More tulips! player 1, about nothing", ""], lines);
        // Nobody buries others' letters under his own.
        Assert.Contains(ResponseError.NOT_ALLOWED_ACCESS, Enumerable.Range(0, 50).Select(_ => fern.CodeOf("api/user/cs/request", letter)));
        Assert.Empty(clock.Problems);
    }

    [Fact]
    public void WhatOnlyTheKeeperOfTheTownCanMendTakesALineInTheLog()
    {
        Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(Town)!, "letters.txt"));
        Assert.Equal(ResponseError.SYSTEM_ERROR, new Visitor(world).SignIn().CodeOf("api/user/cs/request", new RQCustomerSatisfactionBody()));
        Assert.DoesNotContain('\n', Assert.Single(clock.Problems));
    }
}
