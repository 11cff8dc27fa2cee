using System.Runtime.InteropServices;
using SDL;

namespace Engine.Platform;

/// <summary>
/// The libraries that a bare system may lack. Whoever needs them would only say that something failed, so ask here first.
/// </summary>
public static class SystemLibraries
{
    /// <summary>Of several files any one will do. The first two rows are what the runtime itself needs, for languages and for ciphers.</summary>
    private static readonly (string Package, string[] Files)[] ForAll =
    [
        ("libicu-dev", [.. Enumerable.Range(60, 40).Select(version => $"libicuuc.so.{version}")]),
        ("openssl", ["libssl.so.3", "libssl.so.1.1"]),
        ("libfontconfig1", ["libfontconfig.so.1"]),
    ];

    private static readonly (string Package, string[] Files)[] ForWindows = [("libx11-6", ["libX11.so.6"]), ("libxext6", ["libXext.so.6"])];

    /// <exception cref="CannotStartException">One is missing or too old.</exception>
    public static void Require(string program)
    {
        Require(program, ForAll);
        RequireNewSystem(program);
    }

    /// <exception cref="CannotStartException">One is missing.</exception>
    internal static void RequireForWindows(string program) => Require(program, ForWindows);

    /// <summary>Of all that the program brings, SDL needs the newest system.</summary>
    private static void RequireNewSystem(string program)
    {
        try
        {
            NativeLibrary.Load(nameof(SDL3), typeof(SDL3).Assembly, searchPath: null);
        }
        catch (DllNotFoundException error) when (error.Message.Contains("version `GLIBC_"))
        {
            throw new CannotStartException($"{program} needs a newer system than this one: Debian 12, Ubuntu 22.04, or any other Linux with glibc 2.34.", error);
        }
    }

    private static void Require(string program, (string Package, string[] Files)[] libraries)
    {
        foreach (var (package, files) in OperatingSystem.IsLinux() ? libraries : [])
        {
            if (files.Any(file => NativeLibrary.TryLoad(file, out _)))
                continue;

            // The runtime can't write a line without its library for languages, unless it is told to do without.
            AppContext.SetSwitch("System.Globalization.Invariant", true);
            throw new CannotStartException($"{program} needs the library {files[0].Split('.')[0]}. On Debian and Ubuntu, \"apt install {package}\" brings it.");
        }
    }
}
