using System.Collections;
using Engine.Objects;

namespace Engine.Routines;

public static class DelayedCalls
{
    /// <summary>
    /// Calls back once after some seconds of game time, in the next frame at the earliest. Unlike a routine of its own,
    /// the call still comes when the component was switched off meanwhile; it doesn't when it was destroyed.
    /// </summary>
    /// <returns>For <see cref="Component.StopRoutine(Routine?)"/>, which takes the call back.</returns>
    public static Routine CallAfter(this Component caller, double seconds, Action call) =>
        caller.World.Runner.StartRoutine(WaitAndCall(caller, seconds, call));

    private static IEnumerator WaitAndCall(Component caller, double seconds, Action call)
    {
        yield return Pause.Seconds(seconds);
        if (caller.IsAlive())
            call();
    }
}
