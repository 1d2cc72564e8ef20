/*
 * Pins down how a Signal treats its listeners when the list changes during a call, when a stale
 * subscription is disposed, and when a listener throws.
 */
namespace Tests.Engine.Nodes;

public class SignalTests
{
    [Fact]
    public void ListenersMayComeAndGoDuringACall()
    {
        List<string> log = [];
        Signal signal = new();
        IDisposable? third = null;
        void First() => log.Add("first");
        signal.Add(First);
        signal.Add(() =>
        {
            log.Add("second");
            signal.Remove(First);
            third!.Dispose();
            signal.Add(() => log.Add("new"));
        });
        third = signal.Add(() => log.Add("third"));

        signal.Raise();
        // First had its turn before it was removed, third lost its turn by being disposed, and the
        // new listener came too late for this call.
        Assert.Equal(["first", "second"], log);

        log.Clear();
        signal.Raise();
        Assert.Equal(["second", "new"], log);
        // The second listener adds another on each call, so two calls leave it and two new ones.
        Assert.Equal(3, signal.Count);
    }

    [Fact]
    public void AnOldSubscriptionDoesNotEndANewOne()
    {
        int heard = 0;
        void Hear() => heard++;
        Signal signal = new();
        IDisposable old = signal.Add(Hear);
        signal.Remove(Hear);
        signal.Add(Hear);

        // Hear is subscribed again by now, so this handle must end its own subscription and not
        // whichever one has the same delegate.
        old.Dispose();
        signal.Raise();

        Assert.Equal(1, heard);
    }

    [Fact]
    public void AListenerThatFailsKeepsNoOtherFromHearing()
    {
        using App app = App.Headless();
        List<string> log = [];
        app.LogSink = (_, line) => log.Add(line.Split(':')[0]);
        Signal<int> signal = new();
        signal.Add(_ => throw new InvalidOperationException());
        signal.Add(value => log.Add($"heard {value}"));

        signal.Raise(3);

        Assert.Equal(["A listener failed", "heard 3"], log);
    }
}
