using System.Drawing;
using Engine.Clocks;

namespace Engine.Windows;

/// <summary>
/// Keeps a window in sight beside a main one for as long as it is needed. Where the main one takes all room, it lies over that
/// one's side, and the main one's world gets the rest.
/// </summary>
internal sealed class SideWindow(NativeWindow window, NativeWindow main, Clock clock, Func<bool> isNeeded)
{
    /// <summary>What has lain still for so long has been let go, by the user and by the desktop.</summary>
    private const double Rest = 0.4;

    private (Rectangle Own, Rectangle Main) seen;
    private double? changedAt;
    private bool wasNeeded;
    private bool mayBeInTheWay;
    private SidePlace? place;

    /// <summary>Where it was put last. The desktop may take that only for a wish.</summary>
    private Rectangle wish;

    /// <summary>Where it has lain still; none while it is on its way to where it was put.</summary>
    private Rectangle? found;

    private Rectangle Spot => found ?? wish;

    /// <summary>To be called in each frame in which the user holds no window.</summary>
    public void Follow()
    {
        if (main.IsGone)
            return;
        if (main.IsMinimized || !window.HasOwnPlace)
        {
            LetBe();
            return;
        }

        var needed = isNeeded();
        if (!NativeWindow.CanBePlaced)
        {
            window.StayOver(needed ? main : null);
            return;
        }

        if ((window.Frame, main.Place) is var now && now != seen)
            (seen, changedAt) = (now, clock.RealTime);
        var rests = clock.RealTime - changedAt > Rest;
        if (rests)
            Learn();
        if (place != null && (rests || needed != wasNeeded))
            Put(place, needed);

        var liesOver = SidePlace.Meets(Spot, seen.Main);
        window.StayOver(needed && liesOver ? main : null);
        var isInTheWay = !needed && liesOver;
        if (isInTheWay && !mayBeInTheWay)
            main.Raise(takesFocus: true);
        (wasNeeded, mayBeInTheWay) = (needed, isInTheWay);
    }

    /// <summary>When the window has gone.</summary>
    public void End()
    {
        if (!main.IsGone)
            main.Ceded = 0;
    }

    /// <summary>Minimised or maximised it is as its user wants it, and comes back over the main one.</summary>
    private void LetBe()
    {
        if (!main.IsMinimized)
            main.Ceded = 0;

        // A minimised one would count as restored.
        if (!window.IsMinimized)
            window.StayOver(null);
        (wasNeeded, mayBeInTheWay) = (false, true);
    }

    /// <summary>Wherever it lies without having been put there, its user wants it.</summary>
    private void Learn()
    {
        if (place is null)
        {
            place = new SidePlace(wish = seen.Own, window.LeastWidth);
        }
        else if (found != null && seen.Own != found && seen.Own != wish)
        {
            place.Learn(wish = seen.Own, seen.Main);
            mayBeInTheWay = true;
        }

        (found, changedAt) = (seen.Own, null);
    }

    private void Put(SidePlace place, bool needed)
    {
        var wanted = needed || place.IsHomeFree(seen.Main) ? place.Find(seen.Main, main.ScreenArea) : wish;
        if (wanted != wish)
        {
            window.PutFrame(wish = wanted);
            (found, changedAt) = (null, clock.RealTime);
        }

        main.Ceded = needed ? SidePlace.FindCovered(Spot, seen.Main) : 0;
    }
}
