using System.Diagnostics;
using Engine.Objects;

namespace Engine.Windows;

/// <summary>
/// Runs worlds in their windows, at the pace of the first one whatever the screen does, until that one is closed. While
/// none of them is awake it dozes, and runs only a few frames a second.
/// </summary>
public sealed class WindowLoop(WindowSystem system)
{
    private readonly List<WorldWindow> windows = [];
    private readonly Queue<(Lazy<Task<World>> World, Func<World, WorldWindow> Open)> later = new();
    private readonly FramePace pace = new();
    private bool isInFrame;

    /// <summary>For those who measure and watch from outside: after each frame of all windows, with the time that it took.</summary>
    public static event Action<IReadOnlyList<WorldWindow>, TimeSpan>? FrameEnded;

    public void Add(WorldWindow window) => windows.Add(window);

    /// <summary>Adds a window for which the first one needn't wait: its world is made on another thread, after the first picture.</summary>
    public void AddLater(Func<World> makeWorld, Func<World, WorldWindow> open) =>
        later.Enqueue((new Lazy<Task<World>>(() => Task.Run(makeWorld)), open));

    public void Run()
    {
        var main = windows[0];
        var sweeper = new Sweeper();
        LostScreen.Watch(system.Windows[0], () => windows.ForEach(window => window.EndWithoutScreen()));
        WindowDrag.Watch(RunFrameWithinDrag);
        while (windows.Count > 0)
        {
            var frameStart = Stopwatch.GetTimestamp();
            system.ReadEvents();
            RunWorlds();
            windows.RemoveAll(window => window.IsClosed);
            if (main.IsClosed)
                windows.ForEach(window => window.Close());
            else if (later.TryPeek(out var waiting) && waiting.World.Value.IsCompleted)
                OpenNext();
            sweeper.EndFrame(Stopwatch.GetElapsedTime(frameStart));
            FrameEnded?.Invoke(windows, Stopwatch.GetElapsedTime(frameStart));

            if (system.IsLosingFocus || windows.Exists(static window => window.World.IsAwake))
                pace.Wait(main.World.TargetFrameRate);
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
        RunWorlds(isWithinDrag: true);
        pace.Wait(windows[0].World.TargetFrameRate);
    }

    private void RunWorlds(bool isWithinDrag = false)
    {
        isInFrame = true;
        for (var i = 0; i < windows.Count; i++)
            windows[i].RunFrame(isWithinDrag);
        isInFrame = false;
    }

    private void OpenNext()
    {
        var (world, open) = later.Dequeue();
        windows.Add(open(world.Value.Result));
    }
}
