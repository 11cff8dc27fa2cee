using Engine.Ui;
using Halix;
using Pivra.Tests;
using Utilities;

namespace Spare.Tests.Shell;

public sealed class ValidationTests() : WholeAppTest(toLevelSelect: true)
{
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
}
