using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Speaks to whoever starts the program. Windows gives one that has windows of its own no console, not even that from which
/// it is started.
/// </summary>
internal static class StartConsole
{
    private const int OfParent = -1;
    private const int ErrorOutput = -12;
    private const uint WithErrorSign = 0x10;

    /// <summary>Call it before anything is written.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows())
            _ = AttachConsole(OfParent);
    }

    /// <summary>In a message box for a start by a click.</summary>
    public static void Complain(string title, string message)
    {
        if (OperatingSystem.IsWindows() && GetStdHandle(ErrorOutput) == 0)
            _ = MessageBox(0, message, title, WithErrorSign);
        else
            Console.Error.WriteLine(message);
    }

    [DllImport("kernel32")]
    private static extern int AttachConsole(int process);

    [DllImport("kernel32")]
    private static extern nint GetStdHandle(int which);

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    private static extern int MessageBox(nint owner, string text, string title, uint kind);
}
