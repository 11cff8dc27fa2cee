using Journey;

namespace Speed;

/// <summary>Starts and closes the program, and remembers the most memory that any of its runs has held.</summary>
internal sealed class Runs(Desk desk)
{
    public (double Megabytes, string Run) Peak { get; private set; } = (0, "");

    /// <summary>Of 1024 × 1024 bytes.</summary>
    public static double Megabytes(long bytes) => bytes / 1048576.0;

    /// <param name="question">One whose answer is numbers of bytes.</param>
    public static double[] AskMegabytes(RunningApp app, string question) => Array.ConvertAll(app.Ask(question).Split(' '), bytes => Megabytes(long.Parse(bytes)));

    public void Play(string name, Action<Child> play, params string[] arguments)
    {
        Console.WriteLine(name);
        var app = desk.StartApp(arguments);
        app.WaitForPicture();
        play(new Child(desk, app));

        app.Process.Refresh();
        var peak = Megabytes(app.Process.PeakWorkingSet64);
        var garbage = AskMegabytes(app, "garbage");
        Console.WriteLine($"  at most {peak:F0} MB resident; {garbage[1]:F0} MB allocated in all, {garbage[0]:F1} of them by the observer");
        if (peak > Peak.Megabytes)
            Peak = (peak, name.ToLowerInvariant());
        app.Close();
    }
}
