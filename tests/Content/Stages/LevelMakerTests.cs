/*
 * Draws small stages as text and checks either the level that comes out of them or the exact
 * message of the fault in them. Each test hands its drawing to Make, which writes it to a
 * temporary file, reads that file as a sheet and builds the level of its single phase. The fault
 * tests get there through AssertFault, which compares the message of whatever is thrown. A level
 * numbers its cells row by row from 0, so with 4 columns the cell in column x and row y is y * 4 +
 * x, while drawings and messages count lines and columns from 1.
 */
using Content;
using Content.Stages;
using Game.Puzzle.Goals;
using Game.Puzzle.Levels;

namespace Tests.Content.Stages;

public sealed class LevelMakerTests : IDisposable
{
    private const string HEAD = "stage 7 | A Test | 4x3 free | br | moves 9 |";

    /// <summary>
    /// The codes and names in the drawings are looked up in the real sources of the content, so a
    /// code that is renamed there breaks these tests, too.
    /// </summary>
    private readonly StagePieces pieces = new(ContentPlaces.Find().Sources);
    /// <summary>
    /// GetTempFileName creates the file at once. xunit builds a new instance of the class for each
    /// case, so no case overwrites the drawing of another, and Dispose removes the file afterwards.
    /// </summary>
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Fact]
    public void EverythingStandsOnItsLayer()
    {
        Level level = Make($"""
            {HEAD} crate 1, vine all, red 5 | day
            > An idea.
            posts 2
            drop bell 2 | columns 2 3 | at once 1
            main
              .. oo c2 vi
              oo __ sh re
              oo oo .. oo
            cover
              .. i1 .. ..
              .. .. .. ..
              .. .. .. ..
            walls
              .. _| .. ..
              .. .. .. ..
              .. .. .. ..
            """);

        Assert.True(level.IsHole(0));
        Assert.True(level.GetTile(TileLayer.Center, 1).IsRandomTileColor());
        Assert.Equal("crate", pieces.Blocks[level.GetTile(TileLayer.Center, 2)!.index].resource);
        // The code "__" leaves a cell of the board without a center tile, unlike "..", which makes
        // the cell a hole.
        Assert.Null(level.GetTile(TileLayer.Center, 1, 1));
        Assert.Equal(BlockColor.Red, Assert.IsType<ColorTile>(level.GetTile(TileLayer.Center, 3, 1)).color);
        Assert.IsType<ObstacleTile>(level.GetTile(TileLayer.Upper, 1));
        // The one code "_|" draws two walls, so cell 1 gets a partition on the row layer and
        // another on the column layer.
        Assert.IsType<PartitionTile>(level.GetTile(TileLayer.Row, 1));
        Assert.IsType<PartitionTile>(level.GetTile(TileLayer.Column, 1));
        // Settings count columns from 1 and the level counts from 0: "posts 2" means column 1,
        // whose lowest cell is 2 * 4 + 1 = 9.
        Assert.Equal([9], level.goalposts);
        Assert.Equal([1, 2], level.spawnerGroups[level.spawners.OfType<AssignmentLevelSpawner>().Single().groupID]);
        // Colours enter at the topmost cell of a column that isn't a hole. The first column begins
        // with the hole at cell 0, so its entry lies one row further down, at cell 4.
        Assert.Equal([4, 1, 2, 3], level.spawnerGroups[level.spawners.OfType<ColorLevelSpawner>().Single().groupID]);
        Assert.Equal(
            [typeof(CollectObstacleBlockGoal), typeof(DestroyAllProliferationGoal), typeof(CollectColorBlockGoal)],
            level.goals.Select(goal => goal.GetType()));
    }

    [Fact]
    public void TracksAreFollowedFromTheFirstStation()
    {
        Level level = Make($"""
            {HEAD} train 1 | day
            wagons 2
            main
              oo oo oo ri
              TW TH oo oo
              oo oo oo oo
            floor
              .. => ~v ..
              => =^ => =>
              .. .. .. ..
            cover
              .. .. .. ..
              S> .. .. >S
              .. .. .. ..
            """);

        // The order is that of the ride, not of the cell numbers: from the station "S>" at cell 4
        // to 5, up to 1, right to 2, down to 6 and on to the station ">S" at 7.
        Assert.Equal([4, 5, 1, 2, 6, 7], level.trainRailGroups[1]);
        // A drawn track tells just where it leads; its shape also depends on the side from which
        // the line comes in. Cell 1 is drawn "=>" like cell 4, but is entered from below, so it
        // becomes the curve rail_right_bottom instead of rail_h.
        Assert.Equal(
            ["rail_h", "rail_left_top", "rail_right_bottom", "rail_left_bottom", "rail_right_top", "rail_h"],
            level.trainRailGroups[1].Select(cell => pieces.Blocks[level.GetTile(TileLayer.Lower, cell)!.index].resource));
        // Cell 2 is drawn "~v" rather than "=v", and the tilde is what makes its rail dynamic.
        Assert.True(level.GetTile(TileLayer.Lower, 2)!.IsDynamic());
        var head = Assert.IsType<TrainHeadTile>(level.GetTile(TileLayer.Center, 5));
        // The group is the key under which the rails were found above, and the 2 comes from the
        // line "wagons 2", though a single TW is drawn.
        Assert.Equal((1, 2), (head.group, head.tailCount));
    }

    /// <summary>What is written in place of a cell, or below the name of a layer, with the goals that the stage has then.</summary>
    [Theory]
    [InlineData("red 5", "oo zz", "(3): stage 7, column 4: \"zz\" stands for nothing; codes.csv has all codes")]
    [InlineData("red 5", "oo \u0441\u0031", "(3): a letter in \"\u0441\u0031\" isn't an English one, even if it looks like it: type it anew")]
    [InlineData("red 5", "oo", "(3): this row has 3 cells, not 4")]
    [InlineData("red 5", "oo oo\n  oo oo oo oo", "(6): layer main of stage 7 has 4 rows, not 3")]
    [InlineData("red 5", "oo oo\ncovers", "(4): \"covers\" is none of the layers (main, floor, cover, under, walls), and settings stand before them")]
    [InlineData("red 5", "oo i1", "(3): stage 7, column 4: \"i1\" belongs into the layer cover")]
    [InlineData("red 5", "GM \"\"", "(3): stage 7, column 3: \"GM\" must be told how many hits it takes: write a line such as \"hits gumball machine 9\" before the layers")]
    [InlineData("red 5", "oo %r", "(3): stage 7, column 4: \"%r\" takes 2x2 cells, for which there is no room here")]
    [InlineData("red 5", "oo \"\"", "(3): stage 7, column 4: no larger piece goes on at this \"\"")]
    [InlineData("mouse 1", "oo mo", "(3): stage 7, column 4: \"mo\" hides in a cookie box: draw one above it in the layer cover")]
    [InlineData("reds 5", "oo oo", "(1): stage 7: nothing is called \"reds\"; names.csv has all names")]
    [InlineData("red", "oo oo", "(1): stage 7: the goal \"red\" needs a number behind it, or \"all\"")]
    [InlineData("crate 3", "c1 c1", "(1): stage 7: the goal \"crate 3\" asks for more than the 2 there are")]
    [InlineData("green 1", "oo oo", "(1): stage 7: the goal \"green 1\" asks for more than the 0 there are")]
    [InlineData("balloon 1", "oo @g", "(1): stage 7: a balloon wants Green, which isn't among the colours br")]
    [InlineData("vine all", "oo oo", "(1): stage 7: the goal \"vine all\" has nothing to destroy")]
    [InlineData("red 5 / red 5", "oo oo", "(1): stage 7 has goals for 2 boards, but 1 are drawn")]
    public void AFaultSaysWhereItIs(string goal, string cells, string message) =>
        AssertFault(message, $"{HEAD} {goal} | day\nmain\n  oo oo {cells}\n  oo oo oo oo\n  oo oo oo oo");

    [Theory]
    [InlineData("posts 5", "the board has no cells in column 5")]
    [InlineData("wagons two", "expected something like \"wagons 2\", with numbers from 1 on")]
    [InlineData("drop bell 3 | column 4 | at once 0", "expected something like \"drop bell 3 | columns 4 5 | at once 2\", with numbers from 1 on")]
    [InlineData("climb 1 | columns 2 3 | every 2", "no climber passes the hole in column 3")]
    [InlineData("mix c1 2 | c2", "main has only 1 cells \"??\" for this mix")]
    [InlineData("hits crate 3", "\"crate\" takes as many hits as its code says")]
    [InlineData("mian", "there is no setting \"mian\", but hits, drop, climb, posts, mix, want, wagons, butterflies")]
    public void AFaultySettingIsNamed(string setting, string message) =>
        AssertFault($"(2): {message}", $"{HEAD} red 5 | day\n{setting}\nmain\n  oo oo oo oo\n  oo oo .. oo\n  oo oo oo ??");

    [Theory]
    [InlineData("10x3 free", "oo oo oo oo", "(1): \"10x3 free\" should look like 9x8 mirror, 9x8 shape or 9x8 free, and has at most 9x9 cells")]
    [InlineData("4x3 mirror", "oo c1 c2 oo", null)]
    [InlineData("4x3 mirror", "oo c1 oo oo", "(3): stage 7, column 2: the other side differs, but the stage is called \"mirror\": "
        + "write \"shape\" where only the holes are alike on both sides, and \"free\" where they aren't either")]
    [InlineData("4x3 shape", "oo c1 oo oo", null)]
    [InlineData("4x3 shape", ".. oo oo oo", "(3): stage 7, column 1: the other side differs, but the stage is called \"shape\": "
        + "write \"shape\" where only the holes are alike on both sides, and \"free\" where they aren't either")]
    public void ABoardIsAsSymmetricAsItIsCalled(string size, string row, string? message) =>
        AssertFault(message, $"stage 7 | A Test | {size} | br | moves 9 | red 5 | day\nmain\n  {row}\n  oo oo oo oo\n  oo oo oo oo");

    [Theory]
    [InlineData("TW TH oo oo", "S> .. .. >S", null)]
    [InlineData("TH oo oo oo", "S> .. .. >S", "(4): stage 7, column 1: a line has one train: wagons, and in front of them one engine, such as TW TH")]
    [InlineData("TW TW oo oo", "S> .. .. >S", "(4): stage 7, column 1: a line has one train: wagons, and in front of them one engine, such as TW TH")]
    [InlineData("TH TW oo oo", "S> .. .. >S", "(4): stage 7, column 1: a line has one train: wagons, and in front of them one engine, such as TW TH")]
    [InlineData("TW TH oo oo", "S> .. .. ..", "(8): stage 7, column 4: the line ends here, but not at a station: write \">S\" into the layer cover, or lay more tracks")]
    [InlineData("TW TH oo oo", ".. .. .. >S", "(8): stage 7, column 1: no line gets to this track: each begins at a station \"S>\" and goes where its tracks lead")]
    public void ATrainNeedsAnEngineAndBothStations(string train, string stations, string? message) => AssertFault(message, $"""
        {HEAD} train 1 | day
        main
          oo oo oo oo
          {train}
          oo oo oo oo
        floor
          .. .. .. ..
          => => => =>
          .. .. .. ..
        cover
          .. .. .. ..
          {stations}
          .. .. .. ..
        """);

    /// <param name="message">Null where nothing is wrong.</param>
    private void AssertFault(string? message, string drawing) =>
        Assert.Equal(message == null ? null : file + message, Record.Exception(() => Make(drawing))?.Message);

    /// <summary>
    /// Faults of reading and of building both leave through here, so AssertFault needn't know which
    /// step found them. The drawing must hold exactly one stage with one phase, or Single throws an
    /// exception of its own.
    /// </summary>
    private Level Make(string drawing)
    {
        // The sheet is read from a real file because messages begin with its path, which
        // AssertFault puts before the expected text.
        File.WriteAllText(file, drawing);
        StageSheet sheet = new(file);
        return new LevelMaker(sheet, pieces, sheet.Read().Single().Phases.Single()).Make();
    }
}
