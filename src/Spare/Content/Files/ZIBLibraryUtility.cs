namespace Halix;

/// <summary>Where the authors of content keep the coding component's libraries.</summary>
public static class ZIBLibraryUtility
{
    public const string BlockLibraryPath = "BlockLibrary";
    public const string SoundLibraryPath = "SoundLibrary";
    public const string EnumLibraryPath = "EnumLibrary";
    public const string IconLibraryPath = "IconLibrary";
    public const string BasePath = "Assets/Data";

    public static string GetBlockLibraryPath() => GetLibraryPath(BlockLibraryPath);

    public static string GetSoundLibraryPath() => GetLibraryPath(SoundLibraryPath);

    public static string GetEnumLibraryPath() => GetLibraryPath(EnumLibraryPath);

    public static string GetIconLibraryPath() => GetLibraryPath(IconLibraryPath);

    public static string GetLibraryPath(string libraryPath) => Path.Combine(BasePath, libraryPath).Replace('\\', '/');

    public static string GetLocalIconRessource(string relativePath, string extension) => Path.Combine(GetIconLibraryPath(), relativePath.TrimStart('/')) + extension;
}
