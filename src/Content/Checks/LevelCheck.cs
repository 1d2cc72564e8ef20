using System.Text;
using System.Text.Json;
using Game.Puzzle.Levels;
using Game.Tables;

namespace Content.Checks;

/// <summary>Reads every level as the game does and looks for pieces that no table knows and cells that no board has.</summary>
internal static class LevelCheck
{
    private const string FOLDER = "/levels/";

    public static IEnumerable<ContentProblem> Run(IEnumerable<ContentItem> items) => items
        .Where(item => item.Name.Contains(FOLDER, StringComparison.OrdinalIgnoreCase))
        .SelectMany(item => Check(item).Select(problem =>
            new ContentProblem(item.Source, item.Line, $"level {Path.GetFileName(item.Name)}: {problem}")));

    private static IEnumerable<string> Check(ContentItem item)
    {
        Level level;
        try
        {
            level = LevelFile.Read(Encoding.UTF8.GetString(item.Bytes));
        }
        catch (JsonException error)
        {
            return [error.Message];
        }
        var unknown = level.tileLayers.Values.SelectMany(tiles => tiles).OfType<LevelTile>().Select(tile => tile.index)
            .Where(index => index > 0 && !GameTableManager.Instance.ContainsKey<BlockData>(index)).Distinct()
            .Select(index => $"there is no block {index}");
        var outside = level.spawnerGroups.Values.Concat(level.trainRailGroups.Values).Append(level.goalposts).SelectMany(cells => cells)
            .Where(cell => level.GetCoordToXY(cell) == null).Distinct()
            .Select(cell => $"the board has no cell {cell}");
        return unknown.Concat(outside);
    }
}
