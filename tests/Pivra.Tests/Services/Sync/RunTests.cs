using Engine.Clocks;
using Halix;
using Pivra.Services.Sync;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Sync;

/// <summary>The controller, and the three records that it keeps in step.</summary>
public class RunTests : SyncTest
{
    private static int[] Completed => [.. new[] { 11, 12 }.Where(id => Prefs.GetActivityCompleted(DataStorage.GetActivity(id)!))];

    private List<string> Pushes => [.. Calls(States).Where(call => call.Verb == "POST").Select(call => call.BodyText)];

    [Fact]
    public void ARunPassesItsStepsInOrder_AndOneAtATime()
    {
        var runs = 0;
        Sync.OnSynchronisationCompleted += () => runs++;
        Sync.Synchronise();
        Assert.Equal((true, 0), (Sync.InitialSynchronisationDone, runs));
        LogIn();
        var before = Calls().Count;

        Sync.Synchronise();
        Run();

        Assert.Equal(
            ["pivraprogresssynchronisationidentifier", "pivraprojectsharingignorelistidentifier", "pivraprojectsappstateidentifier", "pivra"],
            Calls().Skip(before).Where(call => call.Verb == "GET").Select(call => call.Url.Split('=')[^1]));
        Assert.Equal((1, 3), (runs, Pushes.Count));
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 0)]
    public void ALoginAndEachChangeOfFocusStartARun_IfThatIsWanted(bool isAutomatic, int runs)
    {
        Sync.AutoSynchronisationEnabled = true;
        Sync.AutoSynchronisationEnabled = isAutomatic;

        foreach (var trigger in new Action[] { () => LogIn(), () => World.RaiseFocus(false), () => World.RaiseFocus(true), SynchronisationController.AutoSynchronise })
        {
            trigger();
            Settle();
        }

        Assert.Equal((runs, isAutomatic), (Calls(Lists).Count, Prefs.GetAutoSync()));
    }

    [Theory]
    [InlineData(500, "")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"data":{"content":"{broken"}}""")]
    [MayLog("The step has failed")]
    public void WhenTheCloudsRecordsCantBeRead_NothingIsPushedOrMoved(int status, string body)
    {
        var runs = 0;
        Sync.OnSynchronisationCompleted += () => runs++;
        LogIn();
        Make(1, "new");
        Server.Faults.Add(States, Fault.Instead(_ => new(status, body)));

        Run();

        Assert.Equal((1, 0, 0), (runs, Pushes.Count, Calls(Uploads).Count));
    }

    [Fact]
    public void ProgressMerges_AndAResetUndoesOnlyWhatCameBefore()
    {
        Complete(11);
        SwitchTo("device");
        Run();
        SwitchTo("tablet");
        Complete(12);
        Run();
        Assert.Equal([11, 12], Completed);
        Assert.True(Prefs.GetHasEnteredActivity(DataStorage.GetActivity(11)!));

        Sync.PivraProgressSynchroniser.UpdateResetTimestamp();
        Prefs.ResetProgress();
        Complete(12);
        SwitchTo("tablet");
        Run();
        SwitchTo("device");
        Run();

        Assert.Equal([12], Completed);
    }

    [Fact]
    public void WhatWasReachedElsewhereNeedsNoShowHere_ButWhatIsReachedHereDoes()
    {
        SwitchTo("device");
        var (theme, box, last) = (DataStorage.GetTheme(10)!, DataStorage.GetTheme(30)!, DataStorage.GetActivity(12)!);
        Array.ForEach([11, 12], Complete);
        Array.ForEach<AbstractProgram>([box, last], item => item.Unlock());
        Run();
        SwitchTo("tablet");
        Run();
        Assert.Equal((true, 0, true, true), (theme.HasPlayedAllActivityUnlocks(), theme.GetUnlockMultiplier(), Prefs.GetHasReturnedToThemes(theme), Prefs.GetThemeHasBeenHighlighted(theme)));
        Assert.Equal((true, true), (Prefs.GetHasPlayedUnlockAnimation(box), Prefs.GetHasPlayedUnlockAnimation(last)));

        SwitchTo("device");
        Run();
        Assert.Equal((false, 3, false), (theme.HasPlayedAllActivityUnlocks(), theme.GetUnlockMultiplier(), Prefs.GetHasReturnedToThemes(theme)));
    }

    [Theory]
    [InlineData("while a sibling played, and Ada's clock had been ahead")]
    [InlineData("just before a kill")]
    public void WhatIsReachedAfterAResetCountsOnAllDevices(string when)
    {
        LogIn();
        Complete(11);
        if (when == "just before a kill")
        {
            Assert.True(Sync.StartOver());
            Prefs.SetActivityCompleted(DataStorage.GetActivity(11)!, true, updateProgressSync: false);
            SwitchTo("device");
        }
        else
        {
            var clock = (SteppedClockSource)World.Clock.Source;
            clock.StartUtc += TimeSpan.FromDays(3);
            Assert.True(Sync.StartOver());
            clock.StartUtc -= TimeSpan.FromDays(3);
            Await(Id.Logout());
            Assert.True(Sync.StartOver());
            Complete(11);
            Become("Ada");
        }

        Run();
        SwitchTo("tablet");
        Run();

        Assert.Equal([11], Completed);
    }

    [Fact]
    public void NoRunThrowsAChildBackWhoHasBegunAnewAfterAReset()
    {
        var activity = DataStorage.GetActivity(11)!;
        LogIn();
        Complete(11);
        Prefs.ResetProgress();
        Sync.PivraProgressSynchroniser.UpdateResetTimestamp();
        Run();
        Prefs.SetHasEnteredActivity(activity, true);

        Run();

        Assert.True(Prefs.GetHasEnteredActivity(activity));
    }

    [Fact]
    public void AResetReachesWhatWasOnlyBegunOnAnotherDevice_AndOnlyOnce()
    {
        SwitchTo("device");
        Prefs.SetHasEnteredActivity(DataStorage.GetActivity(11)!, true);
        Prefs.Save();
        SwitchTo("tablet");
        Complete(11);
        Prefs.ResetProgress();
        Sync.PivraProgressSynchroniser.UpdateResetTimestamp();
        Run();

        SwitchTo("device");
        Assert.True(Prefs.GetHasEnteredActivity(DataStorage.GetActivity(11)!));
        Run();
        Assert.False(Prefs.GetHasEnteredActivity(DataStorage.GetActivity(11)!));

        Prefs.SetHasEnteredActivity(DataStorage.GetActivity(11)!, true);
        Run();
        Assert.True(Prefs.GetHasEnteredActivity(DataStorage.GetActivity(11)!));
    }

    [Fact]
    public void ARecordThatCantBeReadIsSetAside_AndMadeAnewFromThePreferences()
    {
        Complete(11);
        var path = Path.Combine(World.Folders.PersistentData, "SerialisedProgress.json");
        File.WriteAllText(path, "{ \"Reset");

        SwitchTo("device", user: null);

        Assert.Equal([11], Sync.PivraProgressSynchroniser.LocalProgress.ActivityIdCompleted.Keys);
        Assert.Equal("{ \"Reset", File.ReadAllText(path + ".unreadable"));
    }

    [Fact]
    public void WhatOnlyThePreferencesHeldAtAKill_OutlastsAChangeOfUser()
    {
        LogIn();
        Prefs.SetActivityCompleted(DataStorage.GetActivity(11)!, true, updateProgressSync: false);

        SwitchTo("device", "Bo");
        Assert.Empty(Completed);
        Become("Ada");

        Assert.Equal([11], Completed);
    }

    [Fact]
    public void TheIgnoreListsUnite_WhateverTheLetterCase()
    {
        LogIn();
        Array.ForEach(["a1", "B2", "b2"], Sync.PivraSharingIgnoreListSynchroniser.AddToIgnoreList);
        Run();
        SwitchTo("tablet");
        Sync.PivraSharingIgnoreListSynchroniser.AddToIgnoreList("A1");

        Run();

        Assert.Equal(["A1", "B2"], Sync.PivraSharingIgnoreListSynchroniser.GetIgnoreList());
    }

    [Theory]
    [InlineData("logs out")]
    [InlineData("is replaced")]
    [InlineData("starts without a network")]
    public void NothingOfOneUserReachesTheNext_AndAllIsThereWhenTheyReturn(string adaLeaves)
    {
        LogIn();
        Make(1, "Ada's");
        Complete(11);
        Run();
        Complete(12);
        Sync.PivraSharingIgnoreListSynchroniser.AddToIgnoreList("77");
        RunUntil(States);
        if (adaLeaves == "logs out")
            Await(Id.Logout());
        if (adaLeaves == "starts without a network")
        {
            Server.Switches.NoNetwork = true;
            SwitchTo("device", user: null);
            Server.Switches.NoNetwork = false;
        }

        LogIn("Bo");
        Settle();
        Run();
        Assert.Empty(Completed);
        SwitchTo("Bo's own", "Bo");
        Run();
        Assert.Equal((0, 0, 0), (Completed.Length, Notes.Length, Sync.PivraSharingIgnoreListSynchroniser.GetIgnoreList().Count));

        SwitchTo("device");
        Assert.Equal([11, 12], Completed);
        Assert.Equal(["Ada's", "77"], Notes.Concat(Sync.PivraSharingIgnoreListSynchroniser.GetIgnoreList()));
    }

    [Theory]
    [InlineData("has logged out")]
    [InlineData("is out of reach")]
    public void WhoeverStartsOverWhileAdaIsAwayTakesNothingFromHer(string ada)
    {
        LogIn();
        Complete(11);
        if (ada == "has logged out")
        {
            Await(Id.Logout());
        }
        else
        {
            Server.Switches.NoNetwork = true;
            SwitchTo("device", user: null);
            Server.Switches.NoNetwork = false;
        }

        Assert.True(Sync.StartOver());
        Assert.Empty(Completed);
        Become("Ada");

        Assert.Equal([11], Completed);
    }

    [Fact]
    public void LostPreferencesDontGiveOneChildsProgressToTheNext()
    {
        LogIn();
        Complete(11);
        Await(Id.Logout());

        SwitchTo("device", "Bo", meanwhile: () => File.Delete(Path.Combine(World.Folders.PersistentData, "AdvancedStowlist.txt")));
        Assert.Empty(Completed);
        Become("Ada");

        Assert.Equal([11], Completed);
    }

    [Fact]
    public void AProjectThatCantBeReadWhenTheNextUserComesStaysItsOwners()
    {
        LogIn();
        Await(Id.Logout());
        Make(1, "Ada's");
        using (File.Open(PathOf(1) + "/PivraProjectMetaData.json", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            LogIn("Bo");

        Run();
        Assert.Equal((false, 0), (FreePlayUtility.IsShown(Project(1)), InCloud.Count));
        Become("Ada");
        Run();
        Assert.Equal((true, 1), (FreePlayUtility.IsShown(Project(1)), InCloud.Count));
    }

    [Fact]
    [MayLog("until the change of user can be written")]
    public void WhenAChangeOfUserCantBeWritten_TheNextOneSeesNothing_AndTheRunUnderWayTakesNothingToTheirAccount()
    {
        LogIn();
        Make(1, "Ada's");
        var aside = Path.Combine(World.Folders.PersistentData, "OtherUsers");
        File.WriteAllText(aside, "in the folder's place");

        RunUntil(States);
        LogIn("Bo");
        Settle();

        Assert.False(FreePlayUtility.IsShown(Project(1)));
        Assert.Empty(InCloud);
        Assert.Empty(Pushes);

        File.Delete(aside);
        World.StepSeconds(2);
        Complete(11);
        Become("Ada");
        Assert.Empty(Completed);
    }

    [Theory]
    [InlineData("before anybody")]
    [InlineData("after Ada")]
    public void WhatIsMadeWhileNobodyIsLoggedInIsAdas_AlsoIfItCouldntLeaveYet(string when)
    {
        if (when == "after Ada")
        {
            LogIn();
            Await(Id.Logout());
        }

        Make(1, "new");
        Server.Faults.Add(Uploads, Fault.Unreachable);
        Become("Ada");
        Run();
        Server.Faults.Clear();

        Become("Bo");
        Run();
        Assert.Empty(InCloud);
        Become("Ada");
        Run();
        Assert.Single(InCloud);
    }

    [Fact]
    public void AClosingWindowSendsTheLastWork_AlsoWhenItWasSavedDuringATransfer()
    {
        Sync.AutoSynchronisationEnabled = true;
        LogIn();
        Make(1, "first");
        RunUntil(Uploads);
        Save(1, "last");

        World.RaiseFocus(false);
        while (World.IsBusy!())
            World.Step();
        SwitchTo("tablet");
        Run();

        Assert.Equal(["last"], Notes);
    }

    private static void Complete(int activity) => Prefs.SetActivityCompleted(DataStorage.GetActivity(activity)!, true);
}
