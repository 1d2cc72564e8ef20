/*
 * Checks how a panel cuts what lies below it, by taking small screenshots and reading the
 * brightness of single pixels. The constructor gives the panel a window of 400 by 800 around the
 * middle and a sheet far larger than the screen, so darkness at a point means that something was
 * cut there. Each test then changes the panel or the sheet and probes just inside and just outside
 * an edge.
 */
using SkiaSharp;

namespace Tests.Engine.Drawing;

/// <summary>A white sheet behind a panel's window; the screen has a tenth of the design's pixels.</summary>
public sealed class ClippingTests : AppTest
{
    private readonly Panel panel;
    private readonly Picture sheet;

    public ClippingTests()
    {
        app.Assets.UseNothingPackaged();
        panel = new Node("panel", app.Root).Add<Panel>();
        panel.Clip = new Rect(-200, -400, 400, 800);
        sheet = new Node("sheet", panel.Node).Add<Picture>();
        sheet.Plain = true;
        sheet.Size = new Vector2(5000, 5000);
    }

    [Theory]
    [InlineData(0, 0, 255)] // the middle
    [InlineData(-195, 0, 255)] // just inside
    [InlineData(-205, 0, 0)] // just outside
    [InlineData(0, 405, 0)] // above
    public void CutsAtTheEdges(float x, float y, int brightness) => Assert.Equal(brightness, BrightnessAt(x, y));

    [Fact]
    public void CutsTurnedThingsToo()
    {
        sheet.Node.Rotation = 30;
        Assert.Equal(255, BrightnessAt(-195, 0));
        Assert.Equal(0, BrightnessAt(-205, 0));
    }

    [Fact]
    public void FadesWhereEdgesAreSoft()
    {
        // Sideways the edge fades over 100 units: at -145 one is 55 units inside, which gives
        // about 0.55 * 255 = 140. Up and down there is no softness, so 395 is still fully white.
        panel.Softness = new Vector2(100, 0);
        Assert.InRange(BrightnessAt(-145, 0), 120, 150);
        Assert.Equal(255, BrightnessAt(-95, 0));
        Assert.Equal(255, BrightnessAt(0, 395));
    }

    [Fact]
    public void AnInnerPanelCanNotShowMore()
    {
        Panel inner = new Node("inner", panel.Node).Add<Panel>();
        // Wider than the outer window but lower, so the outer one must cut at the sides and the
        // inner one above.
        inner.Clip = new Rect(-1000, -100, 2000, 200);
        sheet.Node.SetParent(inner.Node);
        Assert.Equal(255, BrightnessAt(-195, 0));
        Assert.Equal(0, BrightnessAt(-205, 0));
        Assert.Equal(0, BrightnessAt(0, 105));
    }

    [Fact]
    public void ScrollingMovesTheContentAndNotTheWindow()
    {
        sheet.Size = new Vector2(200, 200);
        panel.Node.Position = new Vector2(0, 600);
        // The offset takes back the move, so the window stays around the middle while the sheet
        // goes up to 500..700, beyond the edge at 400. At 350 it covers 250..450 and is cut
        // halfway.
        panel.ClipOffset = new Vector2(0, -600);
        Assert.Equal(0, BrightnessAt(0, 600));
        panel.Node.Position = new Vector2(0, 350);
        panel.ClipOffset = new Vector2(0, -350);
        Assert.Equal(255, BrightnessAt(0, 395));
        Assert.Equal(0, BrightnessAt(0, 405));
        Assert.True(panel.Hides(app.Root.ToWorld(new Vector2(0, 405))));
    }

    [Fact]
    public void WhatOnlyMovesIsCutWhereItIsNow()
    {
        app.Screen.Resize(108, 192);
        sheet.Size = new Vector2(100, 100);
        foreach (float x in new float[] { 0, 30, 180, 400, 100, 0 })
        {
            sheet.Node.Position = new Vector2(x, 0);
            Assert.Equal(x < 200 ? 255 : 0, BrightnessAt(x + 5, 0));
            Assert.Equal(x < 150 ? 255 : 0, BrightnessAt(x + 45, 0));
            // Five units beyond the sheet's left edge, where nothing of an earlier position may
            // remain.
            Assert.Equal(0, BrightnessAt(x - 55, 0));
        }
    }

    private int BrightnessAt(float x, float y)
    {
        using SKBitmap picture = Screenshot.Take(app, 108, 192);
        // The origin is the middle pixel and y points up: (-195, 0) is 34.5, so column 34, the
        // first one inside the edge at -200.
        return picture.GetPixel((int)MathF.Floor(54 + x / 10), (int)MathF.Floor(96 - y / 10)).Red;
    }
}
