using System.Diagnostics.CodeAnalysis;

namespace Programming.Persistence;

/// <summary>The names of a project's files.</summary>
public static class PersistenceUtil
{
    public const string MetadataJsonFileName = "metadata.json";
    public const string ProgramJsonFileName = "program.json";
    public const string PlayCanvasJsonFileName = "playCanvas.json";
    public const string PaletteJsonFileName = "palette.json";
    public const string AudioMetaJsonFileName = "audioMeta.json";
    public const string CommentsJsonFileName = "comments.json";

    /// <summary>What older projects call <see cref="AudioBinaryFileName"/>.</summary>
    public const string AudioBinaryFileNameOld = "audioSamples.bin";

    public const string AudioBinaryFileName = "audioSamples.bytes";
    public const string CompositeBlockDefJsonFileName = "compositeBlock.json";
    public const string CompositeBlockDefsFolderName = "CompositeBlocks";
    public const string RecordedAudioFolderName = "RecordedAudio";
    public const string SchemaFileEnding = ".schema";

    /// <summary>Only there while a save is under way, or after one was cut off: see <see cref="WholeSave"/>.</summary>
    public const string UnfinishedSaveFileName = "unfinishedSave.json";

    /// <summary>Added to the name of a file that couldn't be read and was put aside.</summary>
    public const string UnreadableFileEnding = ".unreadable";

    public const string DefaultThumbnailName = "thumbnail.png";

    /// <summary>Metadata may come from strangers, and must not pass off one of the project's records as its thumbnail.</summary>
    public static bool IsPictureName([NotNullWhen(true)] string? name) =>
        name is not null && FolderNames.IsSafe(name) && Path.GetExtension(name).ToLowerInvariant() is ".png" or ".jpg" or ".jpeg" or ".webp";
}
