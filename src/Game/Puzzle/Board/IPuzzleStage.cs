using Game.Puzzle.Goals;

namespace Game.Puzzle.Board;

/// <summary>The host of a board: the stage on screen, or one simulated play. A board knows nobody else.</summary>
public interface IPuzzleStage
{
    bool IsEndGame();

    /// <summary>Whether every goal of the current phase is complete.</summary>
    bool IsGoalsComplete();

    void LoseGame(float delay);

    /// <summary>The board has settled: has the stage been won or lost, does a phase follow, or does play go on?</summary>
    void CheckEndGame();

    void StopCheckEndGame();
    void SetLimit(int limit);

    /// <summary>Adds to the score, and shows how the goals stand after it.</summary>
    void UpdateScore(int score);

    /// <summary>The board has no possible move left.</summary>
    void StartRegenLevel();

    void SuggestedMatch();

    /// <summary>Adds and returns the bonus of the n-th move left over at the end, n counting from 1.</summary>
    int UpdateBonusScore(int turnCount);

    void ShowCompliment();
    void UpdateCompliment(int consecutiveCount);

    /// <summary>Presents the end of the stage.</summary>
    /// <param name="result">As <see cref="StageEndData.result"/>.</param>
    void OpenResultPopup(short result, Action? callback);

    /// <summary>Moves left, or seconds.</summary>
    int CurrentLimit { get; }

    /// <summary>Reshuffles since a hint was last shown.</summary>
    int ContinueRegenCount { get; }

    GameState CurrentScore { get; }
    StageTableBase CurrentStage { get; }
    StageMapTable CurrentMap { get; }
    PuzzleBoardScroller? CurrentScroller { get; }
    IPuzzleScreen? CurrentScreen { get; }
}
