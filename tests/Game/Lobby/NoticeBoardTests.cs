/*
 * Checks the notice board from its banners to the page behind them, with pictures that are fetched
 * from the server and kept in the visit's texture folder. A second test asks for picture names
 * that point elsewhere and expects null.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Lobby;

/// <summary>The board hangs up what the town tells, with pictures from the town.</summary>
public sealed class NoticeBoardTests : WorldTest
{
    [Fact]
    public void ItsPicturesAreFetchedOnceAndATapLeadsOn()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        UserManager.Instance.mArrayBannerData =
        [
            Banner("far", "MAIL_ORDER", priority: 1), Banner("late", nameof(Shortcuts.STAGE), priority: 3),
            Banner("first", nameof(Shortcuts.STAGE), priority: 2),
        ];

        UIBoardWindow board = UIManager.Instance.OpenModalWindow<UIBoardWindow>()!;
        // Three banners are set, but two pictures are awaited. Both use the same file, so one
        // fetch can serve them.
        visit.WaitFor(() => PicturesOn(board) == 2, "the pictures");
        visit.App.StepFor(0.5f);
        Assert.True(File.Exists(Path.Combine(folder, "texture", "package_surprise.png")));

        visit.IsCut = true;
        board.SetInfo(null);
        // With the connection cut, the rebuilt board must have its pictures at once, without a
        // frame in between.
        Assert.Equal(2, PicturesOn(board));
        visit.IsCut = false;
        Assert.True(Touch.Click(board.mBoardList.GetItemObject(0)!));
        visit.WaitFor(() => StageGame.Open<UIWindowStageReady>() != null, "the stage behind the banner");
    }

    [Theory]
    [InlineData("../town.db")]
    [InlineData("..")]
    [InlineData("C:secret.png")]
    [InlineData("a\\b.png")]
    [InlineData("")]
    public void APictureNameLeadsToNoOtherFolder(string name)
    {
        using Visit visit = new(world, folder);
        List<Page?> answers = [];
        WebManager.Instance.RequestTextureURL(name, answers.Add);
        // The answer is expected within the call: one null and no wait for a server.
        Assert.Equal([null], answers);
    }

    /// <summary>
    /// A row counts only when it is visible and its texture is active and has a page, so a picture
    /// still loading isn't counted.
    /// </summary>
    private static int PicturesOn(UIBoardWindow board) => board.Node.GetAll<UIScrollItemBoard>()
        .Count(row => row.Node.ActiveInTree && row.mTexture is { Node.Active: true, Page: not null });

    private static BannerData Banner(string name, string link, short priority) => new()
    {
        name = name, action = 2, priority = priority, end = long.MaxValue / 2, linkEn = link, bannerEn = "package_surprise.png",
    };
}
