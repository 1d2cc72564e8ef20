namespace Tests.Game.Account;

public sealed class TypedFilterTests : AppTest
{
    [Theory]
    [InlineData("  fern ", "fern")]
    [InlineData("fern\u3000", "fern")]
    [InlineData("fe\u3000rn", "before")]
    [InlineData("", "")]
    public void NobodySeesBlanksSoNoneAreTyped(string typed, string accepted)
    {
        TextInput input = new Node("input", app.Root).Add<TextInput>();
        TypedFilter filter = new();
        input.Show("before");
        filter.Apply(input);

        input.Show(typed);
        filter.Apply(input);

        Assert.Equal(accepted, input.Text);
    }
}
