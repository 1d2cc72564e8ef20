using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Matches;

/// <summary>One found line or shape of equal colour, and the special block that it makes.</summary>
public sealed class Match(BlockMatchType type)
{
    private const float MATCHING_SECONDS = 1;

    /// <summary>Priority of the rule that the match follows; -1 without a rule.</summary>
    public int priority = -1;

    public int matchIndex;

    /// <summary>Block id of the special block that comes out; 0 for a plain match.</summary>
    public int matchBlock;

    /// <summary>Where the special block appears and the tiles slide to.</summary>
    public int centerX = 1;
    public int centerY = 1;

    public int sound;

    /// <summary>Extent across and down.</summary>
    public int[] matchCounts = new int[2];

    /// <summary>Whether a tile with a shield takes part. Such a match never makes a special block.</summary>
    public bool includeShield { get; private set; }

    public BlockMatchType matchType = type;
    public List<int> tileIndies = new(5);
    public List<Tile> tileObjects = new(5);

    public bool AddTile(Tile? tileObject)
    {
        if (tileObject.GetTile() is not { } tile || tileObjects.Contains(tile))
            return false;
        tileObjects.Add(tile);
        tileIndies.Add(tile.BlockID);
        includeShield |= tile.CurrentShield > 0;
        return true;
    }

    public bool AddRowTile(Tile? tileObject)
    {
        if (!AddTile(tileObject))
            return false;
        matchCounts[0]++;
        return true;
    }

    public bool AddColumTile(Tile? tileObject)
    {
        if (!AddTile(tileObject))
            return false;
        matchCounts[1]++;
        return true;
    }

    public void SetMatchCounts(int[] counts)
    {
        if (counts.Length < 2)
            return;
        matchCounts[0] = counts[0];
        matchCounts[1] = counts[1];
    }

    /// <summary>Looks up what the match is worth and makes, and marks its tiles.</summary>
    public void EnsureMatchBlock()
    {
        if (SetRule() is { } rule)
            sound = rule.sound;
        foreach (Tile tile in tileObjects)
            tile.GetTile()?.AddFlag(TileFlags.Matching);
    }

    /// <summary>Takes priority and special block from the match table, but neither sound nor marks.</summary>
    internal BlockMatchData? SetRule()
    {
        if (includeShield || GameTableManager.Instance.GetMatchData(matchType, matchCounts) is not { } rule)
            return null;
        priority = rule.priority;
        matchIndex = rule.index;
        if (GameTableManager.Instance.GetMatchBlockData(matchIndex, tileIndies) is { } block)
            matchBlock = block.index;
        return rule;
    }

    /// <summary>Centres the match on a tile, or beside it when the tile is covered.</summary>
    public void SetPosition(Tile? tile)
    {
        if (tile == null)
            return;
        centerX = tile.mX;
        centerY = tile.mY;
        if (tile.IsExistUpperTile(false) && NearTile(centerX, centerY) is { } near)
        {
            centerX = near.mX;
            centerY = near.mY;
        }
    }

    /// <summary>The uncovered tile nearest to a cell; the earlier one of two equally near.</summary>
    public Tile? NearTile(int x, int y)
    {
        Tile? nearest = null;
        foreach (Tile candidate in tileObjects)
        {
            if (candidate.GetTile() is { } tile && !tile.IsExistUpperTile(false)
                && (nearest == null || tile.Distance(x, y) < nearest.Distance(x, y)))
                nearest = tile;
        }
        return nearest;
    }

    /// <summary>A line or square makes its special block where the player moved.</summary>
    public void SetMatchPosition(Level level, List<int>? coordinates)
    {
        if (coordinates == null || matchType is BlockMatchType.TShape or BlockMatchType.LShape)
            return;
        foreach (int coordinate in coordinates)
        {
            int x = coordinate % level.width;
            int y = coordinate / level.width;
            if (!IsMatchExistCoord(x, y))
                continue;
            centerX = x;
            centerY = y;
            return;
        }
    }

    public bool IsMatchExistCoord(int x, int y)
    {
        foreach (Tile tile in tileObjects)
        {
            if (tile.GetTile() != null && tile.EqualCoord(x, y))
                return true;
        }
        return false;
    }

    public int GetCoord(Level level) => centerX + centerY * level.width;

    /// <summary>The last tile that no other covers; an open lock doesn't count as cover.</summary>
    public Tile? LastTile()
    {
        for (int i = tileObjects.Count - 1; i >= 0; i--)
        {
            if (tileObjects[i].GetTile() is { } tile && !tile.IsExistUpperTile(true))
                return tile;
        }
        return null;
    }

    public void ShowMatchFX()
    {
        if (tileObjects.Count == 0)
            return;
        if (sound > 0)
            SoundManager.Instance.PlaySound(sound);
        foreach (Tile candidate in tileObjects)
        {
            if (candidate.GetTile() is not { } tile || tile.IsExistUpperTile(false))
                continue;
            tile.AddFlag(TileFlags.Exploding);
            tile.ShowMatchingFx(MATCHING_SECONDS);
        }
    }

    public bool IsMatchCompleted() => matchBlock != 0;
}
