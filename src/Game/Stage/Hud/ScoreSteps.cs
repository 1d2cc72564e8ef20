namespace Game.Stage.Hud;

/// <summary>How a score stands among the thresholds of the stars. Each star takes the same part of the bar.</summary>
public readonly record struct ScoreSteps(int[] Thresholds)
{
    public int Count => Thresholds.Length;
    public int Last => Thresholds[^1];

    /// <summary>How full the part before a star is, from 0 on; above 1 when the star is left behind.</summary>
    public float Fill(int star, int score)
    {
        int from = star > 0 ? Thresholds[star - 1] : 0;
        return score > from ? (score - from) / (float)(Thresholds[star] - from) : 0;
    }

    /// <summary>The full parts and a share of the next.</summary>
    public float Progress(int score)
    {
        float sum = 0;
        for (int i = 0; i < Count; i++)
            sum += Math.Min(Fill(i, score), 1);
        return sum;
    }

    /// <summary>The score at a progress.</summary>
    public int ScoreAt(float progress)
    {
        int sum = 0;
        for (int i = 0; i < Count; i++)
        {
            int part = Thresholds[i] - (i > 0 ? Thresholds[i - 1] : 0);
            sum += (int)MathF.Round(part * Math.Clamp(progress - i, 0, 1), MidpointRounding.ToEven);
        }
        return sum;
    }
}
