using System.Numerics;

namespace Engine.Widgets;

/// <summary>Keeps the widget on its node as large as the letters that lie on it, whatever they say.</summary>
public sealed class Backing : Component, ILaidOut
{
    public Label? Text { get; set; }

    /// <summary>A second line, which may be the wider one. The rim has to have room for it.</summary>
    public Label? Below { get; set; }

    /// <summary>How much larger than the letters the widget is.</summary>
    public Vector2 Rim { get; set; }

    /// <summary>The widget never gets smaller than this.</summary>
    public Vector2 Smallest { get; set; }

    public void LayOut()
    {
        if (Text.Live is not { } text || Node.Get<Widget>() is not { } widget)
            return;
        Vector2 letters = text.LetterSize;
        if (Below.Live is { Node.Active: true } below)
            letters.X = Math.Max(letters.X, below.LetterSize.X);
        widget.Size = Vector2.Max(letters + Rim, Smallest);
    }

    protected override void OnShown()
    {
        App.Service<Layouts>().Add(this);
        LayOut();
    }

    protected override void OnHidden() => App.Service<Layouts>().Remove(this);
}
