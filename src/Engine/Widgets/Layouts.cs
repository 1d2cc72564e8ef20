namespace Engine.Widgets;

/// <summary>Something whose size or place follows from that of others.</summary>
internal interface ILaidOut
{
    void LayOut();
}

/// <summary>Lays out what is shown, once a frame and only after something has changed.</summary>
internal sealed class Layouts
{
    // Things that depend on each other settle in two; a circle must not keep the frame.
    private const int MOST_PASSES = 4;

    private readonly App app = App.Current;
    private readonly List<ILaidOut> shown = [];
    private LayoutStamp done;

    public Layouts() => app.On(Phase.Layout, Run);

    public void Add(ILaidOut thing) => shown.Add(thing);
    public void Remove(ILaidOut thing) => shown.Remove(thing);

    /// <summary>Also for whoever can't wait for the frame.</summary>
    public void Run()
    {
        for (int pass = 0; pass < MOST_PASSES && LayoutStamp.Of(app) is var now && now != done; pass++)
        {
            done = now;
            for (int i = 0; i < shown.Count; i++)
                shown[i].LayOut();
        }
    }
}

/// <summary>Stays the same as long as nothing in the app has changed its size, place or order.</summary>
internal readonly record struct LayoutStamp(int Tree, int Places, int Looks, int Screen)
{
    public static LayoutStamp Of(App app) =>
        new(app.TreeStamp, app.PlacesStamp, app.DrawOrder.LooksStamp, app.Screen.Window.GetHashCode());
}
