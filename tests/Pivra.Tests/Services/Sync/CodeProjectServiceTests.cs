using System.IO.Compression;
using Kivo.Sync;
using Newtonsoft.Json.Linq;
using StandIns.Services;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Sync;

public class CodeProjectServiceTests : AccountTest
{
    public CodeProjectServiceTests()
    {
        Start();
        LogIn();
    }

    private IPivraService Service => Root.pivraService;

    private string Scratch => World.Folders.TemporaryCache;

    private JObject LastBody => JObject.Parse(Calls(Hosts.CodeProjects)[^1].BodyText);

    private string LastKeys => string.Join(' ', LastBody.Properties().Select(member => member.Name));

    [Fact]
    public void OnlyJsonFilesTravel_InTheFormThatTheServiceWants()
    {
        var folder = Folder("1234", "program.json", "thumbnail.png", "loud.JSON", "CompositeBlocks/A/compositeBlock.json", "RecordedAudio/1/audioSamples.bytes");

        var stored = Await(Service.UploadFolderAsBSTFile(folder, "Category", "Cat", "1234", "Name"))!;

        Assert.Equal("originalFileName file projectName buildName category appGeneratedId experience", LastKeys);
        using var sent = new ZipArchive(new MemoryStream((byte[])LastBody["file"]!));
        Assert.Equal(["CompositeBlocks/A/compositeBlock.json", "program.json"], sent.Entries.Select(entry => entry.FullName).Order());
        Assert.Equal(("1234", "Name", "Cat", "1234.bst"), (stored.ID, stored.DisplayName, stored.BuildName, stored.OriginalFileName));
        Assert.Empty(Directory.GetFiles(Scratch, "*.bst"));

        var updated = Await(Service.UpdateProjectWithFolder(folder, "Category", "Cat", stored.ServerID, updateOriginalFileName: false, "Other"))!;
        Assert.Equal("file projectName projectCodeId buildName category experience", LastKeys);
        Assert.Equal((stored.ServerID, "Other"), (updated.ServerID, updated.DisplayName));
        Assert.Equal(Scratch + "/new/1234.bst", Await(Service.DownloadProject(stored.ServerID, Scratch + "/new")));
    }

    [Fact]
    public void WhatIsTooLargeOrCantBePackedIsNotSent()
    {
        var noise = new byte[800_000];
        new Random(1).NextBytes(noise);
        File.WriteAllBytes(Folder("1", "program.json") + "/program.json", noise);

        Assert.Null(Await(Service.UploadFolderAsBSTFile(Scratch + "/1", "", "", "1", "")));
        Assert.Null(Await(Service.UpdateProjectWithFolder(Scratch + "/missing", "", "", "1", false, "")));

        Assert.Empty(Calls(Hosts.CodeProjects));
        Assert.EndsWith("File is too large.", World.TakeErrors()[0].Text);
    }

    [Fact]
    public void AUserReadsOnlyWhatIsTheirsOrSharedWithThem()
    {
        var (bo, cy) = (StandIns.Accounts.Add("Bo"), StandIns.Accounts.Add("Cy"));
        var (secret, shared) = (Upload("1"), Upload("2"));
        Await(Service.UpdatePermissions(shared, [bo.Id, cy.Id], []));
        Assert.Equal("experience addFriends", LastKeys);
        var first = Await(Service.GetSharedWith(shared, 1, null))!;
        Assert.Equal(["Bo", "Cy"], first.data!.Concat(Await(Service.GetSharedWith(shared, 1, first.nextKey))!.data!).Select(friend => friend.DisplayName));
        Await(Service.UpdatePermissions(shared, null, [cy.Id]));
        Await(Root.appStateService.UpdateState("Scores", new JObject { ["best"] = 3 }));

        LogIn("Cy");
        Assert.Empty(Await(Service.GetProjectsSharedWithMe())!.data!);
        LogIn("Bo");

        Assert.Empty(Await(Service.GetMyProjectList())!.data!);
        Assert.Equal("2", Assert.Single(Await(Service.GetProjectsSharedWithMe())!.data!).ID);
        Assert.NotEqual("", Await(Service.DownloadProject(shared, Scratch)));
        Assert.Equal("", Await(Service.DownloadProject(secret, Scratch)));
        Assert.False(Await(Service.DeleteProject(shared)) || Await(Service.UpdatePermissions(shared, [cy.Id], null)));
        Assert.Null(Await(Service.UpdateProjectWithFolder(Scratch + "/2", "", "", shared, false, "")));
        Assert.Null(Await(Root.appStateService.DownloadState("Scores")));
        Assert.Equal("""{"best":3}""", (string?)Assert.Single(Await(Root.appStateService.DownloadFriendsState("Scores", null))!).Content!["content"]);
        Assert.Single(World.TakeErrors());
    }

    [Fact]
    public void BatchesHoldTen()
    {
        var infos = Enumerable.Range(0, 11).Select(id => PivraService.GetProjectInfo($"{id}", "Cat", ProjectArchive.CreateBSTFile(Folder($"{id}", "a.json")), "Name", null)).ToList();

        var stored = Await(Service.BatchUpload(infos));
        var paths = Await(Service.BatchDownload(stored.ConvertAll(project => project.ServerID), Scratch + "/down"));

        Assert.Equal(infos.Select(info => $"{Scratch}/down/{info.appGeneratedId}.bst"), paths);
        Assert.Equal((2, 2), (Calls("batch-upload").Count, Calls("batch-download").Count));
        Server.Faults.Add("batch-upload", Fault.Status(500), times: 1);
        Rejection<Exception>(Service.BatchUpload(infos));
    }

    [Theory]
    [InlineData("../../up.bst", "up.bst")]
    [InlineData(@"..\\up.bst", "up.bst")]
    [InlineData("con.bst", "_con.bst")]
    public void TheServerHasNoSayInWhereADownloadLies(string name, string stored)
    {
        Server.Faults.Add("download", Fault.Instead(_ => new(200, $$"""{"data":{"originalFileName":"{{name}}","file":{"data":"AQI="} } }""")));

        Assert.Equal($"{Scratch}/{stored}", Await(Service.DownloadProject("1", Scratch)));
    }

    [Theory]
    [InlineData("../outside.json", 1, 1)]
    [InlineData(@"a\..\..\outside.json", 1, 1)]
    [InlineData("/outside.json", 1, 1)]
    [InlineData("many.json", ProjectArchive.MostEntries + 1, 1)]
    [InlineData("bomb.json", 2, ProjectArchive.MostBytes / 2 + 1)]
    public void AHostileArchiveIsRefused(string name, int count, int size)
    {
        Assert.Throws<InvalidDataException>(() => ProjectArchive.Unpack(Archive(size, [.. Enumerable.Repeat(name, count)]), Scratch + "/inside"));

        Assert.False(File.Exists(Scratch + "/outside.json"));
    }

    [Fact]
    public void OnlyRecordsAreUnpacked_IntoAnEmptyFolder()
    {
        var folder = Folder("inside", "left.json");

        ProjectArchive.Unpack(Archive(1, "program.json", "unfinishedSave.json", "run.sh"), folder);

        Assert.Equal(["program.json"], Directory.GetFiles(folder).Select(Path.GetFileName));
    }

    private string Upload(string id) => Await(Service.UploadFolderAsBSTFile(Folder(id, "a.json"), "", "Cat", id, "Name"))!.ServerID;

    private string Folder(string name, params string[] files)
    {
        foreach (var file in files)
            Engine.Files.SafeFile.Write($"{Scratch}/{name}/{file}", "{}");
        return $"{Scratch}/{name}";
    }

    private string Archive(int size, params string[] names)
    {
        var path = Path.Combine(Directory.CreateDirectory(Scratch).FullName, "foreign.bst");
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach (var name in names)
        {
            using var entry = archive.CreateEntry(name).Open();
            entry.Write(new byte[size]);
        }

        return path;
    }
}
