namespace Tests;

/// <summary>A test with an app of its own, and so with services of its own.</summary>
public abstract class AppTest : IDisposable
{
    protected readonly App app = App.Headless();

    public virtual void Dispose()
    {
        app.Dispose();
        GC.SuppressFinalize(this);
    }
}
