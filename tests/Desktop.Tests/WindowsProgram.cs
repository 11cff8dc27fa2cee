/*
 * Publishes the desktop project for Windows with the dotnet tool, into a folder beside the tests,
 * and gives back the path of the program for a test to run.
 */
using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Desktop.Tests;

/// <summary>The program as it is handed out for Windows.</summary>
internal static class WindowsProgram
{
    /// <summary>Builds what has changed since the last time.</summary>
    /// <returns>Its path.</returns>
    public static string Publish()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "windows");
        // The configuration that the tests were built in, so that both are of a kind.
        var configuration = typeof(WindowsProgram).Assembly.GetCustomAttribute<AssemblyConfigurationAttribute>()!.Configuration;
        using var publishing = Process.Start(new ProcessStartInfo("dotnet",
        [
            "publish", Source(), "--configuration", configuration, "--runtime", "win-x64", "--self-contained", "--output", folder,
            "-p:Precompile=false", "-p:RunAnalyzers=false",
        ]) { RedirectStandardOutput = true })!;
        // Read to the end before the wait, as a full pipe would hold the publishing up. It is also
        // the message if that fails.
        var told = publishing.StandardOutput.ReadToEnd();
        publishing.WaitForExit();
        Assert.True(publishing.ExitCode == 0, told);
        return Path.Combine(folder, "Pivra.exe");
    }

    /// <summary>
    /// The compiler fills in this source file's path when the argument is left out, so the project
    /// is found from the sources and not from the output folder.
    /// </summary>
    private static string Source([CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../src/Desktop");
}
