using System.Collections;

namespace KivoDeviceSDK;

internal static class SafeEnumerator
{
    /// <summary>
    /// Runs <paramref name="routine"/>; an error in one of its steps ends it and goes to <paramref
    /// name="onException"/>.
    /// </summary>
    public static IEnumerator Create(IEnumerator routine, Action<Exception> onException)
    {
        using var disposal = routine as IDisposable;
        while (Step(routine, onException))
            yield return routine.Current;
    }

    private static bool Step(IEnumerator routine, Action<Exception> onException)
    {
        try
        {
            return routine.MoveNext();
        }
        catch (Exception exception)
        {
            onException(exception);
            return false;
        }
    }
}
