using System.Diagnostics;
using System.Drawing;

namespace Engine.Windows;

/// <summary>
/// Keeps a window in sight beside a main one for as long as it is needed. Where the main one takes all room, it lies over that
/// one's side, and the main one's world gets the rest.
/// </summary>
internal sealed class SideWindow(NativeWindow window, NativeWindow main, Func<bool> isNeeded)
{
    /// <summary>What has lain still for so long has been let go, by the user and by the desktop.</summary>
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(0.4);

    private (Rectangle Own, Rectangle Main) seen;
    private long changedAt;
    private bool isSettled;
    private bool wasNeeded;
    private bool wasInTheWay;
    private SidePlace? place;

    /// <summary>Where it was put last. The desktop may take that only for a wish.</summary>
    private Rectangle given;
    private Rectangle arrived;
    private bool isOnItsWay = true;

    private bool LiesOver => SidePlace.Meets(given, seen.Main);

    /// <summary>To be called in each frame in which the user holds no window.</summary>
    public void Follow()
    {
        if (main.IsGone || main.IsMinimized)
            return;
        if (!NativeWindow.CanBePlaced)
        {
            window.StayOver(isNeeded() ? main : null);
            return;
        }

        if ((window.Frame, main.Place) is var now && now != seen)
            Await(now);
        var (needed, wasPutByUser) = (isNeeded() && !window.IsMinimized, false);
        if (needed != wasNeeded || (!isSettled && Stopwatch.GetElapsedTime(changedAt) > Rest))
            Settle(needed, out wasPutByUser);

        // A minimised one would count as restored.
        if (!window.IsMinimized)
            window.StayOver(needed && LiesOver ? main : null);

        var isInTheWay = !needed && !window.IsMinimized && LiesOver;
        if (isInTheWay && !wasInTheWay && !wasPutByUser)
            main.Raise(takesFocus: true);
        (wasNeeded, wasInTheWay) = (needed, isInTheWay);
    }

    /// <summary>When the window has gone.</summary>
    public void End()
    {
        if (!main.IsGone)
            main.Ceded = 0;
    }

    private void Await((Rectangle Own, Rectangle Main) places) => (seen, changedAt, isSettled) = (places, Stopwatch.GetTimestamp(), false);

    private void Settle(bool needed, out bool wasPutByUser)
    {
        isSettled = true;
        wasPutByUser = !window.IsMinimized && Put(needed);
        main.Ceded = needed ? SidePlace.FindCovered(given, seen.Main) : 0;
    }

    /// <returns>Whether the user has done so.</returns>
    private bool Put(bool needed)
    {
        place ??= new SidePlace(given = seen.Own, window.LeastWidth);
        var wasPutByUser = !isOnItsWay && seen.Own != arrived;
        if (wasPutByUser)
            place.Learn(given = seen.Own, seen.Main);
        (arrived, isOnItsWay) = (seen.Own, false);

        var wanted = needed || place.IsHomeFree(seen.Main) ? place.Find(seen.Main, main.ScreenArea) : given;
        if (wanted != given)
        {
            window.PutFrame(given = wanted);
            isOnItsWay = true;
            Await(seen);
        }

        return wasPutByUser;
    }
}
