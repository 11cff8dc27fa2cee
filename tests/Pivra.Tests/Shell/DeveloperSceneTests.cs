using Engine.Input;
using Engine.Ui;
using Halix;
using Utilities;

namespace Pivra.Tests.Shell;

public sealed class DeveloperSceneTests() : WholeAppTest(toLevelSelect: true)
{
    [Fact]
    public void The_level_select_opens_a_locked_activity_and_then_another()
    {
        Whole.ToLobby();
        foreach (var (model, theme, activity) in ((string, int, int)[])[("Cat", 220, 222), ("GettingStarted", 110, 111)])
        {
            foreach (var name in (string[])[$"Models/{model}", $"Theme {theme}/Head", $"Activity {activity}"])
                TapAndWait(name);
            Assert.Equal((activity, true), (ZIBHub.Instance.CurrentActivityData?.Id, ZIBHub.ProjectHandle is not null));

            TapAndWait("Return");
            Assert.Equal((null, false), (ZIBHub.ProjectHandle, World.Scenes.IsLoaded("CanvasUI")));
        }
    }

    [Fact]
    [MayLog("ZIBHub")]
    public void The_validation_names_the_activities_that_cannot_be_opened()
    {
        Whole.ToLobby();
        var tree = Directory.CreateDirectory(Path.Combine(World.Folders.TemporaryCache, "tree")).FullName;
        Directory.CreateSymbolicLink(Path.Combine(tree, "Cat"), PathUtility.InstallRootPath + "Cat");
        var output = World.CreateObject("Output").AddComponent<Label>();
        var validation = output.Object.AddComponent<ValidationManager>(made => (made.Output, made.Path) = (output, tree));
        World.Step();
        Assert.Equal("No Errors Found", output.Text);

        File.WriteAllText(PathUtility.DefaultActivityZIBFolderPath(DataStorage.GetActivity(212)!) + "/program.json", "{ broken");
        validation.ValidateActivities();
        Assert.StartsWith("Cat/Theme_210/Activity_212: \n", output.Text);
        Assert.DoesNotContain("Activity_211", output.Text);
    }

    private void TapAndWait(string name)
    {
        World.Tap(name);
        World.StepSeconds(0.3);
    }
}
