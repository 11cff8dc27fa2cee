namespace Modules.Common.Util;

public static class Hack
{
    /// <summary>Blocks the calling thread. On the main thread that freezes the frame.</summary>
    public static void Wait(int millisecondsTimeOut) => Thread.Sleep(millisecondsTimeOut);
}
