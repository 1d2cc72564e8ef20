namespace Shared.Rules;

/// <summary>What it costs to play on when a stage gets hard.</summary>
public static class StagePrices
{
    /// <summary>Diamonds for a continue. The last price holds for all that follow.</summary>
    /// <param name="before">Continues in this play before it.</param>
    public static int Continue(int[] prices, int before) => prices.Length == 0 ? 0 : prices[Math.Clamp(before, 0, prices.Length - 1)];

    /// <summary>What it takes to fill a skill at once; null where that can't be bought.</summary>
    /// <param name="before">How often it was filled in this play.</param>
    public static (int Item, int Count)? SkillCharge(int[]? settings, int before) =>
        settings is [_, var item, var price, var more, ..] ? (item, price + before * more) : null;
}
