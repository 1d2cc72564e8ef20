using Game.Tools;

namespace Tests.Game.UI;

/// <summary>Whoever plays on a wide screen sees no edges of what was drawn for a narrow one.</summary>
public class WideWindowTests : AppTest
{
    [Fact]
    public void DarknessReachesTheEnds()
    {
        LoadedGame.Prepare();
        app.Screen.Resize(1920, 1080);
        List<Picture> covers = [];
        foreach (string path in app.Assets.Below("ui").Where(path => path.EndsWith(".prefab", StringComparison.Ordinal)))
            covers.AddRange(TextRoomTests.Show(path).GetAll<Picture>().Where(picture => picture.Plain && picture.Size is { X: >= Screen.DESIGN_WIDTH, Y: >= Screen.DESIGN_HEIGHT }));
        app.Step();

        Assert.NotEmpty(covers);
        Assert.DoesNotContain(covers, cover => cover.Live != null && cover.Bounds(app.Root).Width < app.Screen.Whole.Width);
    }
}
