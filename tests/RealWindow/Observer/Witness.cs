using System.Text;
using Engine.Logging;
using Engine.Objects;
using Engine.Windows;
using Microsoft.Win32.SafeHandles;

namespace Observer;

/// <summary>
/// Lives in the real program, changes nothing there, and answers one question between two frames. While nobody asks, a
/// frame costs it a few comparisons.
/// </summary>
internal sealed class Witness
{
    // Not through the console's class, which a program that has nothing to complain of never loads.
    private readonly FileStream answers = Standard(1, FileAccess.Write);
    private readonly FileStream complaints = Standard(2, FileAccess.Write);
    private readonly FrameLog frames = new();
    private readonly HashSet<World> heard = [];
    private Facts? facts;
    private string? question;

    public void OnFrameEnded(WorldWindow window, TimeSpan took)
    {
        if (window.IsClosed)
            return;

        frames.Add(took);
        if (facts is null)
        {
            facts = new Facts(window, frames);
            new Thread(ReadQuestions) { IsBackground = true, Name = "Observer" }.Start();
        }

        facts.FollowScenes();
        for (var i = 0; i < window.Panes.Count; i++)
        {
            if (heard.Add(window.Panes[i].World))
                PassOnErrors(window.Panes[i].World.Log);
        }

        if (Interlocked.Exchange(ref question, null) is { } asked)
            Answer(facts, asked);
        frames.BeginNext();
    }

    private static FileStream Standard(int descriptor, FileAccess access) => new(new SafeFileHandle(descriptor, ownsHandle: false), access, bufferSize: 0);

    private static void WriteLine(FileStream stream, string line) => stream.Write(Encoding.UTF8.GetBytes(line + "\n"));

    private void Answer(Facts facts, string asked)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        WriteLine(answers, Wire.AnswerMark + facts.Tell(asked).ReplaceLineEndings(" "));
        facts.OwnGarbage += GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private void ReadQuestions()
    {
        using var questions = new StreamReader(Standard(0, FileAccess.Read));
        while (questions.ReadLine() is { } line)
            Volatile.Write(ref question, line);

        // The journey has been killed, and nobody else would close the window.
        Environment.Exit(1);
    }

    /// <summary>Not all of a world's log reaches the file: none of the hub's table does.</summary>
    private void PassOnErrors(EngineLog log)
    {
        foreach (var error in log.Errors)
            PassOn(error);
        log.Written += PassOn;
    }

    private void PassOn(LogEntry entry)
    {
        if (entry.Kind is LogKind.Error or LogKind.Assert or LogKind.Exception)
            WriteLine(complaints, $"{entry.Kind}: {entry.Text}");
    }
}
