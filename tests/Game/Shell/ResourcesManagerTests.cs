namespace Tests.Game.Shell;

public sealed class ResourcesManagerTests : AppTest
{
    private readonly List<string> log = [];

    public ResourcesManagerTests()
    {
        app.LogSink = (_, line) => log.Add(line);
        app.Assets.UseNothingPackaged();
        app.Assets.MountBuiltIn(new AssetTexts
        {
            ["ui/box.prefab"] = "<template><node name='lid'/></template>",
            ["tables/a.csv"] = "built in",
        });
        app.Assets.Mount(new AssetTexts { ["Assets/Datas/tables/a.csv"] = "bundled" }, AssetBundleManager.ASSET_ROOT);
    }

    [Fact]
    public void TheFlagChoosesBetweenBundlesAndWhatIsBuiltIn()
    {
        Assert.Equal("bundled", ResourcesManager.Load<string>("tables/a.csv", bundle: true));
        Assert.Equal("built in", ResourcesManager.Load<string>("tables/a.csv", bundle: false));
        Assert.Null(ResourcesManager.Load<string>("", bundle: true));
        Assert.Null(ResourcesManager.Load<string>(null, bundle: false));
    }

    [Fact]
    public void KeptAssetsAreSharedInAnyLetterCaseAndMissesAreToldEachTime()
    {
        ResourcesManager.Instance.Initialize();

        var first = ResourcesManager.LoadCache<Template>("ui/box.prefab", bundle: false);

        Assert.NotNull(first);
        Assert.Same(first, ResourcesManager.LoadCache<Template>("UI/Box", bundle: false));
        Assert.Null(ResourcesManager.LoadCache<Template>("ui/none", bundle: false));
        Assert.Null(ResourcesManager.LoadCache<Template>("ui/none", bundle: false));
        Assert.Equal(2, log.Count(line => line.Contains("[ui/none]")));
    }

    [Fact]
    public void ObjectsAreHiddenAtOnceAndDestroyedAMomentLater()
    {
        Node parent = new("parent", app.Root) { Scale = new(3) };
        Node box = SceneObjectFactory.CreateObject("ui/box.prefab", bundle: false, parent)!;
        Assert.Equal(("box", parent), (box.Name, box.Parent));
        Assert.Null(SceneObjectFactory.CreateObject("ui/none", bundle: false));

        SceneObjectFactory.DestroyObejct(box);
        Assert.True(box is { Exists: true, Active: false });
        app.Step(10);
        Assert.False(box.Exists);

        Node other = new("other", app.Root);
        SceneObjectFactory.DestroyObejct(other, 0, hide: false);
        Assert.False(other.Exists);
        SceneObjectFactory.DestroyObejct(null);
    }
}
