using Game.Tools;

namespace Tests.Game.UI;

/// <summary>Whoever goes on clicking at one place while windows come and go pays for nothing.</summary>
public class FastFingerTests : AppTest
{
    private static readonly (int Width, int Height)[] Shapes = [(1080, 1920), (1080, 2340), (1200, 1080), (1469, 918), (1920, 1080)];

    private static readonly string[] Exceptions =
    [
        // Their prices only lead to a question, which is dear.
        "challenge", "event_magic_pot", "floors", "heart_shop", "shop", "town",
        // "Start" is pressed right after "Play".
        "stage_ready",
    ];

    /// <param name="next">The window that comes, or comes back, though not always at once.</param>
    [Theory]
    [InlineData("crew", "foot/draw", "gacha", "paid")]
    [InlineData("shop", "ways/draw", "gacha", "paid")]
    [InlineData("chances", "fine", "gacha", "paid")]
    [InlineData("gacha", "free/draw", "gacha", "paid")]
    [InlineData("helper_hatched", "hello", "gacha", "paid")]
    [InlineData("reward_single", "thanks", "gacha", "paid")]
    [InlineData("stage_ready", "starts/start", "shop_buy", "buy")]
    public void NoPriceLiesBelowAHarmlessButton(string window, string button, string next, string prices)
    {
        LoadedGame.Prepare();
        foreach ((int width, int height) in Shapes)
        {
            app.Screen.Resize(width, height);
            Rect pressed = Places(window, button).First();
            Assert.All(Places(next, prices), price => Assert.True(price.Cut(pressed).IsEmpty, $"{width}x{height}: {pressed} lies above {price}"));
        }
    }

    /// <summary>What costs something takes no press of a finger that is still clicking at something else.</summary>
    [Fact]
    public void WhateverShowsItsPriceIsDear()
    {
        LoadedGame.Prepare();
        string[] cheap = [.. app.Assets.Below("ui")
            .Where(path => path.EndsWith(".prefab", StringComparison.Ordinal) && !Exceptions.Contains(Path.GetFileNameWithoutExtension(path)))
            .SelectMany(path => app.Assets.Load<Template>(path)!.Create(active: false).GetAll<Button>(Search.BelowWithHidden)
                .Where(button => button is { Dear: false, Clicked.Count: > 0 }
                    && (button.Node.FindChildRecursively("price") ?? button.Node.FindChildRecursively("cost")) != null)
                .Select(button => $"{Path.GetFileNameWithoutExtension(path)} {button.Node.Parent?.Name}/{button.Node.Name}"))];
        Assert.True(cheap.Length == 0, string.Join('\n', cheap));
    }

    private IEnumerable<Rect> Places(string window, string part)
    {
        Node node = TextRoomTests.Show(app.Assets.Below("ui").Single(path => path.EndsWith($"/{window}.prefab", StringComparison.Ordinal)));
        // Its button moves with what there is to say: here, why it is pieces that were drawn.
        node.Get<UIRewardSinglePopUp>()?.SetInfo(new UIRewardPopUpData { mRewards = [new RewardItem { itemId = (int)GoodsType.MysteryPiece, quantity = 10, replaced = 1 }] });
        app.StepFor(0.5f);
        return node.FindChildRecursively(part)!.GetAll<Button>(Search.BelowWithHidden).Select(button => button.Node.Get<Widget>()!.Bounds(app.Root));
    }
}
