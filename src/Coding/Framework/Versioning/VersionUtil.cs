using Pivra;

namespace Modules.Common.Versioning;

/// <summary>For the build: the version text that ships with the app, and the store's build number.</summary>
internal static class VersionUtil
{
    private const string ResourcesLoadVersionFilePath = "Versioning/Version";
    private const int HighestIdentifierCode = 2_100_000_000;

    private static readonly string ResourcesSaveVersionFilePath = Path.Combine(Folders.Shipped("resources"), "Versioning", "Version.txt");

    /// <summary>Does nothing outside a debug build.</summary>
    /// <param name="path">Empty for the place from which the app loads it.</param>
    public static void Save(Version version, string path = "")
    {
        if (!App.World.Platform.IsDebugBuild)
            return;

        if (path.Length == 0)
            path = ResourcesSaveVersionFilePath;
        if (!Path.HasExtension(path))
            throw new FormatException("Expected an absolute path including file extension. Received: " + path);

        SafeFile.Write(path, version.ToString());
    }

    /// <summary>0.0.0.0 when there is none.</summary>
    public static Version Load(string resourcePath = "")
    {
        if (resourcePath.Length == 0)
            resourcePath = ResourcesLoadVersionFilePath;
        return Version.TryParse(App.World.Resources.Load<TextResource>(resourcePath)?.Text, out var version)
            ? version
            : new Version(0, 0, 0, 0);
    }

    public static int GetBundleIdentifierCode(Version version)
    {
        var code = (CeilToZero(version.Major) * 1000) + (CeilToZero(version.Minor) * 100) + (CeilToZero(version.Build) * 10) + CeilToZero(version.Revision);
        if (code > HighestIdentifierCode)
            throw new ArgumentOutOfRangeException("identifierCode", "Identifier code is above the absolute google play store limit.");

        return (int)code;
    }

    private static long CeilToZero(int part) => Math.Max(0, part);
}
