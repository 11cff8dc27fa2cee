using System.ComponentModel;
using System.Diagnostics;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>The desktop's browser. It gets a page's address as one argument, escaped; no command line is made of it.</summary>
internal static class DesktopBrowser
{
    /// <summary>A browser that this starts outlives the program, and is silent on its console.</summary>
    private const string Command = "exec setsid --wait xdg-open \"$0\" > /dev/null 2>&1";

    /// <param name="failed">Called on any thread, with the reason.</param>
    public static void Show(Uri page, Action<string> failed)
    {
        if (OperatingSystem.IsLinux())
            _ = Task.Run(() => Run(page, failed));
        else if (!SDL_OpenURL(page.AbsoluteUri))
            failed(SDL_GetError() ?? "");
    }

    /// <summary>SDL would not wait for the end of xdg-open, which alone tells that no browser was found.</summary>
    private static async Task Run(Uri page, Action<string> failed)
    {
        try
        {
            using var opening = Process.Start("/bin/sh", ["-c", Command, page.AbsoluteUri]);
            await opening.WaitForExitAsync();
            if (opening.ExitCode != 0)
                failed($"xdg-open has ended with the code {opening.ExitCode}.");
        }
        catch (Win32Exception error)
        {
            failed(error.Message);
        }
    }
}
