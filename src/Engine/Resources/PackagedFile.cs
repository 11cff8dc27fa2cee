namespace Engine.Resources;

/// <summary>A file that ships with the program, on the disk or in a bundle.</summary>
/// <param name="Read">Gives its bytes, as often as it is called.</param>
public sealed record PackagedFile(string Path, Func<byte[]> Read)
{
    /// <summary>Without folders and extension.</summary>
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>With its dot, in small letters.</summary>
    public string Extension => System.IO.Path.GetExtension(Path).ToLowerInvariant();

    public static PackagedFile OnDisk(string path) => new(path, () => File.ReadAllBytes(path));

    /// <summary>Read as UTF-8, without a byte order mark.</summary>
    public string ReadText() => new StreamReader(new MemoryStream(Read())).ReadToEnd();
}
