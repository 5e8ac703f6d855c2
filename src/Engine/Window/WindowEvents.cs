using SDL;
using static SDL.SDL3;

namespace Figwick.Engine;

/// <summary>Tells the world what the system has told the window: event by event, so that the shortest click or key arrives.</summary>
sealed unsafe class WindowEvents(World world, NativeWindow window)
{
    Rect _picture;

    InputState Input => world.Input;

    /// <param name="picture">Where in the window the player saw the game meanwhile.</param>
    internal void Deliver(Rect picture)
    {
        _picture = picture;
        SDL_Event next;
        while (SDL_PollEvent(&next)) Deliver(next);
    }

    void Deliver(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MovePointer(news.motion.x, news.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                MovePointer(news.button.x, news.button.y);
                Input.PressPointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                MovePointer(news.button.x, news.button.y);
                Input.ReleasePointer();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                Input.CancelPointer();
                Input.LiftFingers();
                break;
            // Fingers that rest on a touchpad move the mouse, and mean nothing else.
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                when SDL_GetTouchDeviceType(news.tfinger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT:
                (int width, int height) = window.Pixels;
                Input.PutFinger((ulong)news.tfinger.fingerID, ToPicture(new(news.tfinger.x * width, news.tfinger.y * height)));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Input.LiftFinger((ulong)news.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                world.GainFocus();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.TurnWheel(news.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Input.PressKey((Key)news.key.scancode);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Input.ReleaseKey((Key)news.key.scancode);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Type(news.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                world.Quit();
                break;
        }
    }

    void MovePointer(float x, float y) => Input.MovePointer(ToPicture(new Vector2(x, y) * window.PixelDensity));

    Vector2 ToPicture(Vector2 pixel) => new(pixel.X - _picture.X, _picture.Height - pixel.Y);
}
