using Game.Events.Season;
using Game.Tools;

namespace Tests.Game.Events;

/// <summary>The first season's picture of twelve pieces, 101 to 112.</summary>
public sealed class SeasonTests : AppTest
{
    private const int LAY = 0, OPEN = 1, TAKEN = 2;

    private static UserManager User => UserManager.Instance;

    [Theory]
    [InlineData(0, 3, 0, 12, LAY, false)]
    [InlineData(0, 4, 0, 12, LAY, true)]
    [InlineData(102, 4, 0, 10, LAY, false)] // the third one takes five
    [InlineData(102, 5, 0, 10, LAY, true)]
    [InlineData(112, 0, 0, 0, OPEN, true)]
    [InlineData(112, 99, 1, 0, TAKEN, false)]
    public void ThePictureTellsWhatCanBeDone(int last, int held, int parcel, int covers, int button, bool hasNews)
    {
        UIEventSeasonPopup season = Open(last, held, parcel);

        Assert.Equal(covers, season.mPuzzlePiece.Count(cover => cover.Active));
        Assert.Equal(button, Array.FindIndex(season.mPuzzleButton, node => node.Active));
        Assert.Equal((hasNews, hasNews), (season.mPhotoBadge[1].Active, User.IsShowEventAlarm(User.mArrayEventMasterData![0])));
    }

    [Fact]
    public void ThePictureIsSavedInAnAlbum()
    {
        UIEventSeasonPopup season = Open(last: 0, held: 0, parcel: 0);
        season.OnButtonSavePuzzlePicture();
        season.OnButtonSavePuzzlePicture();

        string file = Assert.Single(Directory.GetFiles(Path.Combine(app.Storage.Pictures, "Pundlewick"), "*.png"));
        using SkiaSharp.SKBitmap picture = SkiaSharp.SKBitmap.Decode(file);
        Assert.Equal((730, 1024), (picture.Width, picture.Height));
    }

    private static UIEventSeasonPopup Open(int last, int held, int parcel)
    {
        LoadedGame.Prepare();
        User.SetServerTime(1_767_800_000);
        EventMasterData master = new() { name = nameof(LimitedEvent.SEASON), id = 1, param1 = 1, end = long.MaxValue };
        EventData own = new() { name = master.name, id = 1, data = [[held], [], [], [last, parcel]] };
        User.mArrayEventMasterData = [master];
        User.SetEventAllData([own]);
        UIEventSeasonPopup season = UIManager.Instance.OpenModalWindow<UIEventSeasonPopup>()!;
        season.SetEventData(master, own);
        return season;
    }
}
