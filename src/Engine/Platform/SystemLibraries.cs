using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// The libraries that a bare system may lack. Whoever needs them would only say that something failed, so ask here first.
/// </summary>
public static class SystemLibraries
{
    private static readonly (string File, string Package)[] ForDrawing = [("libfontconfig.so.1", "libfontconfig1")];
    private static readonly (string File, string Package)[] ForWindows = [("libX11.so.6", "libx11-6"), ("libXext.so.6", "libxext6")];

    /// <exception cref="CannotStartException">One is missing.</exception>
    public static void RequireForDrawing(string program) => Require(program, ForDrawing);

    /// <inheritdoc cref="RequireForDrawing"/>
    internal static void RequireForWindows(string program) => Require(program, ForWindows);

    private static void Require(string program, (string File, string Package)[] libraries)
    {
        foreach (var (file, package) in OperatingSystem.IsLinux() ? libraries : [])
        {
            if (!NativeLibrary.TryLoad(file, out _))
                throw new CannotStartException($"{program} needs the library {file}. On Debian and Ubuntu, \"apt install {package}\" brings it.");
        }
    }
}
