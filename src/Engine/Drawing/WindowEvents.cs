using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine.Drawing;

/// <summary>Turns what the desktop reports into the app's own events.</summary>
internal sealed unsafe class WindowEvents(App app, GameWindow game, SDL_Window* window)
{
    /// <summary>Nanoseconds. No finger presses and lets go, or presses again, within less.</summary>
    private const ulong QUICKEST = 10_000_000;

    /// <summary>Milliseconds in which the second report of a tap follows the first.</summary>
    private const uint ECHO = 4;

    private readonly List<SDL_FingerID> fingers = [];
    private ulong pressed;
    private bool isTyping;

    public void Pump()
    {
        FollowTyping();
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Take(happened);
    }

    private void Take(in SDL_Event happened)
    {
        switch ((SDL_EventType)happened.type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                game.Close();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                game.TakeSize();
                game.PlaceChanged();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
                game.PlaceChanged();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                game.Repaint();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Feed(RawEvent.Cancel());
                app.IsLeft = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                app.IsLeft = false;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Feed(RawEvent.Move(Place(happened.motion.x, happened.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                pressed = happened.button.timestamp;
                app.IsLeft = false;
                Feed(RawEvent.Down(Place(happened.button.x, happened.button.y), Button(happened.button.button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (!ComesAgain(happened.button))
                    Feed(RawEvent.Up(Place(happened.button.x, happened.button.y), Button(happened.button.button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Feed(RawEvent.Turn(Place(happened.wheel.mouse_x, happened.wheel.mouse_y), happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Feed(RawEvent.Typed(happened.text.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Feed(RawEvent.Composing(happened.edit.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Press(happened.key);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch((SDL_EventType)happened.type, happened.tfinger);
                break;
        }
    }

    private void Feed(in RawEvent what) => app.Input.Feed(what);

    /// <summary>
    /// Some window managers look at a press before they hand it on. A touchpad's tap is over by then and is reported
    /// twice, which would turn a switch on and off again. So its first end and second beginning are left out.
    /// </summary>
    private bool ComesAgain(in SDL_MouseButtonEvent up)
    {
        if (up.timestamp - pressed >= QUICKEST)
            return false;
        if (SDL_GetTicksNS() - up.timestamp < QUICKEST)
            SDL_Delay(ECHO);
        SDL_PumpEvents();
        SDL_Event next;
        return FindPress(&next, SDL_EventAction.SDL_PEEKEVENT) && next.button.button == up.button
            && next.button.timestamp - up.timestamp < QUICKEST && FindPress(&next, SDL_EventAction.SDL_GETEVENT);
    }

    private static bool FindPress(SDL_Event* found, SDL_EventAction action) => SDL_PeepEvents(
        found, 1, action, (uint)SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, (uint)SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN) > 0;

    private void Press(in SDL_KeyboardEvent key)
    {
        bool alt = (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
        if (!key.repeat && (key.key == SDL_Keycode.SDLK_F11 || (alt && key.key == SDL_Keycode.SDLK_RETURN)))
        {
            game.FullScreen = !game.FullScreen;
            game.PlaceChanged();
        }
        else if (key.key is SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK)
        {
            if (!key.repeat)
                Feed(RawEvent.Back());
        }
        else if (key.repeat && app.Input.Typing == null)
        {
            // A key that is held down answers one question, not all that follow.
        }
        else if (Edit(key.key, (key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0) is not EditKey.None and var edit)
        {
            Feed(RawEvent.Press(edit));
        }
    }

    private static EditKey Edit(SDL_Keycode key, bool command) => key switch
    {
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => EditKey.Enter,
        SDL_Keycode.SDLK_SPACE => EditKey.Space,
        SDL_Keycode.SDLK_TAB => EditKey.Tab,
        SDL_Keycode.SDLK_BACKSPACE => EditKey.Backspace,
        SDL_Keycode.SDLK_DELETE => EditKey.Delete,
        SDL_Keycode.SDLK_LEFT => EditKey.Left,
        SDL_Keycode.SDLK_RIGHT => EditKey.Right,
        SDL_Keycode.SDLK_HOME => EditKey.Home,
        SDL_Keycode.SDLK_END => EditKey.End,
        SDL_Keycode.SDLK_UP or SDL_Keycode.SDLK_PAGEUP => EditKey.Up,
        SDL_Keycode.SDLK_DOWN or SDL_Keycode.SDLK_PAGEDOWN => EditKey.Down,
        SDL_Keycode.SDLK_PLUS or SDL_Keycode.SDLK_EQUALS or SDL_Keycode.SDLK_KP_PLUS => EditKey.Nearer,
        SDL_Keycode.SDLK_MINUS or SDL_Keycode.SDLK_KP_MINUS => EditKey.Farther,
        SDL_Keycode.SDLK_A when command => EditKey.SelectAll,
        SDL_Keycode.SDLK_C when command => EditKey.Copy,
        SDL_Keycode.SDLK_X when command => EditKey.Cut,
        SDL_Keycode.SDLK_V when command => EditKey.Paste,
        _ => EditKey.None,
    };

    // Fingers keep the number of the first free place while they are down; 0 is the mouse's.
    private void Touch(SDL_EventType type, in SDL_TouchFingerEvent touch)
    {
        SDL_FingerID id = touch.fingerID;
        int index = fingers.IndexOf(id);
        if (index < 0)
        {
            index = fingers.IndexOf(default);
            if (index < 0)
            {
                index = fingers.Count;
                fingers.Add(default);
            }
            fingers[index] = id;
        }
        int finger = index + 1;
        Vector2 at = app.Screen.ToDesign(new Vector2(touch.x, touch.y) * app.Screen.Window);
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Feed(RawEvent.Down(at, finger: finger));
                return;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Feed(RawEvent.Move(at, finger));
                return;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Feed(RawEvent.Up(at, finger: finger));
                break;
            default:
                Feed(RawEvent.Cancel(finger));
                break;
        }
        fingers[index] = default;
    }

    /// <summary>Lets the input method speak only while a text is being typed, with its list beside the letters.</summary>
    private void FollowTyping()
    {
        TextInput? text = app.Input.Typing;
        if (text != null)
        {
            Vector2 caret = app.Screen.ToPixel(app.Views.FromWorld(text.CaretPosition)) / SDL_GetWindowPixelDensity(window);
            SDL_Rect area = new() { x = (int)caret.X, y = (int)caret.Y - 20, w = 2, h = 40 };
            SDL_SetTextInputArea(window, &area, 0);
        }
        if (isTyping == (text != null))
            return;
        isTyping = text != null;
        if (isTyping)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    private Vector2 Place(float x, float y) => app.Screen.ToDesign(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    private static PointerButton Button(byte button) => button switch
    {
        SDL_BUTTON_RIGHT => PointerButton.Secondary,
        SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => PointerButton.Main,
    };
}
