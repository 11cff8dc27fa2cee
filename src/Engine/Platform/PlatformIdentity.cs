using System.Globalization;
using System.Reflection;
using System.Runtime.InteropServices;
using Engine.Drawing.Texts;

namespace Engine.Platform;

/// <summary>
/// What the app is told about the device it runs on: by default an Android device's player, whose package is a plain
/// folder. Replace it, whole or with single values changed, to run on another device.
/// </summary>
public sealed record PlatformIdentity
{
    /// <summary>Names the folder of content that was made for this platform.</summary>
    public string Name { get; init; } = "Android";

    /// <summary>Stands in front of a path in the package to make an address of it.</summary>
    public string PackageUrlPrefix { get; init; } = "file://";

    public string DeviceModel { get; init; } = "Desktop";

    public string OperatingSystem { get; init; } = RuntimeInformation.OSDescription;

    public string AppVersion { get; init; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    public CultureInfo SystemLanguage { get; init; } = MachineLanguage.Read(Environment.GetEnvironmentVariable);

    /// <summary>Whether the device has fonts for a text.</summary>
    public Predicate<string> CanDraw { get; init; } = Font.Roboto.CanDraw;

    public bool IsDebugBuild { get; init; }

    public Screen Screen { get; init; } = new(1280, 800, 160);

    public NativeClasses NativeClasses { get; init; } = new();
}
