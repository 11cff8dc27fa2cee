/*
 * Builds the library's copy in a separate folder, loads it there on trial and moves it into place
 * only if that works. CopyToLibrary runs the steps and turns the failures it expects into a text
 * for the user; other exceptions reach the caller. The project keeps its block, so removing it is
 * up to the caller.
 */
using Kivo.Logger;
using Programming.Persistence;

namespace Programming;

/// <summary>Copies a project's own block into the user's library, where every project finds it.</summary>
internal static class BlockUpgrade
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(BlockUpgrade));

    /// <summary>Beside the library, so that half a copy is never taken for a block.</summary>
    private static FilePath Workplace => new(BlockLibrary.UserBlockLibraryPath.AbsoluteDiskPath + ".new");

    /// <returns>Why it wasn't done; none when it was.</returns>
    public static string? CopyToLibrary(PCompositeBlockDefinition record, PProject project)
    {
        // In the library, the block would meet projects that lack this one's local blocks.
        if (project.compositeBlockDefinitions.Exists(local => record.canvas.UsesOperationInstance(local.typeName!, [])))
            return "Upgrade is not allowed since the block contains local composite blocks!";

        try
        {
            // An earlier attempt that failed can have left files here, which would otherwise slip
            // into this copy.
            SafeFile.DeleteFolder(Workplace.AbsoluteDiskPath);
            CopyFiles(record.folder!, "");
            WriteRecord(record);
            Check(record.typeName!);
            MoveTo(BlockLibrary.UserBlockLibraryPath.Combine(record.typeName!));
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
        {
            Logger.Error("Upgrade of " + record.typeName + " failed", error);
            return "The block couldn't be upgraded: " + error.Message;
        }
    }

    /// <summary>Its recordings, its icon and its comments.</summary>
    private static void CopyFiles(ICompositeBlockFolder source, string path)
    {
        // The root has the empty path and is not combined. The paths of files and subfolders count
        // from the root too, not from the current folder.
        Directory.CreateDirectory(path.Length == 0 ? Workplace.AbsoluteDiskPath : Workplace.Combine(path).AbsoluteDiskPath);
        foreach (var file in source.GetFilesInDirectory(path) ?? [])
            SafeFile.Write(Workplace.Combine(file).AbsoluteDiskPath, source.LoadBinaryData(file, isRequired: true)!);
        foreach (var folder in source.GetSubdirectories(path) ?? [])
            CopyFiles(source, folder);
    }

    private static void WriteRecord(PCompositeBlockDefinition record)
    {
        // The round trip through JSON yields a separate record, so that clearing editable leaves
        // the project's own one as it is.
        var copy = JsonParser.Parser.DeserializeJson<PCompositeBlockDefinition>(PersistenceManager.Instance.SerializeToJson(record))!;
        copy.editable = false;
        SafeFile.Write(Workplace.Combine(PersistenceUtil.CompositeBlockDefJsonFileName).AbsoluteDiskPath, PersistenceManager.Instance.SerializeToJson(copy));
    }

    private static void Check(string typeName)
    {
        // A definition that can't be loaded shows up as an erroneous one rather than as an
        // exception, so it is turned into one that CopyToLibrary catches. The trial block is
        // disposed on return, before its folder moves.
        using var copy = new LibraryBlockDefinition("/" + typeName, Workplace.ToUrl(asDirectory: true));
        if (copy.BlockDefinition is ErroneousCompositeBlockDefinition { Exception: var error })
            throw new InvalidDataException(error.Message, error);
    }

    private static void MoveTo(FilePath home)
    {
        // A library block of the same type name makes way for the new one.
        SafeFile.DeleteFolder(home.AbsoluteDiskPath);
        SafeFile.MoveFolder(Workplace.AbsoluteDiskPath, home.AbsoluteDiskPath);
    }
}
