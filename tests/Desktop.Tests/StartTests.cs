using System.Diagnostics;
using Engine.Files;

namespace Desktop.Tests;

/// <summary>The real program, on a machine without a screen.</summary>
public sealed class StartTests : IDisposable
{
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
        Assert.Contains(told, Assert.Single(error.TrimEnd().Split('\n')));
    }

    [Fact]
    public void A_second_run_on_the_same_data_says_so_and_touches_nothing()
    {
        using var first = Folders.Under(Path.Combine(home.FullName, "Pivra")).Claim("Pivra");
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

    private (int Code, string Output, string Error) Run(string arguments, string dataFolder = "")
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(AppContext.BaseDirectory, "Desktop.dll")}\" {arguments}") { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = Path.Combine(home.FullName, dataFolder);
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");

        using var program = Process.Start(start)!;
        if (!program.WaitForExit(TimeSpan.FromSeconds(60)))
            program.Kill();
        program.WaitForExit();
        return (program.ExitCode, program.StandardOutput.ReadToEnd(), program.StandardError.ReadToEnd());
    }
}
