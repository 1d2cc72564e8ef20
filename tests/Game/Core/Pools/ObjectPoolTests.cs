/*
 * Checks how ObjectPool lends out copies of a template and takes them back. GetObject hands out a
 * copy, ReturnObject puts it below its pool again, and GetPoolCount tells how many are at rest.
 * MakePool supplies a bare template, so the tests are about counting and ownership alone.
 */
namespace Tests.Game.Core.Pools;

public sealed class ObjectPoolTests : AppTest
{
    [Fact]
    public void KeepsAsManyAsItBeganWith()
    {
        ObjectPool pool = MakePool(3);
        // Two more than the pool began with, so these are made on demand. When all five come back,
        // two are surplus and get destroyed.
        Node[] taken = [.. Enumerable.Range(0, 5).Select(_ => pool.GetObject()!)];

        foreach (Node copy in taken)
            pool.ReturnObject(copy);
        app.Step(10);

        Assert.Equal(3, pool.GetPoolCount());
        Assert.Equal(3, taken.Count(copy => copy.Exists));
    }

    [Fact]
    public void ACopyGoesBackOnceAndToItsOwnPool()
    {
        ObjectPool own = MakePool(2);
        ObjectPool other = MakePool(2);
        Node copy = own.GetObject()!;
        copy.SetParent(app.Root);

        // Not the copy's own pool, so nothing changes there and its count stays 2.
        other.ReturnObject(copy);
        own.ReturnObject(copy);

        Assert.Equal((2, 2), (own.GetPoolCount(), other.GetPoolCount()));
        Assert.Same(own.Node, copy.Parent);
        // Two takes must give two nodes; a copy stored twice would come out twice.
        Assert.NotSame(own.GetObject(), own.GetObject());
    }

    [Fact]
    public void TakesBackWhatIsStillBelowIt()
    {
        ObjectPool pool = MakePool(2);
        Node near = pool.GetObject()!;
        Node far = pool.GetObject()!;
        far.SetParent(app.Root);

        // Reset goes by the parent: near is still below the pool and returns, while far was moved
        // away and stays in use.
        pool.Reset();

        Assert.Equal((false, true, 1), (near.Active, far.Active, pool.GetPoolCount()));
    }

    [Fact]
    public void AnEffectGoesBackAfterItsTimeAndLivesAnewNextTime()
    {
        ObjectPool pool = MakePool(1);
        Node effect = pool.GetObject()!;
        // A time of 0.1 seconds is five steps: active after four, returned on the fifth. The
        // second life must count from zero again, or the effect would vanish too early.
        effect.Add<AutoKillPooled>().time = 0.1f;

        app.Step(4);
        Assert.True(effect.Active);
        app.Step(1);
        Assert.False(effect.Active);

        Assert.Same(effect, pool.GetObject());
        app.Step(4);
        Assert.True(effect.Active);
        app.Step(1);
        Assert.Equal(1, pool.GetPoolCount());
    }

    [Fact]
    public void ADestroyedCopyIsNeverGivenOut()
    {
        ObjectPool pool = MakePool(1);
        // The pool's one copy is gone, so it has to make another.
        pool.Node.Children[0].Destroy();

        Assert.True(pool.GetObject()!.Exists);
    }

    private ObjectPool MakePool(int size)
    {
        TemplateLibrary library = app.Service<TemplateLibrary>();
        // Gives the same empty template for whatever name is asked.
        library.Source = _ => "<template/>";
        ObjectPool pool = new Node("pool", app.Root).Add<ObjectPool>();
        Assert.True(pool.Initialize(size, library.Get("spark")));
        return pool;
    }
}
