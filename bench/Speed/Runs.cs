using Journey;

namespace Speed;

/// <summary>Starts and closes the program, and remembers the most memory that any of its runs has held.</summary>
internal sealed class Runs(Desk desk)
{
    public (double Megabytes, string Run) Peak { get; private set; } = (0, "");

    /// <summary>Of 1024 × 1024 bytes.</summary>
    public static double Megabytes(long bytes) => bytes / 1048576.0;

    public void Play(string name, Action<Child> play, params string[] arguments)
    {
        Console.WriteLine(name);
        var app = desk.StartApp(arguments);
        play(new Child(desk, app));

        app.Process.Refresh();
        var peak = Megabytes(app.Process.PeakWorkingSet64);
        Console.WriteLine($"  at most {peak:F0} MB resident");
        if (peak > Peak.Megabytes)
            Peak = (peak, name.ToLowerInvariant());
        app.Close();
    }
}
