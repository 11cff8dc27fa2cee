using System.Text;

namespace Engine.Files;

/// <summary>
/// Writes files so that a crash or a full disk loses nothing: the new content is written aside, flushed to the disk
/// and only then put in place of the old one.
/// </summary>
public static class SafeFile
{
    /// <summary>Added to the name of a file while it is written. A kill may leave it behind.</summary>
    public const string AsideEnding = ".new";

    /// <summary>In milliseconds. Whoever holds a file for longer than all the waits before it isn't just having a look.</summary>
    private const int LongestWait = 160;

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);
    private static readonly EnumerationOptions WithoutLinks = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    /// <summary>With the path, before each step that changes the disk. What lies there then is what a kill would leave.</summary>
    public static event Action<string>? Changing;

    /// <summary>With the path, before a file gets its bytes. A listener that throws stands for a full disk.</summary>
    public static event Action<string>? Filling;

    public static void Write(string path, string text) => Write(path, Utf8.GetBytes(text));

    public static void Write(string path, byte[] bytes) => Write(path, file => file.Write(bytes));

    /// <param name="path">Folders on the way to it are made.</param>
    /// <param name="write">When it throws, the old file stays as it was.</param>
    /// <param name="onlyForUser">Whether other users of the machine are kept from reading it.</param>
    public static void Write(string path, Action<Stream> write, bool onlyForUser = false)
    {
        Changing?.Invoke(path);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var aside = path + AsideEnding;
        var file = Create(aside, onlyForUser);
        try
        {
            using (file)
            {
                Filling?.Invoke(path);
                write(file);
                file.Flush(flushToDisk: true);
            }

            Changing?.Invoke(path);
            Insist(() => File.Move(aside, path, overwrite: true));
        }
        catch
        {
            Insist(() => File.Delete(aside));
            throw;
        }
    }

    /// <summary>Leaves a file alone that holds those bytes already, which also works on a full disk.</summary>
    public static void WriteIfOther(string path, byte[] bytes)
    {
        if (!File.Exists(path) || !File.ReadAllBytes(path).SequenceEqual(bytes))
            Write(path, bytes);
    }

    /// <summary>In one step. Folders on the way to its new place are made.</summary>
    public static void MoveFolder(string from, string to)
    {
        Changing?.Invoke(from);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(to))!);
        Insist(() => Directory.Move(from, to));
    }

    /// <summary>One that is missing is no fault.</summary>
    public static void Delete(string path)
    {
        if (!File.Exists(path))
            return;

        Changing?.Invoke(path);
        Insist(() => File.Delete(path));
    }

    /// <summary>File by file: what must not be found in half is moved away first. One that is missing is no fault.</summary>
    public static void DeleteFolder(string path)
    {
        if (!Directory.Exists(path))
            return;

        if (new DirectoryInfo(path).LinkTarget is null)
            Array.ForEach(Directory.GetFiles(path, "*", WithoutLinks), Delete);
        Insist(() => Directory.Delete(path, recursive: true));
    }

    /// <summary>Windows moves and deletes nothing that is open, and virus scanners and indexers look into whatever was just written.</summary>
    private static void Insist(Action step)
    {
        for (var wait = 5; ; wait *= 2)
        {
            try
            {
                step();
                return;
            }
            catch (Exception error) when (OperatingSystem.IsWindows() && wait <= LongestWait && error is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(wait);
            }
        }
    }

    private static FileStream Create(string path, bool onlyForUser)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (onlyForUser && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }
}
