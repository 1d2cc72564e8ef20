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
            Act(game, hand);
            game.App.Step(hand.Int(1, 25));
            if (game.IsFree)
                lastFree = game.App.Now(Clock.Ui);
            Assert.True(game.App.Now(Clock.Ui) - lastFree < PATIENCE, $"stuck since {lastFree:0.0} s: {game.Describe()}");
        }
        Assert.Empty(game.Errors);
        Assert.False(game.App.Input.Locks.Any);
    }

    internal static void Act(StageGame game, Rng hand)
    {
        Vector2 at = Anywhere(game.App, hand);
        switch (hand.Int(12))
        {
            case 0:
                Touch.Back();
                break;
            case < 3:
                Button[] buttons = [.. game.App.Root.GetAll<Button>()];
                if (buttons.Length > 0)
                    Touch.Click(buttons[hand.Int(buttons.Length)].Node);
                break;
            case < 5:
                Touch.Tap(at);
                break;
            case < 8 when StageGame.IsPlaying:
                Hand.Swipe();
                break;
            default:
                Touch.Drag(at, at + new Vector2(hand.Float(-1, 1), hand.Float(-1, 1)) * 0.2f, 0.1f);
                break;
        }
    }

    private static Vector2 Anywhere(App app, Rng hand) =>
        new Vector2(hand.Float(-0.5f, 0.5f), hand.Float(-0.5f, 0.5f)) * app.Screen.Units / App.UNITS_PER_WORLD;
}
