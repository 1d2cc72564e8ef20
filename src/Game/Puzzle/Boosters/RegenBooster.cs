using Game.Puzzle.Board;

namespace Game.Puzzle.Boosters;

/// <summary>Reshuffles the board.</summary>
public class RegenBooster : Booster
{
    public virtual void Resolve(PuzzleBoard? board, int effectIndex, Action? callback)
    {
        if (board == null)
        {
            callback?.Invoke();
            return;
        }
        board.OnStartRegenLevel(OnRegenerated, isBooster: true, effectIndex);

        void OnRegenerated()
        {
            board.OnEndRegenLevel();
            callback?.Invoke();
        }
    }
}
