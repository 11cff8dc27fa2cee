using System.Text;
using Programming.Persistence;

namespace Pivra.Audio;

/// <summary>Writes clips as WAV files of 16 bits a sample.</summary>
public static class AudioSaveUtility
{
    private const int HEADER_SIZE = 44;
    private const short BytesPerSample = 2;
    private const short Pcm = 1;

    /// <param name="filename">Gets ".wav" unless it ends so. A file of that name is replaced.</param>
    /// <param name="path">The folder, which is made where it is missing.</param>
    /// <exception cref="IOException">It can't be written, or the name leads out of the folder.</exception>
    public static bool Save(string filename, string path, AudioClip clip)
    {
        if (!filename.EndsWith(".wav", StringComparison.OrdinalIgnoreCase))
            filename += ".wav";
        var filepath = Path.Combine(path, FolderNames.Checked(filename));
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(filepath))!);

        using var file = CreateEmpty();
        ConvertAndWrite(file, clip);
        WriteHeader(file, clip);
        SafeFile.Write(filepath, file.ToArray());
        return true;
    }

    private static MemoryStream CreateEmpty()
    {
        var file = new MemoryStream();
        file.Write(new byte[HEADER_SIZE]);
        return file;
    }

    private static void ConvertAndWrite(Stream fileStream, AudioClip clip)
    {
        using var writer = new BinaryWriter(fileStream, Encoding.ASCII, leaveOpen: true);
        foreach (var sample in clip.GetData())
            writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    private static void WriteHeader(Stream fileStream, AudioClip clip)
    {
        using var writer = new BinaryWriter(fileStream, Encoding.ASCII, leaveOpen: true);
        var bytesPerFrame = clip.Channels * BytesPerSample;
        fileStream.Position = 0;
        writer.Write("RIFF"u8);
        writer.Write((int)fileStream.Length - 8);
        writer.Write("WAVE"u8);

        writer.Write("fmt "u8);
        writer.Write(16);
        writer.Write(Pcm);
        writer.Write((short)clip.Channels);
        writer.Write(clip.Frequency);
        writer.Write(clip.Frequency * bytesPerFrame);
        writer.Write((short)bytesPerFrame);
        writer.Write((short)(8 * BytesPerSample));

        writer.Write("data"u8);
        writer.Write(clip.Frames * bytesPerFrame);
    }
}
