using Content;
using Content.Stages;
using Game.Puzzle.Goals;
using Game.Puzzle.Levels;

namespace Tests.Content.Stages;

public sealed class LevelMakerTests : IDisposable
{
    private const string HEAD = "stage 7 | A Test | 4x3 free | br | moves 9 |";

    private readonly StagePieces pieces = new(ContentPlaces.Find().Sources);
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
        Assert.Null(level.GetTile(TileLayer.Center, 1, 1));
        Assert.Equal(BlockColor.Red, Assert.IsType<ColorTile>(level.GetTile(TileLayer.Center, 3, 1)).color);
        Assert.IsType<ObstacleTile>(level.GetTile(TileLayer.Upper, 1));
        Assert.IsType<PartitionTile>(level.GetTile(TileLayer.Row, 1));
        Assert.IsType<PartitionTile>(level.GetTile(TileLayer.Column, 1));
        Assert.Equal([9], level.goalposts);
        Assert.Equal([1, 2], level.spawnerGroups[level.spawners.OfType<AssignmentLevelSpawner>().Single().groupID]);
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
              oo oo oo oo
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

        Assert.Equal([4, 5, 1, 2, 6, 7], level.trainRailGroups[1]);
        Assert.Equal(
            ["rail_h", "rail_left_top", "rail_right_bottom", "rail_left_bottom", "rail_right_top", "rail_h"],
            level.trainRailGroups[1].Select(cell => pieces.Blocks[level.GetTile(TileLayer.Lower, cell)!.index].resource));
        Assert.True(level.GetTile(TileLayer.Lower, 2)!.IsDynamic());
        var head = Assert.IsType<TrainHeadTile>(level.GetTile(TileLayer.Center, 5));
        Assert.Equal((1, 2), (head.group, head.tailCount));
    }

    [Theory]
    [InlineData("red 5", "oo zz", "(3): stage 7: \"zz\" stands for nothing")]
    [InlineData("red 5", "oo", "(3): this row has 3 cells, not 4")]
    [InlineData("red 5", "oo oo\n  oo oo oo oo", "(6): layer main of stage 7 has 4 rows, not 3")]
    [InlineData("red 5", "oo oo\ncovers", "(4): \"covers\" is none of the layers (main, floor, cover, under, walls), and settings stand before them")]
    [InlineData("reds 5", "oo oo", "(1): stage 7: nothing is called \"reds\"")]
    [InlineData("red", "oo oo", "(1): stage 7: the goal \"red\" needs a number behind it, or \"all\"")]
    [InlineData("crate 3", "c1 c1", "(1): stage 7: the goal \"crate 3\" asks for more than the 2 there are")]
    [InlineData("green 1", "oo oo", "(1): stage 7: the goal \"green 1\" asks for more than the 0 there are")]
    [InlineData("vine all", "oo oo", "(1): stage 7: the goal \"vine all\" has nothing to destroy")]
    [InlineData("red 5 / red 5", "oo oo", "(1): stage 7 has goals for 2 boards, but 1 are drawn")]
    public void AFaultSaysWhereItIs(string goal, string cells, string message)
    {
        var fault = Assert.Throws<ContentException>(() => Make(
            $"{HEAD} {goal} | day\nmain\n  oo oo {cells}\n  oo oo oo oo\n  oo oo oo oo"));
        Assert.Equal(file + message, fault.Message);
    }

    private Level Make(string drawing)
    {
        File.WriteAllText(file, drawing);
        StageSheet sheet = new(file);
        return new LevelMaker(sheet, pieces, sheet.Read().Single().Phases.Single()).Make();
    }
}
