/*
 * Feeds typed text to a TypedFilter and checks what the input keeps: outer spaces are trimmed, and
 * refused text gives way to the last accepted one.
 */
namespace Tests.Game.Account;

public sealed class TypedFilterTests : AppTest
{
    [Theory]
    [InlineData("  fern ", "fern")]
    [InlineData("fern\u3000", "fern")]
    [InlineData("fe\u3000rn", "before")]
    [InlineData("", "")]
    [InlineData("fern <3", "fern <3")]
    [InlineData("fern <3", "before", true)]
    [InlineData("[f00]fern", "before", true)]
    public void WhatWouldBeRefusedLaterIsNotTyped(string typed, string accepted, bool isName = false)
    {
        TextInput input = new Node("input", app.Root).Add<TextInput>();
        TypedFilter filter = new(isName: isName);
        input.Show("before");
        // This first pass makes "before" the accepted text, to which a refused one falls back.
        filter.Apply(input);

        input.Show(typed);
        filter.Apply(input);

        Assert.Equal(accepted, input.Text);
    }
}
