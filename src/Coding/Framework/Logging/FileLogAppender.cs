using System.Text;

namespace Kivo.Logger;

/// <summary>
/// Writes one log file a run, and keeps that of the run before. Its owner closes it. A file that can't be written is
/// reported once on the console and never fails the code that logs.
/// </summary>
internal sealed class FileLogAppender : ILogAppender, IDisposable
{
    private readonly Lock writing = new();
    private StreamWriter? outputStream;

    public FileLogAppender(string folder, string filenamePrefix)
    {
        var current = Path.Combine(folder, filenamePrefix + ".log");
        try
        {
            Directory.CreateDirectory(folder);
            if (File.Exists(current))
                File.Copy(current, Path.Combine(folder, filenamePrefix + "-previous.log"), overwrite: true);
            outputStream = new StreamWriter(current, append: false, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false)) { AutoFlush = true, NewLine = "\n" };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            ReportLoss(error);
        }
    }

    public LogLevel LevelFilter { get; set; } = LogLevel.VERBOSE;

    public void Print(ILogMessage message)
    {
        if (message.Level < LevelFilter)
            return;

        var text = message.Exception is { } exception
            ? exception + "\n" + exception.StackTrace
            : message.Level + ": " + LogLine.Of(message);
        lock (writing)
            Write(text);
    }

    public void Dispose()
    {
        lock (writing)
            Close();
    }

    private void Write(string text)
    {
        try
        {
            outputStream?.WriteLine(text);
        }
        catch (IOException error)
        {
            ReportLoss(error);
            Close();
        }
    }

    private void Close()
    {
        try
        {
            outputStream?.Dispose();
        }
        catch (IOException)
        {
            // What was still to be written is lost, and that has been said.
        }

        outputStream = null;
    }

    private static void ReportLoss(Exception error) => Console.Error.WriteLine("The log file can't be written: " + error.Message);
}
