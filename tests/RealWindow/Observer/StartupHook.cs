using Engine.Windows;
using Observer;

/// <summary>The runtime calls this before the program's first line, when DOTNET_STARTUP_HOOKS names this library. It must have no namespace.</summary>
internal static class StartupHook
{
    public static void Initialize() => WindowLoop.FrameEnded += new Witness().OnFrameEnded;
}
