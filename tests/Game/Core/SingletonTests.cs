/*
 * Checks the life of a MonoSingleton, with Clerk as a small example. Instance takes a service that
 * is already in the scene or makes one on a node of its own, and the service stays when another
 * scene opens.
 */
namespace Tests.Game.Core;

public sealed class SingletonTests : AppTest
{
    [Fact]
    public void AServiceIsMadeOnceAndOutlivesItsScene()
    {
        Assert.False(Clerk.IsInstance());

        Clerk clerk = Clerk.Instance;
        app.Open(_ => { });

        Assert.True(clerk.Exists);
        Assert.Same(clerk, Clerk.Instance);
        Assert.Equal("_Clerk", clerk.Node.Name);
    }

    [Fact]
    public void AServiceThatASceneBroughtIsTakenWithItsRoot()
    {
        // The service sits below another node, so the whole branch must outlive the scene, not
        // just the desk.
        Clerk placed = new Node("desk", new Node("office", app.Root)).Add<Clerk>();

        Assert.Same(placed, Clerk.Instance);
        app.Open(_ => { });
        Assert.True(placed.Exists);
    }

    [Fact]
    public void ADestroyedServiceIsReplaced()
    {
        Clerk.Instance.Node.Destroy();

        Assert.True(Clerk.IsInstance());
        Assert.True(Clerk.Instance.Exists);
    }

    [Fact]
    public void TheCreationHookFindsItsOwnService()
    {
        Assert.Same(Clerk.Instance, Clerk.Instance.Self);
    }

    private sealed class Clerk : MonoSingleton<Clerk>
    {
        public Clerk? Self { get; private set; }

        /// <summary>
        /// Instance has to be set before this hook runs, or asking for it here would not give the
        /// service being created.
        /// </summary>
        protected override void OnCreated() => Self = Instance;
    }
}
