using System.ComponentModel;
using System.Diagnostics;

namespace Tool.Sounds;

/// <summary>Runs a program that makes one file of another.</summary>
internal static class OutsideProgram
{
    /// <param name="write">Writes the first file to a path.</param>
    /// <param name="arguments">From the paths of both files.</param>
    public static byte[] Convert(string program, Action<string> write, Func<string, string, string[]> arguments)
    {
        var folder = Directory.CreateTempSubdirectory("sounds");
        try
        {
            var (from, to) = (Path.Combine(folder.FullName, "from"), Path.Combine(folder.FullName, "to"));
            write(from);
            using var process = Process.Start(new ProcessStartInfo(program, arguments(from, to)) { RedirectStandardError = true })!;
            var complaints = process.StandardError.ReadToEnd();
            process.WaitForExit();
            return process.ExitCode == 0 ? File.ReadAllBytes(to) : throw new FormatException($"{program} failed: {complaints}");
        }
        catch (Win32Exception)
        {
            throw new ArgumentException($"{program} is missing. Install vorbis-tools, ffmpeg, fluidsynth and fluid-soundfont-gm.");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
