using System.Text;

namespace Engine.Files;

/// <summary>
/// Writes files so that a crash or a full disk loses nothing: the new content is written aside, flushed to the disk
/// and only then put in place of the old one.
/// </summary>
public static class SafeFile
{
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static void Write(string path, string text) => Write(path, Utf8.GetBytes(text));

    public static void Write(string path, byte[] bytes) => Write(path, file => file.Write(bytes));

    /// <param name="path">Folders on the way to it are made.</param>
    /// <param name="write">When it throws, the old file stays as it was.</param>
    /// <param name="onlyForUser">Whether other users of the machine are kept from reading it.</param>
    public static void Write(string path, Action<Stream> write, bool onlyForUser = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var aside = path + ".new";
        var file = Create(aside, onlyForUser);
        try
        {
            using (file)
            {
                write(file);
                file.Flush(flushToDisk: true);
            }

            File.Move(aside, path, overwrite: true);
        }
        catch
        {
            File.Delete(aside);
            throw;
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
