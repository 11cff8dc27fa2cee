using System.Runtime.InteropServices;

namespace Engine.Sound.Devices;

/// <summary>Knows whether a PulseAudio server still runs, by a connection of its own: SDL tells nobody what becomes of the one that it plays on.</summary>
internal sealed class PulseAudioWatch : IDisposable
{
    /// <summary>The very one that SDL has loaded by then.</summary>
    private const string Library = "libpulse.so.0";

    private readonly nint loop = NewLoop();
    private readonly nint connection;

    public PulseAudioWatch()
    {
        connection = NewConnection(GetLoopFunctions(loop), "Watch");
        _ = Connect(connection, server: 0, Options.StartsNoServer, functions: 0);
    }

    private enum Options
    {
        StartsNoServer = 1,
    }

    /// <summary>Between these two it greets the server; after them it has failed or ended.</summary>
    private enum State
    {
        Unconnected = 0,
        Ready = 4,
    }

    /// <summary>Ask it every second or so: only then does it answer the server, which ends a connection that stays silent at first.</summary>
    public bool IsServerRunning
    {
        get
        {
            while (RunLoop(loop, waits: 0, result: 0) > 0)
            {
            }

            return GetState(connection) is > State.Unconnected and <= State.Ready;
        }
    }

    public void Dispose()
    {
        Disconnect(connection);
        Release(connection);
        FreeLoop(loop);
    }

    [DllImport(Library, EntryPoint = "pa_mainloop_new")]
    private static extern nint NewLoop();

    [DllImport(Library, EntryPoint = "pa_mainloop_get_api")]
    private static extern nint GetLoopFunctions(nint loop);

    /// <returns>How many things it has done; below 0 when it can't go on.</returns>
    [DllImport(Library, EntryPoint = "pa_mainloop_iterate")]
    private static extern int RunLoop(nint loop, int waits, nint result);

    [DllImport(Library, EntryPoint = "pa_mainloop_free")]
    private static extern void FreeLoop(nint loop);

    [DllImport(Library, EntryPoint = "pa_context_new")]
    private static extern nint NewConnection(nint loopFunctions, [MarshalAs(UnmanagedType.LPUTF8Str)] string name);

    [DllImport(Library, EntryPoint = "pa_context_connect")]
    private static extern int Connect(nint connection, nint server, Options options, nint functions);

    [DllImport(Library, EntryPoint = "pa_context_get_state")]
    private static extern State GetState(nint connection);

    [DllImport(Library, EntryPoint = "pa_context_disconnect")]
    private static extern void Disconnect(nint connection);

    [DllImport(Library, EntryPoint = "pa_context_unref")]
    private static extern void Release(nint connection);
}
