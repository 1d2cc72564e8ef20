namespace Tests.Game.Stage;

/// <summary>Presses anything anywhere. Whatever comes of it, there must be a way on.</summary>
public class RandomClickerTests
{
    private const float TEN_MINUTES = 600;

    /// <summary>Seconds after which a player would believe that the game hangs.</summary>
    private const float PATIENCE = 30;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(26)]
    public void NeverGetsStuck(ulong seed)
    {
        using StageGame game = new(seed);
        Rng hand = new(seed);
        double lastFree = 0;
        while (game.App.Now(Clock.Ui) < TEN_MINUTES)
        {
            Hand.DoAnything(hand);
            game.App.Step(hand.Int(1, 25));
            if (game.IsFree)
                lastFree = game.App.Now(Clock.Ui);
            Assert.True(game.App.Now(Clock.Ui) - lastFree < PATIENCE, $"stuck since {lastFree:0.0} s: {game.Describe()}");
        }
        Assert.Empty(game.Errors);
        Assert.False(game.App.Input.Locks.Any);
    }
}
