using Programming;

namespace Halix;

/// <summary>
/// Has the open project saved when the child rests after a change, so that a crash or an empty battery takes no more than
/// the last moments.
/// </summary>
public sealed class WorkKeeper : Component
{
    /// <summary>In seconds: no save falls between two moves of the same thought.</summary>
    private const double Rest = 5;

    /// <summary>In seconds. A program may run for ever, and a child play with it: then a short pause of the hand must do.</summary>
    private const double LongestWait = 60;

    private const double ShortRest = 1;

    private double restsSince;
    private double savedAt;

    private bool IsAtWork => World.Input.Mouse.IsHeld || World.Input.TouchScreen.Touches.Count > 0;

    protected override void OnUpdate()
    {
        var now = World.Clock.Time;
        if (IsAtWork)
            restsSince = now;
        if (ZIBHub.ProjectHandle is { HasUnsavedWork: true } project)
        {
            var isLate = now >= savedAt + LongestWait;
            if (now < restsSince + (isLate ? ShortRest : Rest) || (IsRunning(project) && !isLate))
                return;

            project.Save(forceSave: false, onDoneSaving: null, generateThumbnail: false);
        }

        (restsSince, savedAt) = (now, now);
    }

    /// <summary>A save would hold up a running strip, but not triggers that only listen. They may do so for as long as the child builds on.</summary>
    private static bool IsRunning(IProjectHandle project) => ZIBHub.ExecutionEngineEventHandler.IsExecuting && !project.IsOnlyListening;
}
