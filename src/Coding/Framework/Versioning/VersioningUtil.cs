using System.Globalization;
using Pivra;

namespace Modules.Common.Versioning;

public static class VersioningUtil
{
    private const string ResourceBundleIdentifierCode = "BundleIdentifierCode";

    private static readonly ClassWide<int> BundleIdentifierCode = new();

    /// <summary>The app's version in three parts.</summary>
    public static Version GetApplicationVersion()
    {
        var version = Version.Parse(App.World.Platform.AppVersion);
        return new Version(version.Major, version.Minor, version.Build);
    }

    /// <summary>The number of the build in the store; a debug build has none, and gives 0.</summary>
    public static int GetBundleIdentifierCode()
    {
        if (App.World.Platform.IsDebugBuild)
            return 0;

        if (BundleIdentifierCode.Value == 0)
            BundleIdentifierCode.Value = ReadBundleIdentifierCode();
        return BundleIdentifierCode.Value;
    }

    private static int ReadBundleIdentifierCode()
    {
        var resource = App.World.Resources.Load<TextResource>(ResourceBundleIdentifierCode)
            ?? throw new InvalidOperationException($"The text resource \"{ResourceBundleIdentifierCode}\" is missing: it must ship with the app.");
        return int.Parse(resource.Text, CultureInfo.InvariantCulture);
    }
}
