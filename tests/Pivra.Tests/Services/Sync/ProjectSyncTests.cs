using Engine.Files;
using Engine.Ui.Controls;
using Engine.Web;
using Halix;
using Newtonsoft.Json.Linq;
using Pivra.Services.Sync;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Sync;

/// <summary>Ada has made the project 1 on her "device", and it is in the cloud.</summary>
public class ProjectSyncTests : SyncTest
{
    public ProjectSyncTests()
    {
        LogIn();
        Make(1, "first");
        Run();
    }

    private int Transfers => Calls(Uploads).Count + Calls(Downloads).Count;

    [Fact]
    public void ANewDeviceGetsIt_AndThenNothingMoves()
    {
        SwitchTo("tablet");

        Run();
        Run();

        var (record, stored) = (Project(1).PivraProjectMetaData!, InCloud.Single());
        Assert.Equal(("first", 1), (Notes.Single(), Transfers));
        Assert.Equal(("1", "Cat", "Ada's own", stored.UserID, 0), (stored.ID, stored.BuildName, stored.DisplayName, record.author, SynchronisationUtil.CompareDate(record, stored)));
        Assert.True(Prefs.GetHasOpenedRecievedActivity(Project(1).FolderPath));
        Assert.True(World.StepUntil(() => Project(1).FileExists("thumbnail.png")));
    }

    [Fact]
    public void ClearingTheCloudLeavesItOnTheDevice_FromWhereItGoesUpAgain()
    {
        var button = World.CreateObject("Clear").AddComponent<ClearSyncedProjects>().GetComponent<Button>()!;

        button.OnPointerClick(new(null));
        World.StepSeconds(1);
        Assert.Empty(InCloud);

        Run();
        Assert.Equal(("first", "1"), (Notes.Single(), InCloud.Single().ID));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [MayLog("SorelProjectFolder", "ZIBPersistence")]
    public void AListWhileTheRecordIsRefusedOrDamagedGivesTheProjectToNobodyElse(bool isDamaged)
    {
        var record = PathOf(1) + "/" + SorelProjectFolder.PivraProjectMetaDataFileName;
        if (isDamaged)
            File.WriteAllText(record, "{ cut");
        using (isDamaged ? null : File.Open(record, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            _ = FreePlayUtility.GetUserProjects();

        Become("Bo");
        Run();
        Assert.Empty(InCloud);
    }

    [Theory]
    [InlineData("metadata.json")]
    [InlineData("PivraProjectMetaData.json")]
    [InlineData("note.json")]
    [MayLog("SorelProjectFolder", "ZIBPersistence")]
    public void AProjectThatCannotBeReadNowIsLeftAloneUntilItCan(string file)
    {
        SwitchTo("tablet");
        Run();
        Edit(1, "newer");
        Run();
        SwitchTo("device");
        var before = FilesOf(1);
        using (File.Open(PathOf(1) + "/" + file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Run();
        Assert.Equal(before, FilesOf(1));

        Run();
        Assert.Equal(["newer"], Notes);
    }

    [Fact]
    public void AFolderCopiedByHandHoldsUpNothing()
    {
        foreach (var (name, text) in FilesOf(1))
            SafeFile.Write($"{PathOf(1)} - Copy/{name}", text);
        Edit(1, "second");
        Run();
        SwitchTo("tablet");
        Run();
        Assert.Equal(["second"], Notes);

        SwitchTo("device", "Bo");
        Run();
        Assert.Empty(InCloud);
    }

    [Fact]
    public void ALookBesideTheWorkOfAnAppThatKnowsNoHistoryIsNoWork()
    {
        SwitchTo("tablet");
        Run();
        Edit(1, "second");
        var project = Project(1);
        project.PivraProjectMetaData!.history = null;
        project.SavePivraProjectMetaData();
        KivoIntegrationHandler.Instance.UpdateProject(PathOf(1), InCloud.Single().ServerID, "Cat", "Ada's own", _ => { });
        Settle();

        SwitchTo("device");
        Look(1);
        Run();
        Assert.Equal(["second"], Notes);
    }

    /// <param name="story">In turn: the device or the tablet edits, takes all edits back, looks, deletes or runs. Afterwards both run until all is quiet.</param>
    [Theory]
    [InlineData("de dr", "de")]
    [InlineData("de te tr dr", "de te")]
    [InlineData("te tr de dr", "de te")]
    [InlineData("de tl tr dr", "de")]
    [InlineData("de dr tl tr", "de")]
    [InlineData("dx dr", "")]
    [InlineData("dx tl tr", "")]
    [InlineData("te tr dr dx", "")]
    [InlineData("te tr dr dx tb", "")]
    [InlineData("dx te tr", "te")]
    [InlineData("dx dr te", "te")]
    [InlineData("te tr dx dr", "te")]
    [InlineData("te tr dx dr te", "te")]
    public void WorkOutlastsAllButADeletionThatKnewIt(string story, string notes)
    {
        SwitchTo("tablet");
        Run();

        foreach (var step in (story + " dr tr dr tr").Split(' '))
        {
            SwitchTo(step[0] == 'd' ? "device" : "tablet");
            (step[1] switch { 'e' => () => Edit(1, step), 'b' => () => Edit(1, "first"), 'l' => () => Look(1), 'x' => () => Delete(1), _ => (Action)Run })();
        }

        var onTablet = Notes.Order();
        SwitchTo("device");
        Assert.Equal((notes, notes, Notes.Length), (string.Join(' ', onTablet), string.Join(' ', Notes.Order()), InCloud.Count));
    }

    [Theory]
    [InlineData("while its answer comes")]
    [InlineData("before it arrives")]
    [InlineData("before it arrives, and the answer is lost")]
    [InlineData("after its answer")]
    [InlineData("and the app is killed")]
    public void WhatIsSavedAroundAnUploadGoesUpNext(string when)
    {
        Edit(1, "second");
        var slowly = TimeSpan.FromSeconds(3);
        RunUntil(Uploads, when switch
        {
            "before it arrives" => Fault.Slow(slowly),
            "before it arrives, and the answer is lost" => new(async (call, handle) =>
            {
                await call.Delay(slowly);
                handle();
                throw new HttpRequestException();
            }),
            _ => Late,
        });
        if (when == "after its answer")
            Settle();

        Save(1, "third");
        if (when == "and the app is killed")
            SwitchTo("device");
        Settle();
        Run();
        Run();

        Assert.Equal(["third"], Notes);
        SwitchTo("tablet");
        Run();
        Assert.Equal(["third"], Notes);
    }

    [Theory]
    [InlineData("device", "phone", "third")]
    [InlineData("tablet", "phone", "second third")]
    [InlineData("tablet", "phone device", "second third")]
    public void AnUploadThatArrivesAfterAnotherNeitherTakesNorDoublesAnything(string other, string meanwhile, string notes)
    {
        Edit(1, "second");
        var arrive = HoldUpload();
        SwitchTo(other);
        Run();
        Edit(1, "third");
        Run();
        foreach (var device in meanwhile.Split(' '))
        {
            SwitchTo(device);
            Run();
        }

        arrive();
        foreach (var device in new[] { "tablet", "phone", "device", "tablet", "phone" })
        {
            SwitchTo(device);
            Run();
        }

        Assert.Equal(notes, string.Join(' ', Notes.Order()));
    }

    [Theory]
    [InlineData("deletedCopies")]
    [InlineData("deletedCopies", "deletedStates")]
    public void ADeletionThatAnOlderAppHasNotedTakesTheCloudsCopyToo(params string[] unknown)
    {
        Delete(1);
        SwitchTo("device", meanwhile: () =>
        {
            var state = JObject.Parse(File.ReadAllText(SynchronisationUtil.ProjectsAppStatePath));
            Assert.All(unknown, member => Assert.True(state.Remove(member)));
            File.WriteAllText(SynchronisationUtil.ProjectsAppStatePath, state.ToString());
        });

        Run();

        Assert.Single(Calls(Downloads));
        Assert.Empty(Notes);
        Assert.Empty(InCloud);
    }

    [Fact]
    public void WhatTheChildHasGoneBackFromIsNoWorkOfItsOwn()
    {
        Edit(1, "second");
        HoldUpload();
        Edit(1, "first");
        OnTheTablet(() => Edit(1, "newer"));

        Run();

        Assert.Equal(["newer"], Notes);
    }

    [Fact]
    public void AFirstUploadThatArrivesTogetherWithTheNextHidesNoWork()
    {
        Make(2, "first of 2");
        var arrive = HoldUpload();
        Edit(2, "second of 2");
        RunUntil(Uploads, new((_, handle) =>
        {
            arrive();
            return Task.FromResult(handle());
        }));
        Settle();

        Run();
        SwitchTo("tablet");
        Run();
        Assert.Equal(["first", "second of 2"], Notes);
    }

    [Fact]
    public void AProjectOnItsWayIsLeftOutOfTheNextRun()
    {
        Make(2, "new");
        RunUntil(Uploads, Fault.Slow(TimeSpan.FromSeconds(3)));

        Run();

        Assert.Equal(["1", "2"], InCloud.Select(project => project.ID));
    }

    [Fact]
    public void WhatGoesUpWhileTheNextRunsListIsOnItsWayGoesUpOnce()
    {
        OnTheTablet(() => Edit(1, "tablet's"));
        Edit(1, "device's");
        RunUntil(Downloads);
        World.Step(5);

        Server.Faults.Add(Lists, Fault.LateAnswer(TimeSpan.FromSeconds(6)), times: 1);
        Run();

        Assert.Equal(["device's", "tablet's"], Notes.Order());
        Assert.Equal(2, InCloud.Count);
    }

    [Fact]
    public void WithoutTheCloudsListNothingMoves()
    {
        Server.Faults.Add(Lists, Fault.Status(500));

        Run();

        Assert.Equal(1, Transfers);
    }

    [Theory]
    [InlineData("changed", "mine")]
    [InlineData("opened", "first")]
    [InlineData("deleted", null)]
    public void ADownloadIsDroppedWhenTheChildGetsThereFirst(string meanwhile, string? note)
    {
        OnTheTablet(() => Edit(1, "newer"));
        RunUntil(Downloads);

        (meanwhile switch { "changed" => () => Save(1, "mine"), "opened" => Open, _ => (Action)(() => Delete(1)) })();
        Settle();

        Assert.Equal(note, Notes.SingleOrDefault());
    }

    [Theory]
    [InlineData("looks", "")]
    [InlineData("works", "last")]
    public void AProjectThatIsDeletedElsewhereWhileItIsOpenLeavesOnlyWithoutNewWork(string child, string notes)
    {
        SwitchTo("tablet");
        Run();
        Delete(1);
        foreach (var note in new[] { "new", "last" })
        {
            SwitchTo("tablet");
            Run();
            SwitchTo("device");
            Open();
            Run();
            Assert.Single(Notes);
            if (child == "works")
                Save(1, note);
            Run();
        }

        ZIBHub.Instance.CloseZIBProject();
        World.StepSeconds(1);
        Run();

        Assert.Equal(notes, string.Join(' ', Notes));
    }

    [Fact]
    public void ANewerCopyReplacesAllRecords_AndNothingElse()
    {
        Project(1).SaveText("Old/old.json", "{}");
        Project(1).SaveText("keepsake.txt", "mine");
        Run();

        OnTheTablet(() =>
        {
            Project(1).DeleteFile("Old/old.json");
            Edit(1, "newer");
        });
        Run();

        Assert.Equal(("newer", false, true), (Notes.Single(), Project(1).FileExists("Old/old.json"), Project(1).FileExists("keepsake.txt")));
    }

    [Fact]
    public void AProjectWithARecordingNeitherLeavesNorIsReplaced()
    {
        Record(1);
        Make(2, "sung");
        Record(2);
        OnTheTablet(() => Edit(1, "newer"));

        Run();

        Assert.Equal(["first", "sung"], Notes);
        Assert.Equal(0, Transfers);
    }

    [Fact]
    [MayLog("Validation failed")]
    public void ABrokenProjectThatIsNotInTheCloudStaysWhereItIs()
    {
        Make(2, "second").SaveText("program.json", "{ broken");

        Run();

        Assert.Equal(("{ broken", 1), (FilesOf(2)["program.json"], Transfers));
    }

    [Theory]
    [InlineData("first")]
    [InlineData("changed here")]
    [InlineData("changed on the tablet")]
    [MayLog("Validation failed")]
    public void ABrokenFileComesBackFromTheCloud_AndCostsNoLaterWork(string note)
    {
        var program = FilesOf(1)["program.json"];
        if (note == "changed here")
            Edit(1, note);
        else if (note == "changed on the tablet")
            OnTheTablet(() => Save(1, note));
        Project(1).SaveText("program.json", "{ broken");

        Run();
        Run();

        Assert.Equal((note, program, "{ broken"), (Notes.Single(), FilesOf(1)["program.json"], FilesOf(1)["program.json.unreadable"]));
        OnTheTablet(() => Assert.Equal(note, Notes.Single()));
    }

    [Theory]
    [InlineData("program.json", "{ broken")]
    [InlineData("metadata.json", "{ broken")]
    [InlineData("PivraProjectMetaData.json", """{"id":1,"templateActivityId":999}""")]
    [InlineData("PivraProjectMetaData.json", """{"id":1,"templateActivityId":11}""")]
    [MayLog("Validation failed", "SorelProjectFolder")]
    public void ABrokenCloudCopyReplacesNothing(string file, string text)
    {
        World.StepSeconds(1);
        var before = FilesOf(1);
        var copy = FreePlayUtility.MakeProjectCopyInFolder(Project(1), World.Folders.TemporaryCache, copyThumbnail: false);
        copy.SaveText(file, text);
        Await(Root.pivraService.UpdateProjectWithFolder(copy.FolderPath, "", "Cat", InCloud[0].ServerID, false, ""));

        Run();

        Assert.Single(Calls(Downloads));
        Assert.Equal(before, FilesOf(1));
    }

    private static void Open() => Assert.True(ZIBHub.Instance.OpenProjectDirect(Activity, PathOf(1)));

    private void OnTheTablet(Action act)
    {
        SwitchTo("tablet");
        Run();
        act();
        Run();
        SwitchTo("device");
    }

    /// <summary>The next upload counts as failed here, and reaches the server only when the result is called.</summary>
    private Func<WebAnswer> HoldUpload()
    {
        Func<WebAnswer> arrive = null!;
        RunUntil(Uploads, new((_, handle) =>
        {
            arrive = handle;
            throw new HttpRequestException();
        }));
        Settle();
        return arrive;
    }
}
