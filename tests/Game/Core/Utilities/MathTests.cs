/*
 * Checks number, vector and text helpers by calling each with small inputs whose results can be
 * worked out by hand. The cases sit on edges: swapped bounds, exact halves, a ray that runs along
 * its plane, and lists with nothing usable in them.
 */
namespace Tests.Game.Core.Utilities;

public sealed class MathTests : AppTest
{
    [Fact]
    public void BothBoundsOfADrawCome()
    {
        // The larger bound comes first, and both ends must still turn up. With 200 draws from
        // three values, a missing one is practically never bad luck.
        int[] drawn = [.. Enumerable.Range(0, 200).Select(_ => Math.RandomInt(3, 1)).Distinct().Order()];
        Assert.Equal([1, 2, 3], drawn);
    }

    [Theory]
    [InlineData(2.5f, 3)]
    [InlineData(-0.5f, -1)]
    public void HalvesGoAwayFromZero(float value, int rounded) => Assert.Equal(rounded, Math.RoundFromZeroToInt(value));

    [Fact]
    public void ARayMeetsThePlaneInFrontOfIt()
    {
        // This is the plane y = 2. From y = 5, falling one per step, the ray needs three steps and
        // so arrives at x = 3. The level ray never arrives and yields zero.
        Plane ground = new(Vector3.UnitY, -2);
        Assert.Equal(new Vector3(3, 2, 0), Math.PlaneRayIntersection(ground, new Vector3(0, 5, 0), new Vector3(1, -1, 0)));
        Assert.Equal(Vector3.Zero, Math.PlaneRayIntersection(ground, Vector3.Zero, Vector3.UnitX));
    }

    [Fact]
    public void AnglesHaveTheSignOfTheirTurn()
    {
        // The part of the second vector along the axis, 3 * UnitY, must not count, or the angle
        // would be more than 90.
        Assert.Equal(90, Math.AngleAroundAxis(Vector3.UnitZ, Vector3.UnitX + 3 * Vector3.UnitY, Vector3.UnitY), 3);
        Assert.Equal(-90, Math.AngleAroundAxis(Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), 3);
        Assert.Equal(1.5f * MathF.PI, Math.RadianIn2PI(-MathF.PI / 2), 5);
    }

    [Theory]
    [InlineData(" 3, 0,-2,x,7", "3 7")]
    [InlineData("0,-1", null)]
    [InlineData("", null)]
    public void AListOfRowsHoldsNoEmptyPlaces(string cell, string? ids)
    {
        // Zero, negative and unreadable entries are dropped, and a list left with nothing comes
        // back as null, not as an empty list.
        List<int>? read = Text.Split2Index(cell);
        Assert.Equal(ids, read == null ? null : string.Join(' ', read));
    }
}
