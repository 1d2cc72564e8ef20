/*
 * Checks how level files are read and written, and how a level keeps its cells consistent. Reading
 * goes from JSON text to typed records chosen by "$type", and text that doesn't fit must throw
 * instead of giving half a level. The remaining tests build a Level in memory and check its cell
 * arithmetic and what placing a hole clears away.
 */
using System.Text.Json;
using Game.Puzzle.Levels;

namespace Tests.Game.Puzzle.Levels;

public sealed class LevelFileTests : AppTest
{
    [Fact]
    public void RecordsComeBackAsTheirClass()
    {
        Level level = LevelFile.Read("""
            { // a comment
              "width": 2, "height": 1, "unknown": 3,
              "tileLayers": { "Center": [{ "color": "Random", "$type": "Tessarine.Game.Common.ColorTile", "index": 7 }, null] },
              "spawnerGroups": [{ "Key": 4, "Value": [0, 1] }],
              "spawners": [{ "$type": "Tessarine.Game.Common.ColorLevelSpawner", "groupID": 4 }, { "groupID": 4 },
                { "$type": "Tessarine.Game.Common.LevelSpawner" }],
              "availableProbs": { "Red": 40 }, "availableColors": ["Red", "Blue"]
            }
            """);

        var tile = Assert.IsType<ColorTile>(level.GetTile(TileLayer.Center, 0));
        Assert.Equal((BlockColor.Random, 7), (tile.color, tile.index));
        Assert.Null(level.GetTile(TileLayer.Center, 1));
        // Cell 1 belongs to spawner group 4, and that group has a ColorLevelSpawner besides a
        // plain one.
        Assert.True(level.IsColorSpawner(1));
        // A spawner without "$type" and one that names the base class must both be exactly
        // LevelSpawner; comparing types rather than casting keeps a subclass from passing.
        Assert.All(level.spawners[1..], spawner => Assert.Equal(typeof(LevelSpawner), spawner.GetType()));
        // The texts are compared, since equal text covers whatever the writer puts out without
        // needing equality on the records.
        Assert.Equal(LevelFile.Write(level), LevelFile.Write(LevelFile.Read(LevelFile.Write(level))));
    }

    /// <summary>
    /// The cases are a number in quotes, an unknown colour, an object in place of key and value
    /// pairs, a type from outside the levels, a level type that is no spawner, a goal without its
    /// type, and text that is no JSON. Unlike a spawner, a goal has no default class to fall back
    /// on.
    /// </summary>
    [Theory]
    [InlineData("""{ "width": "2" }""")]
    [InlineData("""{ "availableColors": ["Pink"] }""")]
    [InlineData("""{ "spawnerGroups": { "4": [0] } }""")]
    [InlineData("""{ "spawners": [{ "$type": "System.IO.FileInfo" }] }""")]
    [InlineData("""{ "spawners": [{ "$type": "Tessarine.Game.Common.ColorTile" }] }""")]
    [InlineData("""{ "goals": [{ "amount": 3 }] }""")]
    [InlineData("width")]
    public void AnythingThatDoesNotFitFailsTheWholeFile(string text) =>
        Assert.ThrowsAny<JsonException>(() => LevelFile.Read(text));

    /// <summary>
    /// The range is offset and length for x, then for y; the result is start and end, the end not
    /// included. With offset 5 and length 1 at x 6 it would be 11 to 12, cut to 8 and 8, which is
    /// empty. A length of -1 takes the whole side: 0 to 9 although y is 4.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 1, 3, 4, "3 4 4 5")]
    [InlineData(0, 2, 0, -1, 0, 4, "0 2 0 9")]
    [InlineData(5, 1, 0, 1, 6, 0, "8 8 0 1")]
    public void ExplodeRangesAreCutAtTheEdge(int ox, int rx, int oy, int ry, int x, int y, string expected)
    {
        Vector4 covered = new Level { width = 8, height = 9 }.GetGridCoordinate(new Vector4(ox, rx, oy, ry), x, y);
        Assert.Equal(expected, $"{covered.X} {covered.Y} {covered.Z} {covered.W}");
    }

    [Fact]
    public void AHoleTakesEverythingOutOfItsCell()
    {
        Level level = new() { width = 2, height = 1, goalposts = [1] };
        level.tileLayers[TileLayer.Center] = [null, new ColorTile { index = 7 }];
        level.tileLayers[TileLayer.Upper] = [null, new ObstacleTile { index = 8 }];
        level.SetTileSpawnerGroup(1, 3);

        Assert.True(level.SetTile(TileLayer.Center, 1, new HoleTile()));

        Assert.True(level.IsHole(1, 0));
        Assert.Null(level.GetTile(TileLayer.Upper, 1));
        Assert.Empty(level.spawnerGroups);
        Assert.Empty(level.goalposts);
        // Column 1 consists of the hole alone, so it has no first cell and gives -1.
        Assert.Equal((0, -1), (level.GetFirstColumn(0), level.GetFirstColumn(1)));
    }
}
