using Scenes;

namespace Tests;

/// <summary>Plays every visual scene without a window.</summary>
public class SceneTests
{
    public static TheoryData<string> Names => [.. SceneRun.All().Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Plays(string name)
    {
        using App app = App.Headless();
        SceneRun.Play(SceneRun.All().First(scene => scene.Name == name), app);
    }
}
