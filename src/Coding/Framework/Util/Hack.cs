namespace Modules.Common.Util;

internal static class Hack
{
    /// <summary>Blocks the calling thread. On the main thread that freezes the frame.</summary>
    public static void Wait(int millisecondsTimeOut) => Thread.Sleep(millisecondsTimeOut);
}
