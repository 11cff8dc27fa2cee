/*
 * Checks the folders that projects and their composite blocks are stored in: paths, listings,
 * missing files and read-only folders. Each test works under one root inside the test world's data
 * folder, and the Project property makes a new ProjectFolder for it at each use, so what a test
 * reads back comes from disk and not from an object's memory. A recording appender is attached in
 * the constructor, which lets tests compare the exact log messages.
 */
using Coding.Tests.Framework.Logging;
using Kivo.Logger;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Persistence;

public sealed class FolderTests : AppTest
{
    private readonly RecordingAppender log = new();
    private readonly string root;

    public FolderTests()
    {
        LogManager.AddAppender(log);
        // The space, the hash and the percent sign have a meaning or need escaping in URLs, so a
        // path that is converted without care leads elsewhere.
        root = Path.Combine(World.Folders.PersistentData, "some #1 50%");
    }

    private ProjectFolder Project => new(root, SaveStrategy.NormalSave);

    /// <summary>
    /// Listings return paths relative to the folder that was asked, with forward slashes, so that a
    /// result can go straight into the next call. A block folder inside a project, one on disk and
    /// one behind a local URL must agree on this.
    /// </summary>
    [Fact]
    public void What_is_listed_can_be_handed_in_again()
    {
        var block = new ProjectFolderCompositeBlockFolder(Project, "abc");
        block.SaveText("RecordedAudio/1/a #2.json", "text");
        Assert.Equal(["CompositeBlocks/abc/RecordedAudio"], Project.GetSubdirectories("CompositeBlocks/abc")!);

        IInspectableReadableFolder[] folders =
        [
            block,
            new DiskCompositeBlockFolder(Path.Combine(root, "CompositeBlocks/abc")),
            new LocalURLCompositeBlockFolder(new FilePath(root).ToUrl(asDirectory: true).Combine("CompositeBlocks/abc/")),
        ];
        foreach (var folder in folders)
        {
            var sound = Assert.Single(folder.GetSubdirectories("RecordedAudio")!);
            Assert.Equal("RecordedAudio/1", sound);
            var file = Assert.Single(folder.GetFilesInDirectory(sound)!);
            Assert.Equal("text", folder.LoadText(file, isRequired: true));
            Assert.True(folder.FileExists(file) && folder.DirectoryExists(sound));
            Assert.Equal("abc", ((ICompositeBlockFolder)folder).LocalName);

            using var request = folder.AsyncLoadBinaryData(file).Send();
            // The request runs asynchronously; its text may be read once the wait is over.
            UrlUtil.Wait(request);
            Assert.Equal("text", request.Text);
        }

        Project.SaveText("CompositeBlocks/other/compositeBlock.json", "text");
        // Deleting the block's folder must leave its neighbour alone.
        block.DeleteBlockFolder();
        Assert.Equal(["CompositeBlocks/other"], Project.GetSubdirectories("CompositeBlocks")!);
    }

    /// <summary>
    /// Covers parent steps, two dots within a name, absolute paths, URLs with and without a scheme,
    /// a colon, and Windows device names, which are refused in any letter case, with an extension
    /// and as the last part of a path.
    /// </summary>
    [Theory]
    [InlineData("../file")]
    [InlineData("my..file")]
    [InlineData("/etc/hostname")]
    [InlineData("http://example.org/file")]
    [InlineData("//example.org/file")]
    [InlineData("file:hidden")]
    [InlineData("Con.json")]
    [InlineData("abc/nul")]
    public void No_name_leads_out_of_its_folder(string name)
    {
        var url = new FilePath(root).ToUrl(asDirectory: true);
        Action[] attempts =
        [
            () => Project.LoadText(name, isRequired: false),
            () => Project.SaveText(name, ""),
            () => Project.GetFilesInDirectory(name),
            () => new ProjectFolderCompositeBlockFolder(Project, "abc").SaveBinaryData(name, []),
            () => new ProjectFolderCompositeBlockFolder(Project, name),
            () => new DiskCompositeBlockFolder(root).FileExists(name),
            () => new WritableDiskCompositeBlockFolder(root).SaveText(name, ""),
            () => new LocalURLCompositeBlockFolder(url).LoadBinaryData(name, isRequired: false),
            () => url.Combine("a", name),
        ];
        // The message quotes the name as it was passed in, whichever folder refused it. Names are
        // checked before the disk is asked, so even optional reads and existence checks throw.
        foreach (var attempt in attempts)
            Assert.Equal("Unsafe filepath: '" + name + "'", Assert.Throws<IOException>(attempt).Message);

        Assert.Throws<IOException>(() => new FilePath(root).Combine(name));
    }

    /// <summary>
    /// LoadText returns null for a missing file and logs it just when the file is required.
    /// LoadBinaryData throws in both cases, and a missing directory is listed as null, not as an
    /// empty list.
    /// </summary>
    [Fact]
    public void A_missing_file_is_mentioned_only_when_it_is_required()
    {
        // Creates the root itself, so that what is missing below is the file and not its folder.
        Project.EnsureFolderExists("");

        Assert.Null(Project.LoadText("a.json", isRequired: false));
        Assert.Empty(log.Records);
        Assert.Null(Project.LoadText("a.json", isRequired: true));
        Assert.StartsWith($"Could not read file at {Path.Combine(root, "a.json")}: ", Assert.Single(log.Records).Text);

        Assert.Equal(
            "Trying to load required file that doesn't exist.",
            Assert.Throws<FileNotFoundException>(() => Project.LoadBinaryData("a.bin", isRequired: true)).Message);
        Assert.Throws<FileNotFoundException>(() => Project.LoadBinaryData("a.bin", isRequired: false));
        Assert.Null(Project.GetSubdirectories("CompositeBlocks"));
    }

    /// <summary>
    /// With SaveInNewFolder the folder still writes and logs one complaint; refusing such a save is
    /// up to the caller, not to the folder.
    /// </summary>
    [Fact]
    [MayLog("ProjectFolder")]
    public void A_read_only_project_complains_but_takes_what_is_written()
    {
        var template = new ProjectFolder(root, SaveStrategy.SaveInNewFolder);

        template.SaveText("comments.json", "{}");

        Assert.Equal("{}", Project.LoadText("comments.json", isRequired: true));
        Assert.Equal(["Project folder is read-only: " + root], log.Records.Select(record => record.Text));
    }

    /// <summary>
    /// A new project folder is not listed until something is saved in it, so a project that was
    /// begun but not saved leaves no entry behind.
    /// </summary>
    [Fact]
    public void New_projects_come_with_their_first_file()
    {
        var persistence = new DefaultPersistence();
        var folder = persistence.CreateNewProjectFolder(null);
        Assert.Empty(persistence.GetUserDefinedProjectFolders());

        folder.SaveText("program.json", "{}");

        Assert.Equal([(ProjectFolder)folder], persistence.GetUserDefinedProjectFolders());
        folder.DeleteProject();
        Assert.Empty(persistence.GetUserDefinedProjectFolders());
    }
}
