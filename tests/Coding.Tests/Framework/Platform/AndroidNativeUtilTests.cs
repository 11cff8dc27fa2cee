/*
 * Checks how AndroidNativeUtil lists and finds files in a zip archive through a native helper
 * class. Each test registers a helper, working or broken, before Start creates and initialises the
 * util. The listing of an archive is fetched once and remembered, whether it succeeded or failed,
 * and later questions are answered from it.
 */
using System.IO.Compression;
using Coding.Tests.Framework.Logging;
using Engine.Platform;
using Kivo.Logger;
using Modules.Common.Platform;
using StandIns.Archives;

namespace Coding.Tests.Framework.Platform;

public sealed class AndroidNativeUtilTests : AppTest
{
    private NativeClasses NativeClasses => World.Platform.NativeClasses;

    [Fact]
    public void An_archive_is_listed_once_and_answers_from_then_on()
    {
        var package = Path.Combine(World.Folders.TemporaryCache, "package.zip");
        using (var archive = ZipFile.Open(package, ZipArchiveMode.Create))
        {
            // The entries are out of order, include one for the folder itself, and end with a
            // folder that merely begins with the same letters.
            foreach (var entry in new[] { "assets/sub/c.txt", "assets/", "assets/a.txt", "assets/sub/b.txt", "assetsmore/x" })
                archive.CreateEntry(entry);
        }

        ArchiveUtil.Register(NativeClasses);
        var util = Start();

        // Only direct children are listed, sorted, with folders ending in a slash; a leading slash
        // in the path makes no difference.
        Assert.Equal(["a.txt", "sub/"], util.ListFilesInZipFile(package, "/assets"));
        // With the archive deleted, the answers below can only come from the remembered listing.
        File.Delete(package);
        Assert.Equal(["b.txt", "c.txt"], util.ListFilesInZipFile(package, "assets/sub/"));
        Assert.True(util.FileExistsInZipFile(package, "//assets/a.txt"));
        // A folder is not a file, even though entries lie below it.
        Assert.False(util.FileExistsInZipFile(package, "assets/sub"));
    }

    /// <summary>
    /// A null answer makes the helper throw, which gives two errors: one for the failed call and
    /// one for the empty response that results.
    /// </summary>
    [Theory]
    [InlineData("no JSON", "Failed to parse result from ListAllFilesInZip as JSON: no JSON")]
    [InlineData("", "Got empty response from ListAllFilesInZip")]
    [InlineData(null, "Failed to invoke native Android method with methoName: listAllFilesInZip", "Got empty response from ListAllFilesInZip")]
    [MayLog("AndroidNativeUtil", "NativeArchiveHelper")]
    public void A_failed_listing_counts_as_empty(string? answer, params string[] errors)
    {
        var output = new RecordingAppender();
        LogManager.AddAppender(output);
        NativeClasses.Register("com.pivra.util.ArchiveUtil", new BrokenHelper(answer));

        var util = Start();

        Assert.Empty(util.ListFilesInZipFile("package.zip", "assets"));
        Assert.False(util.FileExistsInZipFile("package.zip", "assets/a.txt"));
        // Two questions were asked but the errors appear once, so a failed listing is not tried
        // again.
        Assert.Equal(errors, output.Records.Select(record => record.Text));
    }

    private AndroidNativeUtil Start()
    {
        var util = World.CreateObject("Util").AddComponent<AndroidNativeUtil>();
        util.Initialize(null!);
        return util;
    }

    private sealed class BrokenHelper(string? answer)
    {
        public BrokenHelper GetInstance() => this;

        public void SetApplication(object application) => Assert.NotNull(application);

        public string ListAllFilesInZip(string path) => answer ?? throw new IOException(path);
    }
}
