using Halix;
using Pivra.Services.Sync;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Sync;

public class SharingTests : SyncTest
{
    private readonly string ada;

    public SharingTests()
    {
        ada = LogIn().Id;
        StandIns.Accounts.Add("Bo");
        Make(1, "for Bo");
        Run();
    }

    [Fact]
    public void AFriendGetsACopyThatTellsNothingOfTheChild_AndTheOriginalStays()
    {
        Record(1);
        var before = FilesOf(1);

        Share(1, "Bo");
        Assert.Equal(before, FilesOf(1));
        SwitchTo("Bo's", "Bo");
        var offer = SharedWithMe().Single();
        Assert.True(Take(offer));

        var copy = Projects.Single();
        Assert.Equal(("for Bo", "OtherPlenkoUser", false), (NoteOf(copy), copy.PivraProjectMetaData!.author, copy.HasUserRecordedAudioData));
        Assert.Contains(copy.MetaData!.name, ProjectNameUtility.GetDefaultNameList().Where(name => name == offer.DisplayName));
        Assert.DoesNotContain(FilesOf(copy.GetProjectID()).Values, text => text.Contains(ada) || text.Contains("Ada's"));
        Assert.Equal(3, new[] { "1", offer.ID, $"{copy.GetProjectID()}" }.Distinct().Count());
        Assert.Equal([offer.ID], Sync.PivraSharingIgnoreListSynchroniser.GetIgnoreList());
        Assert.True(DataStorage.GetTheme(30)!.HasUnopenedProjects());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheCopyIsNoProjectOfTheSharers_AlsoIfOnlyItselfTells(bool cloudHearsAtOnce)
    {
        Server.Faults.Add(States, Fault.Unreachable, times: cloudHearsAtOnce ? 0 : 1);
        Share(1, "Bo");

        foreach (var device in new[] { "tablet", "tablet", "device", "tablet" })
        {
            SwitchTo(device);
            Run();
            Assert.Single(Notes);
        }

        Assert.Empty(Calls(Downloads));
    }

    [Fact]
    public void ACopyThatAnOlderAppTookForTheSharersOwnBecomesThat()
    {
        Sync.PivraProjectsAppStateSynchroniser.OnProgramShared(Project(1));

        Run();

        Assert.Equal("for Bo", Notes.Single());
        Assert.Equal($"{Projects.Single().GetProjectID()}", InCloud.Single(project => project.ID != "1").ID);
    }

    [Fact]
    [MayLog("Validation failed")]
    public void AnInvalidProjectIsAFailedDownload()
    {
        Project(1).SaveText("program.json", "{ broken");
        Share(1, "Bo");
        SwitchTo("Bo's", "Bo");

        Assert.False(Take(SharedWithMe().Single()));

        Assert.Empty(Notes.Concat(Sync.PivraSharingIgnoreListSynchroniser.GetIgnoreList()));
    }

    [Fact]
    public void AReceivedProjectGoesOnlyToTheAccountThatHasTakenIt()
    {
        Share(1, "Bo");
        SwitchTo("Bo's", "Bo");
        Assert.True(Take(SharedWithMe().Single()));
        var taken = $"{Projects.Single().GetProjectID()}";
        Assert.True(DataStorage.GetTheme(30)!.HasProjects());

        Become("Ada");
        Assert.False(DataStorage.GetTheme(30)!.HasProjects());
        Run();
        Assert.DoesNotContain(taken, InCloud.Select(project => project.ID));
        Become("Bo");
        Run();
        Assert.Equal(taken, InCloud.Single().ID);
        SwitchTo("tablet", "Bo");
        Run();
        Assert.Single(Notes);
    }

    [Fact]
    public void WhatTwoAccountsHoldAlready_StaysWithOneWhenTheOtherDeletesIt()
    {
        void SetAuthor(string author) => Project(1).PivraProjectMetaData!.Update(PivraProjectMetaData.SameId, author, null, autoUpdateDateTime: false);
        Become("Bo");
        SetAuthor(Root.profileService.UserProfile!.UserID);
        Run();
        SetAuthor("OtherPlenkoUser");
        Assert.Single(InCloud);

        Delete(1);
        Run();
        Run();
        Assert.Empty(InCloud);
        Assert.DoesNotContain(Projects, SynchronisationUtil.IsMine);
        Become("Ada");
        Run();

        Assert.Single(Projects, SynchronisationUtil.IsMine);
        Assert.Contains(InCloud, project => project.ID == "1");
    }
}
