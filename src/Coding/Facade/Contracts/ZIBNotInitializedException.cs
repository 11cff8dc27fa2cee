using Kivo.Logger;

namespace Programming;

/// <summary>The facade was called before it was handed over. The log tells which call it was.</summary>
internal sealed class ZIBNotInitializedException : Exception
{
    private static readonly ILog Logger = LogManager.GetLogger<ZIBNotInitializedException>();

    public ZIBNotInitializedException(string text) => Logger.Error("Don't call any methods on the ZIB before it is done with initialization: " + text);
}
