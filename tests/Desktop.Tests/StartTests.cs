/*
 * Starts the built program as a process of its own and checks its exit code and what it writes to
 * its two outputs. Each test has a temporary folder, which Run hands to the program as its data
 * folder, so that what the program leaves behind can be seen there. Run also takes away the
 * variables that name a display, so a start that gets past its other checks ends for want of a
 * screen.
 */
using System.Diagnostics;
using System.Text;
using System.Text.RegularExpressions;
using Engine.Files;

namespace Desktop.Tests;

/// <summary>The real program, on a machine without a screen.</summary>
public sealed class StartTests : IDisposable
{
    private const string Program = "Desktop.dll";
    private const string Library = "libSDL3.so";

    private readonly DirectoryInfo home = Directory.CreateTempSubdirectory("desktop-");

    public void Dispose() => home.Delete(recursive: true);

    [Theory]
    [InlineData("--dve", "", "no option \"--dve\"")]
    [InlineData("--levels", "", "give --dev with it")]
    [InlineData("--centre", "", "--centre is for developers")]
    [InlineData("", "", "finds no screen")]
    [InlineData("", "/dev/null/data", "can't keep its data in \"/dev/null/data/Pivra\"")]
    public void What_keeps_it_from_starting_is_told_in_one_line(string arguments, string dataFolder, string told)
    {
        var (code, _, error) = Run(arguments, dataFolder);

        Assert.Equal(1, code);
        // Single fails on a second line, so a stack trace under the message would be noticed.
        Assert.Contains(told, Assert.Single(error.TrimEnd().Split('\n')));
    }

    [Fact]
    public void A_second_run_on_the_same_data_says_so_and_touches_nothing()
    {
        // This process holds the claim while the program runs, in the place of a first run.
        using var first = Folders.Under(Path.Combine(home.FullName, "Pivra")).Claim("Pivra");
        // Listed after the claim, so that whatever the claim itself creates is on both sides of
        // the comparison.
        var before = Directory.GetFileSystemEntries(home.FullName, "*", SearchOption.AllDirectories);

        var (code, _, error) = Run("");

        Assert.Equal(1, code);
        Assert.Contains("already running", error);
        Assert.Equal(before, Directory.GetFileSystemEntries(home.FullName, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void Help_tells_the_options_and_starts_nothing()
    {
        var (code, output, _) = Run("--dev --help");

        Assert.Equal(0, code);
        Assert.Contains("--no-hub-window", output);
        Assert.Empty(home.GetFileSystemInfos());
    }

    /// <summary>A library that asks for a newer system than there is fails here as the real one does on an old system.</summary>
    [Fact]
    public void A_system_that_is_too_old_is_told_which_ones_will_do()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere no library asks for a version of the system's.");
        var program = home.CreateSubdirectory("program").FullName;
        // Everything is linked but the two files that follow. The library has to be a file of its
        // own, as writing through a link would change the one that the tests were built with.
        foreach (var path in Directory.EnumerateFileSystemEntries(AppContext.BaseDirectory).Where(path => Path.GetFileName(path) is not (Program or Library)))
            File.CreateSymbolicLink(Path.Combine(program, Path.GetFileName(path)), path);
        File.Copy(Path.Combine(AppContext.BaseDirectory, Program), Path.Combine(program, Program));
        // Latin1 maps each byte to one character and back, so the binary comes through unharmed.
        var library = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, Library), Encoding.Latin1);
        // Turns GLIBC_2.34 into GLIBC_9.34, a version that the system doesn't have. The length
        // stays the same, so nothing in the file moves.
        File.WriteAllText(Path.Combine(program, Library), library.Replace("GLIBC_2.", "GLIBC_9."), Encoding.Latin1);

        var (code, _, error) = Run("", folder: program);

        Assert.Equal(1, code);
        // The message must name the highest version that the untouched library asks for. They are
        // compared as numbers: of 2.9 and 2.28 the latter is higher, though not as text.
        Assert.EndsWith($"glibc 2.{Regex.Matches(library, @"GLIBC_2\.(\d+)").Max(version => int.Parse(version.Groups[1].Value))}.", Assert.Single(error.TrimEnd().Split('\n')));
    }

    private (int Code, string Output, string Error) Run(string arguments, string dataFolder = "", string? folder = null)
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(folder ?? AppContext.BaseDirectory, Program)}\" {arguments}") { RedirectStandardOutput = true, RedirectStandardError = true };
        // An empty dataFolder gives the temporary folder itself. A rooted one, such as
        // "/dev/null/data", replaces it altogether, and no folder can be made there because
        // /dev/null is no folder.
        start.Environment["XDG_DATA_HOME"] = Path.Combine(home.FullName, dataFolder);
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");

        using var program = Process.Start(start)!;
        if (!program.WaitForExit(TimeSpan.FromSeconds(60)))
            program.Kill();
        // Kill doesn't wait for the end, and the exit code can't be read before it.
        program.WaitForExit();
        return (program.ExitCode, program.StandardOutput.ReadToEnd(), program.StandardError.ReadToEnd());
    }
}
