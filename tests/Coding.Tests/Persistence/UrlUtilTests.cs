/*
 * Checks that UrlUtil lists, reads and copies files alike from a disk folder and from inside an
 * Android package. The constructor lays out the same three files twice, once on disk and once in a
 * zip archive, and keeps the address of each root for the tests. It also sets up the archive
 * classes and the AndroidNativeUtil component. Copies go to the world's persistent folder, and the
 * incremental copy is driven by stepping the world.
 */
using System.IO.Compression;
using Modules.Common.Platform;
using Programming;
using Programming.Persistence;
using StandIns.Archives;

namespace Coding.Tests.Persistence;

public sealed class UrlUtilTests : AppTest
{
    private readonly Uri folder;
    private readonly Uri package;

    public UrlUtilTests()
    {
        // Percent sign, space, # and ? all mean something in a URL, so the path only survives if
        // it is escaped properly. Windows forbids ? in file names, hence the shorter name there.
        var path = Path.Combine(World.Folders.TemporaryCache, OperatingSystem.IsWindows() ? "100% done" : "100% done?");
        Write(path, "a.txt", "A");
        Write(path, "sub #1/b.txt", "B");
        Write(path, "sub #1/deep/c.txt", "C");
        folder = new FilePath(path).ToUrl(asDirectory: true);

        // The exclamation mark is deliberate: in a jar address "!/" separates the archive from the
        // path inside it.
        var archive = Path.Combine(World.Folders.TemporaryCache, "base!.apk");
        using (var zip = ZipFile.Open(archive, ZipArchiveMode.Create))
        {
            // The last three names have "..", "." or an empty segment. They must not show up in
            // listings or copies, which the tests notice by expecting exactly the other files.
            foreach (var name in new[] { "assets/a.txt", "assets/sub #1/b.txt", "assets/sub #1/deep/c.txt", "assets/../evil.txt", "assets/./evil.txt", "assets//evil.txt" })
            {
                using var entry = new StreamWriter(zip.CreateEntry(name).Open());
                // The fifth character from the end is the one before ".txt", so "assets/a.txt"
                // contains "A", as on disk.
                entry.Write(char.ToUpperInvariant(name[^5]));
            }
        }

        package = UrlUtil.PlatformDependentPath("jar:" + new FilePath(archive).ToUrl(asDirectory: false) + "!/assets");
        ArchiveUtil.Register(World.Platform.NativeClasses);
        World.CreateObject("Util").AddComponent<AndroidNativeUtil>().Initialize(null!);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_folder_is_read_alike_on_disk_and_in_the_package(bool isPackage)
    {
        var root = isPackage ? package : folder;
        var sub = Assert.Single(UrlUtil.ListDirectories(root));
        Assert.Equal("sub #1", sub.FileName());
        Assert.Equal(["a.txt"], UrlUtil.ListFiles(root).Select(UriExtensions.FileName));
        // Sorted here because the order of the listing is not part of what is checked.
        Assert.Equal(["b.txt", "deep"], UrlUtil.ListFilesAndDirectories(sub).Select(UriExtensions.FileName).Order());

        Assert.True(UrlUtil.FileExists(sub.Combine("b.txt")));
        Assert.False(UrlUtil.FileExists(sub.Combine("a.txt")));
        Assert.Equal("B", UrlUtil.ReadTextFile(sub.Combine("b.txt")));
        Assert.Throws<IOException>(() => _ = UrlUtil.ReadBinaryFile(package.Combine("none.txt")));
        // A missing folder lists as empty, whereas reading a missing file throws.
        Assert.Empty(UrlUtil.ListFiles(root.Combine("none/")));

        var copy = new FilePath(World.Folders.PersistentData).Combine("copy");
        UrlUtil.CopyDirectory(root, copy);
        Assert.Equal(
            ["a.txt", "sub #1/b.txt", "sub #1/deep/c.txt"],
            Directory.GetFiles(copy.AbsoluteDiskPath, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(copy.AbsoluteDiskPath, file).Replace(Path.DirectorySeparatorChar, '/')).Order());
        Assert.Equal("C", File.ReadAllText(copy.Combine("sub #1/deep/c.txt").AbsoluteDiskPath));
    }

    [Fact]
    public void A_copy_can_run_as_a_routine()
    {
        var copy = new FilePath(World.Folders.PersistentData).Combine("copy");

        var routine = World.Runner.StartRoutine(UrlUtil.CopyDirectoryIncrementally(folder, copy, progressCallback: null));

        // The routine only advances as the world is stepped, so the copy can be looked at only
        // after this.
        Assert.True(World.StepUntil(() => routine.IsDone));
        Assert.True(copy.Combine("sub #1/deep/c.txt").ExistsAsFile);
    }

    [Fact]
    public void One_missing_file_does_not_keep_the_others_from_being_read()
    {
        // Number 7 alone points to a missing file.
        var paths = Enumerable.Range(0, 12).ToDictionary(number => number, number => folder.Combine(number == 7 ? "none" : "a.txt"));

        var texts = UrlUtil.ReadTextFiles(paths, out var errors);

        // The failed entry stays in the result as null, so the keys still match those asked for;
        // its error is found under the same key.
        Assert.Equal(Enumerable.Range(0, 12).Select(number => number == 7 ? null : "A"), texts.Values);
        Assert.Equal([7], errors.Keys);
    }

    [Fact]
    public void Only_the_first_file_that_exists_is_read()
    {
        // Wav is missing while Ogg and Mp3 both exist, so the order of the candidates decides.
        KeyValuePair<string, Uri>[] candidates = [new("Wav", folder.Combine("none")), new("Ogg", folder.Combine("a.txt")), new("Mp3", folder.Combine("sub #1/b.txt"))];

        Assert.Equal("Ogg A", UrlUtil.ReadAnyOfTheseFiles(candidates, (kind, request) => kind + " " + request.Text));
        // With only the missing Wav left the result is null, not "Wav", so the callback's result
        // is not used.
        Assert.Null(UrlUtil.ReadAnyOfTheseFiles(candidates[..1], (kind, _) => kind));
    }

    /// <summary>
    /// The outer address counts as a folder even without a final slash, and case is ignored in file
    /// paths. Whole segments are compared, so "bc" does not lie in "b", and the hosts must agree.
    /// </summary>
    [Theory]
    [InlineData("file:///a/B/c", "file:///A/b/d/e", true)]
    [InlineData("file:///a/b/", "file:///a/bc/d", false)]
    [InlineData("http://x/a/", "http://y/a/b", false)]
    public void An_address_lies_in_the_folder_of_another(string outer, string inner, bool expected) =>
        Assert.Equal(expected, new Uri(outer).IsBaseOfPlatformSafe(new Uri(inner)));

    private static void Write(string folder, string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, name))!);
        File.WriteAllText(Path.Combine(folder, name), text);
    }
}
