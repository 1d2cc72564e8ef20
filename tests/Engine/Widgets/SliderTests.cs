/*
 * Checks that a copied slider fills its own bar.
 */
namespace Tests.Engine.Widgets;

public sealed class SliderTests : AppTest
{
    [Fact]
    public void ACopyOfAHalfFullSliderCanFillUp()
    {
        var node = new Node("slider", app.Root);
        var bar = new Node("bar", node).Add<Area>();
        bar.Size = new Vector2(400, 20);
        var slider = node.Add<Slider>();
        slider.Bar = bar;
        slider.Value = 0.5f;

        var copy = node.Copy().Get<Slider>()!;
        copy.Value = 1;

        // Full is 400, not the 200 that the bar measured when copied, and the first bar stays as
        // it was.
        Assert.Equal((200, 400), (bar.Width, copy.Bar!.Width));
    }
}
