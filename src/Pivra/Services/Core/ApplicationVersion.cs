namespace Kivo.Core;

public static class ApplicationVersion
{
    /// <summary>Of the services layer, not of the app.</summary>
    public static Version Version() => new(1, 7, 0, 0);
}
