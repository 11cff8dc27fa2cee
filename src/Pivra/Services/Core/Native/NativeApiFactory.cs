/*
 * Chooses the INativeAPI by the platform's name and makes a new one on each call. All but the
 * Windows editor's class are found by their full name at run time, so renaming or moving one must
 * be matched in its string here. A platform without a case, such as tvOS, throws.
 */
using Pivra;

namespace Kivo.Core.Native;

public sealed class NativeApiFactory
{
    /// <summary>By name, since a build holds only the class of its own platform.</summary>
    public INativeAPI GetNativeApi() => App.World.Platform.Name switch
    {
        PlatformNames.Android => NativeUtils.CreateType<INativeAPI>("Kivo.Core.Native.NativeAndroidAPI"),
        PlatformNames.WindowsEditor => new NativeWindowsAPI(),
        PlatformNames.MacEditor or PlatformNames.Mac => NativeUtils.CreateType<INativeAPI>("Kivo.Core.Native.NativeMacAPI"),
        PlatformNames.IOS => NativeUtils.CreateType<INativeAPI>("Kivo.Core.Native.NativeIOSAPI"),
        PlatformNames.WindowsStore => NativeUtils.CreateType<INativeAPI>("Kivo.Core.Native.NativeWindowsUniversalAPI"),
        var other => throw new NotImplementedException($"There is no native API for the platform '{other}'."),
    };
}
