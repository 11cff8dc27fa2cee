using System.Diagnostics;
using Engine.Objects;
using SDL;

namespace Engine.Windows;

/// <summary>Runs worlds in their windows, sixty frames a second whatever the screen does, until the first of them is closed.</summary>
public sealed class WindowLoop(WindowSystem system)
{
    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1.0 / World.FramesPerSecond);

    private readonly List<WorldWindow> windows = [];

    public void Add(WorldWindow window) => windows.Add(window);

    public void Run()
    {
        var main = windows[0];
        var start = Stopwatch.GetTimestamp();
        for (var next = TimeSpan.Zero; windows.Count > 0; next += FrameTime)
        {
            system.ReadEvents();
            foreach (var window in windows.ToArray())
                window.RunFrame();
            windows.RemoveAll(window => window.IsClosed);
            if (main.IsClosed)
                windows.ForEach(window => window.Close());

            var early = next + FrameTime - Stopwatch.GetElapsedTime(start);
            if (early > TimeSpan.Zero)
                SDL3.SDL_DelayNS((ulong)early.TotalNanoseconds);
            else
                next -= early;
        }
    }
}
