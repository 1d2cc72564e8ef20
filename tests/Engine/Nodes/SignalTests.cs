namespace Engine.Tests.Nodes;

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
        Assert.Equal(["first", "second"], log);

        log.Clear();
        signal.Raise();
        Assert.Equal(["second", "new"], log);
        Assert.Equal(3, signal.Count);
    }
}
