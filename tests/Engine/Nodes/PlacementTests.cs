/*
 * Moves a piece between two differently scaled and turned parents and compares its matrices. With
 * keepWorld the matrix up to the shared window has to stay the same; without it the local matrix
 * falls back to identity.
 */
namespace Tests.Engine.Nodes;

public sealed class PlacementTests : AppTest
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 1)]
    [InlineData(1, 0.9f)]
    public void AMovedNodeMayKeepItsPlaceInTheWorld(float windowScale, float squash)
    {
        // A scale of 0 leaves the window's world matrix without an inverse, so the move has to
        // work without one.
        Node window = new("window", app.Root) { Scale = new Vector2(windowScale) };
        Node first = new("first", window) { Position = new(10, 20), Scale = new(-2, 2), Rotation = 30 };
        Node second = new("second", window) { Position = new(-5, 0), Scale = new(3), Rotation = -70 };
        Node piece = new("piece", first) { Position = new(4, 5), Rotation = 10, Squash = squash };
        Matrix3x2 before = piece.MatrixTo(window);

        piece.SetParent(second, keepWorld: true);

        Matrix3x2 after = piece.MatrixTo(window);
        Assert.Equal(before.Translation, after.Translation, Near);
        // Equal translations would not reveal a changed rotation, scale or squash; TransformNormal
        // ignores the translation and tests those.
        Assert.Equal(Vector2.TransformNormal(Vector2.One, before), Vector2.TransformNormal(Vector2.One, after), Near);
    }

    [Fact]
    public void AMovedNodeStartsAnewOtherwise()
    {
        Node piece = new("piece", app.Root) { Position = new(4, 5), Scale = new(2), Rotation = 10 };

        piece.SetParent(new Node("other", app.Root));

        Assert.Equal(Matrix3x2.Identity, piece.LocalMatrix);
    }

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.001f;
}
