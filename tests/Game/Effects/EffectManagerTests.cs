/*
 * Checks how EffectManager creates the show of a skill and how it lends out pooled effects. The
 * constructor mounts two tiny templates and sets one row in each of two tables, so both tests find
 * their effect under the index SPARK. The tests then read scale, position and activity straight
 * from the nodes they get back.
 */
namespace Tests.Game.Effects;

public sealed class EffectManagerTests : AppTest
{
    private const int SPARK = 7;
    private readonly AssetTexts files = new()
    {
        ["effects/prefabs/spark.xml"] = "<template name=\"spark\"/>",
        ["characters/show.xml"] = "<template name=\"show\"/>",
    };

    public EffectManagerTests()
    {
        app.Assets.UseNothingPackaged();
        app.Assets.Mount(files);
        GameTableManager.Instance.SetTable(new EffectTable { index = SPARK, bundle = 1, fxResource = "spark.xml", lifeTime = 0.5f });
        GameTableManager.Instance.SetTable(new SkillDirectingTable { index = SPARK, resourcePath = "show.xml" });
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0.5)]
    [InlineData(0.25, 4)]
    public void TheShowOfASkillHasItsOwnSizeWhateverItsParents(float parent, float expected)
    {
        // The show's own scale must undo its parent's: under a parent of 2 it becomes 0.5, and 2 *
        // 0.5 is again 1.
        Node place = new("place", app.Root) { Scale = new Vector2(parent) };
        Node show = EffectManager.Instance.CreateSkillEffectPrefab(SPARK, place)!;
        Assert.Equal(expected, show.Scale.X, 3);
    }

    [Fact]
    public void AnEffectGoesAfterItsLifetimeAndComesBackFromItsPool()
    {
        EffectManager effects = EffectManager.Instance;
        effects.AddPool(app.Root, 2, SPARK);
        Node spark = effects.GetPoolOrInstanceObject(SPARK, position: new Vector2(3, 4))!;
        Assert.Equal(new Vector2(3, 4), spark.Position);
        // The row gives the spark 0.5 seconds. It must outlast 20 steps and be gone after 30.
        app.Step(20);
        Assert.True(spark.Active);
        app.Step(10);
        Assert.False(spark.Active);
        // The same node must return, switched off in between and not destroyed.
        Assert.Same(spark, effects.GetPoolOrInstanceObject(SPARK));
    }
}
