namespace Kivo.Core.Native;

/// <summary>The values of <see cref="PlatformIdentity.Name"/> that the services tell apart.</summary>
public static class PlatformNames
{
    public const string Android = "Android";
    public const string IOS = "iOS";
    public const string TvOS = "tvOS";
    public const string WindowsEditor = "WindowsEditor";
    public const string MacEditor = "OSXEditor";
    public const string Mac = "OSX";
    public const string WindowsStore = "WindowsStore";
}
