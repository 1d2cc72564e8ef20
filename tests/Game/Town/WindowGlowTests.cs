using Game.Town.Tower;

namespace Tests.Game.Town;

public sealed class WindowGlowTests
{
    /// <summary>The way is counted in travels from end to end, and so is the place: -0.5 is the left end.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.75f, 0.25f)]
    [InlineData(1.75f, -0.25f)]
    [InlineData(2.5f, 0.5f)]
    [InlineData(-0.75f, -0.25f)]
    public void TurnsAtItsEnds(float way, float place) =>
        Assert.Equal(place * 80, UIThemeWindowGlow.PlaceAfter(way * 80, travel: 80), tolerance: 0.01f);

    [Fact]
    public void StandsStillWithoutRoom() => Assert.Equal(0, UIThemeWindowGlow.PlaceAfter(50, travel: 0));
}
