/*
 * Checks the appenders that carry log records to a file and to the engine's log, and the listener
 * that brings engine entries back to the loggers. Each test works in its own temporary folder,
 * deleted in Dispose, with the root level lowered so that it holds back no record. WriteRun stands
 * for one run of the app: it opens the file appender, logs one text, removes the appender from the
 * manager and then closes it.
 */
using Engine.Logging;
using Kivo.Logger;

namespace Coding.Tests.Framework.Logging;

public sealed class AppenderTests : AppTest
{
    private static readonly ILog Logger = LogManager.GetLogger<AppenderTests>();

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public AppenderTests() => LogManager.RootLevel = LogLevel.VERBOSE;

    public override void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void A_log_file_holds_one_run_and_the_run_before_is_kept()
    {
        WriteRun("first");
        // Opening the appender is what moves an existing log aside, so the first run leaves no
        // previous file.
        Assert.False(File.Exists(Path.Combine(folder, "zib-previous.log")));
        WriteRun("second");

        var line = $"INFO: [{Logger.Name}]\t1/1/26 12:00:00.000\t";
        Assert.Equal(line + "first\n", File.ReadAllText(Path.Combine(folder, "zib-previous.log")));
        Assert.Equal(line + "second\n", File.ReadAllText(Path.Combine(folder, "zib.log")));

        WriteRun("third");
        // Only one earlier run is kept: the third start overwrites the copy of the first with the
        // second.
        Assert.Equal(line + "second\n", File.ReadAllText(Path.Combine(folder, "zib-previous.log")));
        Assert.Equal(line + "third\n", File.ReadAllText(Path.Combine(folder, "zib.log")));
    }

    [Fact]
    [MayLog("AppenderTests")]
    public void A_record_with_an_exception_is_written_as_the_exception()
    {
        using var file = new FileLogAppender(folder, "zib");
        LogManager.AddAppender(file);

        Logger.Error("left out", new InvalidOperationException("broken"));

        // The appender still holds the file open for writing, so the reader must share write
        // access.
        using var written = new FileStream(Path.Combine(folder, "zib.log"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        // The message is dropped in favour of the exception's text, which has no stack trace
        // because it was never thrown.
        Assert.Equal("System.InvalidOperationException: broken\n\n", new StreamReader(written).ReadToEnd());
    }

    [Fact]
    public void A_log_file_that_cannot_be_opened_fails_nobody()
    {
        // A folder of the same name makes opening the log file fail.
        Directory.CreateDirectory(Path.Combine(folder, "zib.log"));
        var console = Console.Error;
        using var said = new StringWriter();
        Console.SetError(said);
        try
        {
            using var file = new FileLogAppender(folder, "zib");
            LogManager.AddAppender(file);
            Logger.Info("one");
            Logger.Info("two");
        }
        finally
        {
            Console.SetError(console);
        }

        // Two records were logged, but the failure is told on the error stream in one line only.
        Assert.Single(said.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    [Fact]
    [MayLog("EngineLogListener")]
    public void The_engines_log_reaches_the_loggers_but_never_goes_round_in_a_circle()
    {
        var output = new RecordingAppender();
        LogManager.AddAppender(output);
        LogManager.AddAppender(new EngineConsoleLogAppender(World.Log));
        LogManager.ListenOnEngineExceptions();

        World.Log.Write(LogKind.Assert, "not forwarded");
        World.Log.Warning("careful");
        World.Log.Write(new InvalidOperationException("broken"));
        Logger.Warn("mine");

        // Both directions are connected here, which could loop forever. The assert entry is not
        // forwarded; the other three entries give four records, and then it ends.
        Assert.Equal([LogLevel.WARN, LogLevel.FATAL, LogLevel.WARN, LogLevel.WARN], output.Records.Select(record => record.Level));
        Assert.StartsWith("InvalidOperationException: broken\nSystem.InvalidOperationException", output.Records[1].Text);
        World.Log.ClearErrors();
    }

    private void WriteRun(string text)
    {
        using var file = new FileLogAppender(folder, "zib");
        LogManager.AddAppender(file);
        Logger.Info(text);
        LogManager.RemoveAppender(file);
    }
}
