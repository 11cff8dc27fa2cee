using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using System.Text.RegularExpressions;
using Observer;

namespace Journey;

/// <summary>One run of the real program, with the observer in it. Whatever it writes to its console is a fault, but for the fonts that this machine lacks.</summary>
public sealed partial class RunningApp : IDisposable
{
    /// <summary>For any one thing. Only a journey that fails ever waits so long.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    private static readonly string Executable = typeof(RunningApp).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(data => data.Key == "Program").Value!;

    private readonly Desk desk;
    private readonly BlockingCollection<string> answers = [];
    private readonly ConcurrentQueue<string> console = [];
    private readonly Thread[] listeners;
    private TimeSpan? firstPicture;

    internal RunningApp(Desk desk, string[] arguments)
    {
        this.desk = desk;
        var start = desk.Prepare(Executable, arguments);
        start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(Wire).Assembly.Location;
        StartedAt = Stopwatch.GetTimestamp();
        Process = Desk.Start(start);
        listeners = [new Thread(() => Listen(Process.StandardOutput)), new Thread(() => Listen(Process.StandardError))];
        Array.ForEach(listeners, listener => listener.Start());
    }

    public Process Process { get; }

    /// <summary>A timestamp of the stopwatch.</summary>
    public long StartedAt { get; }

    internal nint Window => field != 0 ? field : field = desk.FindWindow("Pivra") ?? throw new JourneyException("The screen shows no window of the program.");

    /// <summary>What the journey waits for, or did last: for the report of a failure.</summary>
    internal string Awaited { get; set; } = "the first picture";

    /// <summary>The answer comes after the next frame; see the observer's facts for what can be asked.</summary>
    public string Ask(string question)
    {
        try
        {
            Process.StandardInput.WriteLine(question);
        }
        catch (IOException)
        {
            // It has ended, which is told below with its last words.
        }

        var start = Stopwatch.GetTimestamp();
        string? answer;
        while (!answers.TryTake(out answer, TimeSpan.FromSeconds(0.2)))
        {
            ThrowIfEnded();
            if (Stopwatch.GetElapsedTime(start) > Patience)
                throw Complaint($"The program hangs: no frame has ended for {Patience.TotalSeconds} s.");
        }

        if (!console.IsEmpty)
            throw Complaint("The program has logged an error.");
        return answer;
    }

    /// <summary>Waits for the first one, and then gives the window the size that is wanted.</summary>
    /// <returns>How long after the process's start the screen showed one.</returns>
    public TimeSpan WaitForPicture()
    {
        if (firstPicture is { } known)
            return known;

        while (!desk.ShowsPicture)
        {
            ThrowIfEnded();
            if (Stopwatch.GetElapsedTime(StartedAt) > Patience)
                throw Complaint("The program's window stays blank.");
            Thread.Sleep(4);
        }

        firstPicture = Stopwatch.GetElapsedTime(StartedAt);
        desk.GiveSize(Window);
        return firstPicture.Value;
    }

    /// <summary>By the cross of its window. It must end well, and have logged no error in all its run.</summary>
    public void Close()
    {
        Awaited = "the program to end";
        desk.AskToClose(Window);
        if (!Process.WaitForExit(Patience))
            throw Complaint("The program goes on after its window was closed.");

        Array.ForEach(listeners, listener => listener.Join());
        if (Process.ExitCode != 0 || !console.IsEmpty)
            throw Complaint($"The program hasn't closed cleanly; its exit code is {Process.ExitCode}.");

        var log = desk.LogFile ?? throw new JourneyException("The program has written no log file.");
        if (File.ReadLines(log.FullName).Where(line => LoggedError().IsMatch(line)).ToList() is [_, ..] errors)
            throw new JourneyException(string.Join('\n', ["The log file has errors:", .. errors]));
    }

    public void Dispose()
    {
        Process.Kill();
        Process.WaitForExit();
        Array.ForEach(listeners, listener => listener.Join());
        Process.Dispose();
    }

    /// <summary>An exception stands in the file without a level.</summary>
    [GeneratedRegex(@"^(ERROR|FATAL|[\w.]*Exception)\b")]
    private static partial Regex LoggedError();

    private void Listen(StreamReader output)
    {
        while (output.ReadLine() is { } line)
        {
            if (line.StartsWith(Wire.AnswerMark, StringComparison.Ordinal))
                answers.Add(line[Wire.AnswerMark.Length..]);
            else if (!line.StartsWith(Wire.MissingFontMark, StringComparison.Ordinal))
                console.Enqueue(line);
        }
    }

    private void ThrowIfEnded()
    {
        if (Process.HasExited)
            throw Complaint($"The program has ended by itself, with the exit code {Process.ExitCode}.");
    }

    private JourneyException Complaint(string what)
    {
        // The rest of a stack trace may still be on its way.
        Array.ForEach(listeners, listener => listener.Join(TimeSpan.FromSeconds(0.3)));
        return new JourneyException(string.Join('\n', [$"{what} The journey was waiting for {Awaited}.", .. console.Take(60)]));
    }
}
