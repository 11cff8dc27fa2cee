using System.Diagnostics;

namespace Engine.Windows;

/// <summary>
/// Runs the worlds in a window at the pace of the first one, whatever the screen does, until it is closed. While none of
/// them is awake it dozes, and runs only a few frames a second.
/// </summary>
public sealed class WindowLoop(WindowSystem system, WorldWindow window)
{
    private readonly FramePace pace = new();
    private bool isInFrame;

    /// <summary>For those who measure and watch from outside: after each frame, with the time that it took.</summary>
    public static event Action<WorldWindow, TimeSpan>? FrameEnded;

    private int FramesPerSecond => window.Panes[0].World.TargetFrameRate;

    public void Run()
    {
        var sweeper = new Sweeper();
        LostScreen.Watch(system.Window!, window.EndWorlds);
        WindowDrag.Watch(RunFrameWithinDrag);
        while (!window.IsClosed)
        {
            var frameStart = Stopwatch.GetTimestamp();
            system.ReadEvents();
            RunFrame(mayClose: true);
            sweeper.EndFrame(Stopwatch.GetElapsedTime(frameStart));
            FrameEnded?.Invoke(window, Stopwatch.GetElapsedTime(frameStart));

            if (window.IsAwake)
                pace.Wait(FramesPerSecond);
            else
                pace.Doze();
        }
    }

    private void RunFrameWithinDrag()
    {
        // A frame that waits for the desktop, as for its browser, may let a drag begin too.
        if (isInFrame)
            return;

        system.ReadEvents(isWithinDrag: true);
        RunFrame(mayClose: false);
        pace.Wait(FramesPerSecond);
    }

    private void RunFrame(bool mayClose)
    {
        isInFrame = true;
        window.RunFrame(mayClose);
        isInFrame = false;
    }
}
