using System.Numerics;

namespace Engine.Touching;

/// <summary>
/// Does what a player's hand does, for tests and automatic players. It goes the whole way from the window's
/// report through the search for what lies under the finger, and lets the frames pass that this takes. Called from
/// inside a frame, it leaves that to the frames to come.
/// </summary>
public static class Touch
{
    private static App App => App.Current;

    /// <summary>What a finger would press at a place of the world.</summary>
    public static TouchArea? Find(Vector2 at) => App.Service<HitAreas>().TopAt(at);

    /// <summary>Taps a thing. False when something else lay over it, or nothing there takes touches.</summary>
    public static bool Click(Node node)
    {
        var target = node.Get<TouchArea>(Search.Below) ?? node.Get<TouchArea>(Search.Above);
        if (target == null)
            return false;
        var at = target.Middle;
        bool reached = Find(at) == target;
        Tap(at);
        return reached;
    }

    /// <summary>Presses and releases at a place of the world within one frame.</summary>
    public static void Tap(Vector2 at, PointerButton button = PointerButton.Main)
    {
        App.Input.Feed(RawEvent.Down(ToPicture(at), button));
        Pass(RawEvent.Up(ToPicture(at), button));
    }

    /// <summary>Drags a thing by a way in design units.</summary>
    public static void Drag(Node node, Vector2 way, float seconds = 0.2f)
    {
        var from = node.Get<HitArea>(Search.Below)?.Middle ?? node.WorldPosition;
        Drag(from, from + way / App.UNITS_PER_WORLD, seconds);
    }

    /// <summary>Drags from one place of the world to another, at constant speed.</summary>
    public static void Drag(Vector2 from, Vector2 to, float seconds = 0.2f)
    {
        Hold(from);
        int steps = Math.Max(1, (int)(seconds * 1_000_000 / App.STEP_MICROS));
        for (int i = 1; i <= steps; i++)
            MoveTo(Vector2.Lerp(from, to, (float)i / steps));
        Release(to);
    }

    /// <summary>Puts the finger down and leaves it there.</summary>
    public static void Hold(Vector2 at) => Pass(RawEvent.Down(ToPicture(at)));
    public static void MoveTo(Vector2 at) => Pass(RawEvent.Move(ToPicture(at)));

    public static void Release(Vector2 at)
    {
        if (App.Input.Position != at)
            MoveTo(at);
        Pass(RawEvent.Up(ToPicture(at)));
    }

    /// <summary>Types into the text that was tapped last.</summary>
    public static void Type(string text) => Pass(RawEvent.Typed(text));
    public static void Press(EditKey key) => Pass(RawEvent.Press(key));
    public static void Back() => Pass(RawEvent.Back());

    private static void Pass(in RawEvent happened)
    {
        App.Input.Feed(happened);
        if (!App.IsInFrame)
            App.Step();
    }

    private static Vector2 ToPicture(Vector2 world) => App.Views.FromWorld(world);
}
