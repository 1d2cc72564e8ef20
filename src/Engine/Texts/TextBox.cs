using System.Numerics;

namespace Engine.Texts;

/// <summary>The room that a text is laid out in.</summary>
public readonly record struct TextBox(TextFit Fit, Vector2 Size, float MaxWidth, int MaxLines, TextAlign Align);
