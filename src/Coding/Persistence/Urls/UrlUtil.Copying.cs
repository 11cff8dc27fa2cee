/*
 * Copies a folder tree entry by entry, from disk or from a package, as an iterator that does
 * nothing until it is advanced. The public forms end in the one that takes a throttler, which
 * calls itself for each inner folder.
 */
using System.Collections;
using Programming.Persistence;

namespace Programming;

public static partial class UrlUtil
{
    /// <summary>Copies a folder with all in it.</summary>
    public static void CopyDirectory(Uri source, FilePath destination)
    {
        // Naming the argument selects the overload. Without a throttler there are no pauses, so
        // the first MoveNext copies everything.
        var copying = CopyDirectoryIncrementally(source, destination, throttler: null);
        while (copying.MoveNext())
        {
        }
    }

    /// <summary>The same as a routine.</summary>
    /// <param name="progressCallback">Told at each pause what is being copied.</param>
    public static IEnumerator CopyDirectoryIncrementally(Uri source, FilePath destination, Action<string>? progressCallback) =>
        CopyDirectoryIncrementally(source.ForceToBeDirectory(), destination, new Throttler(progressCallback));

    public static IEnumerator CopyDirectoryIncrementally(Uri source, FilePath destination, Throttler? throttler)
    {
        Directory.CreateDirectory(destination.AbsoluteDiskPath);
        foreach (var entry in ListFilesAndDirectories(source))
        {
            if (throttler is not null)
            {
                // Set before the question below, so that a pause names the entry about to be
                // copied.
                throttler.ProgressText = entry.AbsolutePath;
                if (throttler.IsTimeToYield())
                {
                    yield return null;
                    throttler.Yielded();
                }
            }

            var target = destination.Combine(entry.FileName());
            Logger.Verbose("Copying " + entry.AbsolutePath + " to " + target.AbsoluteDiskPath + " ...");
            // The listing ends the addresses of folders, and only those, with "/".
            if (!entry.AbsolutePath.EndsWith('/'))
            {
                SafeFile.Write(target.AbsoluteDiskPath, ReadBinaryFile(entry));
                continue;
            }

            // Inner pauses are passed up one by one, and the shared throttler times the whole
            // tree.
            var inner = CopyDirectoryIncrementally(entry, target, throttler);
            while (inner.MoveNext())
                yield return inner.Current;
        }
    }
}
