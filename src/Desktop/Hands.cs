using System.Numerics;
using Pemko.Engine.Input;
using SDL;

namespace Pemko.Desktop;

/// <summary>Turns what the window hears of mouse, fingers and keys into the game's events.</summary>
sealed class Hands(Window window, InputQueue game)
{
    const ulong EchoNanoseconds = 5_000_000;

    readonly (SDL_FingerID? Id, Vector2 At)[] fingers = new (SDL_FingerID?, Vector2)[10];      // at place n is touch n + 1
    Vector2 mouse;
    SDLButton? held;        // small hands press whichever button they find: the first one counts until it is lifted
    (ulong Time, float X, float Y)? lifted;

    public void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                game.Add(InputEvent.Touch(InputKind.PointerMove, mouse = new Vector2(e.motion.x, e.motion.y) * window.Density));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when held == null && !IsEcho(e.button):
                held = e.button.Button;
                game.Add(InputEvent.Touch(InputKind.PointerDown, mouse = new Vector2(e.button.x, e.button.y) * window.Density));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when held == e.button.Button:
                (held, lifted) = (null, (e.button.timestamp, e.button.x, e.button.y));
                game.Add(InputEvent.Touch(InputKind.PointerUp, mouse = new Vector2(e.button.x, e.button.y) * window.Density));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                game.Add(InputEvent.Turn(new(e.wheel.x, e.wheel.y), mouse));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(e.Type, e.tfinger.fingerID, new Vector2(e.tfinger.x, e.tfinger.y) * window.PixelSize);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.From(e.key) is not Key.None and var key:
                game.Add(InputEvent.Press(key, e.key.repeat));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when Keys.From(e.key) is not Key.None and var key:
                game.Add(InputEvent.Lift(key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                game.Add(InputEvent.Typed(e.text.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                game.Add(InputEvent.Composed(e.edit.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                LetGo();
                break;
        }
    }

    /// <summary>Some desktops tell of a press twice when the button is lifted at once, as by a tap on a touch pad. No hand is that quick.</summary>
    bool IsEcho(in SDL_MouseButtonEvent press) =>
        lifted is { } lift && press.timestamp - lift.Time < EchoNanoseconds && (press.x, press.y) == (lift.X, lift.Y);

    void TakeFinger(SDL_EventType type, SDL_FingerID id, Vector2 at)
    {
        bool comes = type == SDL_EventType.SDL_EVENT_FINGER_DOWN;
        int place = Array.FindIndex(fingers, f => f.Id == (comes ? null : id));
        if (place < 0) return;
        var kind = type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => InputKind.PointerDown,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => InputKind.PointerMove,
            SDL_EventType.SDL_EVENT_FINGER_UP => InputKind.PointerUp,
            _ => InputKind.PointerCancel,
        };
        bool stays = kind is InputKind.PointerDown or InputKind.PointerMove;
        fingers[place] = (stays ? id : null, at);
        game.Add(InputEvent.Touch(kind, at, place + 1));
    }

    /// <summary>Another window takes over: nothing stays held.</summary>
    void LetGo()
    {
        if (held != null) game.Add(InputEvent.Touch(InputKind.PointerCancel, mouse));
        held = null;
        for (int place = 0; place < fingers.Length; place++)
        {
            if (fingers[place].Id == null) continue;
            game.Add(InputEvent.Touch(InputKind.PointerCancel, fingers[place].At, place + 1));
            fingers[place] = default;
        }
    }
}
