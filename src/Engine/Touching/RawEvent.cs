using System.Numerics;

namespace Engine.Touching;

public enum RawKind { PointerMove, PointerDown, PointerUp, PointerCancel, Wheel, Key, Text, Composition, Back }

public enum PointerButton { Main, Secondary, Middle }

/// <summary>
/// What a key means to a text that is being edited, or, from Up on, to whoever moves a view when none is. The window
/// turns key combinations into these.
/// </summary>
public enum EditKey { None, Enter, Space, Backspace, Delete, Left, Right, Home, End, SelectAll, Copy, Cut, Paste, Tab, Up, Down, Nearer, Farther }

/// <summary>
/// One thing that the player did, as the window reports it through <c>app.Input.Feed</c>.
/// Places are in design units from the middle of the picture, y up, whatever the window's size.
/// </summary>
public readonly record struct RawEvent(RawKind Kind)
{
    /// <summary>0 is the mouse; each finger on a touch screen keeps its own number from 1 while it is down.</summary>
    public int Finger { get; init; }
    public Vector2 Position { get; init; }
    public PointerButton Button { get; init; }

    /// <summary>Notches of the wheel, positive away from the player.</summary>
    public float Wheel { get; init; }
    public EditKey Key { get; init; }

    /// <summary>Typed text, or the whole unfinished text of an input method.</summary>
    public string Text { get; init; } = "";

    public static RawEvent Move(Vector2 position, int finger = 0) =>
        new(RawKind.PointerMove) { Position = position, Finger = finger };

    public static RawEvent Down(Vector2 position, PointerButton button = PointerButton.Main, int finger = 0) =>
        new(RawKind.PointerDown) { Position = position, Button = button, Finger = finger };

    public static RawEvent Up(Vector2 position, PointerButton button = PointerButton.Main, int finger = 0) =>
        new(RawKind.PointerUp) { Position = position, Button = button, Finger = finger };

    /// <summary>The window lost the pointer: whatever was pressed is let go without a click.</summary>
    public static RawEvent Cancel(int finger = 0) => new(RawKind.PointerCancel) { Finger = finger };

    public static RawEvent Turn(Vector2 position, float wheel) =>
        new(RawKind.Wheel) { Position = position, Wheel = wheel };

    public static RawEvent Press(EditKey key) => new(RawKind.Key) { Key = key };
    public static RawEvent Typed(string text) => new(RawKind.Text) { Text = text };
    public static RawEvent Composing(string text) => new(RawKind.Composition) { Text = text };
    public static RawEvent Back() => new(RawKind.Back);
}
