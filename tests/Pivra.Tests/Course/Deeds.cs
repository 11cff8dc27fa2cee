using System.Numerics;
using Desktop;
using Engine.Input;
using Pivra.Tests.Journeys;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

/// <summary>What a child does where no hand shows: one thing each time, round and round.</summary>
/// <param name="words">Those that <see cref="DoNext"/> knows, or a colour to be held before the sensor.</param>
internal sealed class Deeds(HeadlessApp app, string words)
{
    private readonly string[] deeds = words.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    private int done;

    public void DoNext()
    {
        if (deeds is [])
            return;

        var hub = app.Hub.State;
        switch (deeds[done++ % deeds.Length].Split(':'))
        {
            case ["near"]:
                hub.Distance = 1;
                break;
            case ["far"]:
                (hub.Distance, hub.Color) = (10, SensedColor.None);
                break;
            case ["knock"]:
                hub.Tilt.Impacts++;
                break;
            case ["distance", var distance]:
                hub.Distance = int.Parse(distance);
                break;
            case ["tilt", var x, var y]:
                (hub.Tilt.X, hub.Tilt.Y) = (int.Parse(x), int.Parse(y));
                break;
            case ["tap", var name] when app.World.Find(name) is not null:
                app.World.Tap(name);
                break;
            case ["push", var name] when app.World.Spy(name) is { } control:
                Push(control);
                break;
            case ["tap" or "push", ..]:
                break;
            case [var colour]:
                (hub.Distance, hub.Color) = (1, Enum.Parse<SensedColor>(colour, ignoreCase: true));
                break;
            case var other:
                throw new ArgumentException($"\"{string.Join(':', other)}\" is no deed.");
        }
    }

    /// <summary>Holds it up for a moment, since a joystick springs back.</summary>
    private void Push(Vector2 control)
    {
        var ahead = control + new Vector2(0, 70);
        app.World.PressMouse(control);
        app.World.MoveMouse(ahead);
        app.World.StepSeconds(0.5);
        app.World.ReleaseMouse(ahead);
    }
}
