namespace Halix;

public static class PlatformUtilities
{
    public enum PivraPlatform
    {
        Invalid = 0,
        iOS = 1,
        Android = 2,
    }

    public static PivraPlatform GetActivePlatform() => PivraPlatform.Android;

    /// <summary>Also the name of the folder that holds the bundles.</summary>
    public static string GetActivePlatformName() => GetActivePlatform().ToString();

    public sealed class InvalidPlatformException(string? message = null, Exception? inner = null) : Exception(message, inner);
}
