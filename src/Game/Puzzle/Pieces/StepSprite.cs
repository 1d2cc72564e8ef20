namespace Game.Puzzle.Pieces;

/// <summary>The picture of an obstacle that breaks step by step. Its clips say which step to show.</summary>
public sealed class StepSprite : SpriteRenderer
{
    /// <summary>The sprites in order, fresh first.</summary>
    [SpriteName] public string[] Steps = [];

    /// <summary>Counts from 1.</summary>
    public int Step
    {
        get;
        set
        {
            field = value;
            if (value >= 1 && value <= Steps.Length)
                Image = Steps[value - 1];
        }
    }
}
