using Game.Puzzle.Board;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Grows with every hit, and when it is full grown turns pieces of the board into something of its own.</summary>
public sealed class GeneratorBlock : ObstacleBlock
{
    private const float SHOW_TIME = 0.01f;

    /// <summary>It has done all that it will do in this stage.</summary>
    public bool IsTerminated { get; private set; }

    /// <summary>Full grown.</summary>
    public bool IsGenerate { get; private set; }

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        IsTerminated = IsGenerate = false;
        base.Create(board, x, y, index, group, shield, layer);
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        if (tileCache is GeneratorBlockCache cache)
            (IsTerminated, IsGenerate) = (cache.isTerminated, cache.isGenerate);
    }

    public override void CreateCache() => mTileCache = new GeneratorBlockCache(this);

    public override void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        IsTerminated = true;
        IsGenerate = false;
        base.Destroy(isExplosion, isScore);
    }

    public override void Reset()
    {
        if (IsDestroyed)
            return;
        IsTerminated = IsGenerate = false;
        base.Reset();
    }

    public override int MoveNextTransition(int step)
    {
        if (IsTerminated)
        {
            ShowFirstStep();
            return 0;
        }
        int used = base.MoveNextTransition(step);
        if (IsFinalTransition())
        {
            IsGenerate = true;
            ShowFirstStep();
        }
        return used;
    }

    /// <summary>No hit ever destroys it.</summary>
    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        base.CalcExplodeDamage(hitCount, isBooster);
        if (hitCount > 0 && !IsTerminated && IsGenerate)
        {
            CurrentTransStep = 1;
            IsGenerate = false;
            Board.GetEvent<GeneratorSpawn>()?.Invoke(BlockID, GetCoord());
        }
        return 0;
    }

    /// <summary>Its spawner makes the new pieces now: it blooms and is small again.</summary>
    public void OnGenerate()
    {
        SetTransitionAnimation(TileData.transitionStep, skipPlay: false);
        IsGenerate = false;
        After(SHOW_TIME, () => SetTransitionAnimation(CurrentTransStep, skipPlay: false));
    }

    public void Terminate()
    {
        IsTerminated = true;
        IsGenerate = false;
        ShowFirstStep();
    }

    private void ShowFirstStep()
    {
        CurrentTransStep = 1;
        SetTransitionAnimation(1, skipPlay: false);
    }
}
