using System.IO.Compression;
using System.Text;

namespace Packer;

/// <param name="SourcePath">Its folder below the sources, as the author spelt it.</param>
internal sealed record Bundle(string SourcePath)
{
    public const string Extension = ".pivrabundle";

    /// <summary>The same sources must give the same bytes, whenever they were written.</summary>
    private static readonly DateTimeOffset NoTime = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public string Name => SourcePath.ToLowerInvariant();

    public List<OutputFile> Assets { get; init; } = [];

    public List<string> Needs { get; } = [];

    /// <summary>A zip archive whose comment is the name of its file.</summary>
    public OutputFile Pack(string folder, string? fileName = null)
    {
        fileName ??= Name + Extension;
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create) { Comment = fileName })
        {
            foreach (var asset in Assets)
            {
                var entry = archive.CreateEntry(asset.Path, IsCompressed(asset) ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
                entry.LastWriteTime = NoTime;
                using var content = entry.Open();
                content.Write(asset.Bytes);
            }
        }

        return new OutputFile($"{folder}/{fileName}", bytes.ToArray());
    }

    /// <summary>The text beside the bundle that tells what is in it.</summary>
    public OutputFile Describe(string folder)
    {
        string[] lines = ["Assets:", .. Assets.Select(asset => "- " + asset.Path), "Dependencies:", .. Needs.Select(need => "- " + need + Extension), ""];
        return new OutputFile($"{folder}/{Name}{Extension}.manifest", Encoding.UTF8.GetBytes(string.Join('\n', lines)));
    }

    private static bool IsCompressed(OutputFile asset) => Path.GetExtension(asset.Path) is ".webp" or ".png" or ".jpg" or ".ogg";
}
