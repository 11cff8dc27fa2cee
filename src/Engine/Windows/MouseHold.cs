using Engine.Input;
using SDL;

namespace Engine.Windows;

/// <summary>
/// Leaves the mouse to the window in which it was pressed until the release, wherever that is. The desktop itself gives
/// it to the window beneath it when the press has also moved the focus.
/// </summary>
internal sealed class MouseHold
{
    private NativeWindow? holder;

    /// <param name="window">The one that the desktop means.</param>
    public void Hand(SDL_Event happened, NativeWindow window)
    {
        var isOfButton = happened.button.Button == SDLButton.SDL_BUTTON_LEFT;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when isOfButton:
                holder = window;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when holder is not null && holder != window:
                (happened.motion.x, happened.motion.y) = holder.PlaceSeenFrom(window, happened.motion.x, happened.motion.y);
                holder.Take(happened);
                return;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when isOfButton && holder is not null && holder != window:
                (happened.button.x, happened.button.y) = holder.PlaceSeenFrom(window, happened.button.x, happened.button.y);
                holder.Take(happened);
                holder.Input?.Invoke(InputRecord.MouseLeft());
                holder = null;
                return;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when isOfButton:
                holder = null;
                break;
        }

        window.Take(happened);
    }

    public void Forget(NativeWindow window) => holder = holder == window ? null : holder;
}
