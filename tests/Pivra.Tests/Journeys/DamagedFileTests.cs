using System.Text;
using Engine.Files;
using Halix;

namespace Pivra.Tests.Journeys;

public sealed class DamagedFileTests : MishapTest
{
    private const string? Missing = null;
    private const string Half = "the first half";
    private const string Garbage = "\u0000ÿ{\"\u0007";

    /// <param name="file">A piece of the path of all the files that are damaged.</param>
    [Theory]
    [InlineData("AdvancedStowlist.txt", Half)]
    [InlineData("Stowlist.key", Missing)]
    [InlineData("preferences.json", "[]")]
    [InlineData("protected.key", Garbage)]
    [InlineData("data/Serialised", "null")]
    [InlineData("data/PivraProjectsAppState", Half)]
    [InlineData("KIVO_SDK_Cache/", "{}")]
    [InlineData("installinfo.json", "")]
    [InlineData("trackingdata/", "{}")]
    [InlineData("cache/KivoDeviceSDK/", Half)]
    [InlineData("Activity_291/Code/metadata.json", Garbage)]
    [InlineData("Activity_291/Code/program.json", Missing)]
    [InlineData("Activity_291/Code/palette.json", "{}")]
    [MayLog("configuration is corrupted")]
    public void A_file_of_the_app_costs_no_project(string file, string? content)
    {
        Damage(file, content);

        AssertNothingIsLost();
        Ada.ShowProjectsOf(ModelType.Cat);
        Assert.True(Ada.MakeProject());
        if (file.StartsWith("cache/", StringComparison.Ordinal))
            Whole.Connect();
        Assert.Equal(Used.Disk.Files[Used.Projects["Blocks"] + "/palette.json"], File.ReadAllBytes(ZIBHub.Instance.CurrentProjectPath + "/palette.json"));
    }

    [Theory]
    [InlineData("Blocks", "metadata.json", Half)]
    [InlineData("Blocks", "program.json", "{}")]
    [InlineData("Blocks", "palette.json", Garbage)]
    [InlineData("Blocks", "CompositeBlocks", Missing)]
    [InlineData("Blocks", "PivraProjectMetaData.json", "{}")]
    [InlineData("Blocks", "thumbnail.png", Half)]
    [InlineData("Blocks", ".cloud", "")]
    [InlineData("Voice", "metadata.json", Missing)]
    [InlineData("Voice", "audioMeta.json", "null")]
    [InlineData("Bo's", "PivraProjectMetaData.json", Missing)]
    [MayLog("Validation failed", "Error when validating", "Could not load the recording")]
    public void A_file_of_a_project_is_made_good_and_its_damage_does_not_travel(string project, string file, string? content)
    {
        Damage(file, content, below: Used.Projects[project]);

        AssertNothingIsLost();
        Assert.Equal(project != "Bo's", Opens(Used.Projects[project]));
    }

    [Fact]
    [MayLog("Validation failed", "ZIBHub", "Error opening project")]
    public void A_project_that_has_no_copy_anywhere_stays_shut_but_stays()
    {
        Damage("program.json", Half, below: Used.Projects["Voice"]);
        var before = WorkIn(new DiskState(Root), Used.Projects["Voice"]);

        Assert.Equal((false, true), (Opens(Used.Projects["Voice"]), Opens(Used.Projects["Blocks"])));
        Assert.Equal(before, WorkIn(new DiskState(Root), Used.Projects["Voice"]));
    }

    [Fact]
    public void A_folder_copied_by_hand_becomes_a_project_of_its_own()
    {
        var (root, blocks) = (Root, Used.Projects["Blocks"]);
        StartWith(Used.Disk, () =>
        {
            foreach (var (name, bytes) in Used.Disk.Files.Where(file => file.Key.StartsWith(blocks, StringComparison.Ordinal)))
                SafeFile.Write(Path.Combine(root, name.Replace(blocks, blocks + " - Copy")), bytes);
        });
        SkipIntroductions();
        Whole.ToLobby();
        Ada.Synchronise();

        Assert.Equal((Used.Projects.Count + 1, Used.Cloud.Length + 1), (Listed.Count, InCloud.Length));
        Assert.Empty(Used.Projects.Values.Except(Listed));
    }

    [Fact]
    public void Lost_preferences_do_not_lock_free_play_even_without_an_account()
    {
        Whole.ToLobby();
        DataStorage.GetActivity(Done)!.SetCompleted(true);
        var preferences = Path.Combine(World.Folders.PersistentData, "AdvancedStowlist.txt");

        Whole.Restart(meanwhile: () => File.Delete(preferences));
        Whole.ToLobby();

        Assert.True(DataStorage.ModelList!.GetThemes(ModelType.Cat)!.FreePlayTheme!.IsUnlocked());
    }

    private void Damage(string file, string? content, string below = "")
    {
        var root = Root;
        var victims = Used.Disk.Files.Where(found => found.Key.StartsWith(below, StringComparison.Ordinal) && found.Key.Contains(file, StringComparison.Ordinal)).ToList();
        Assert.NotEmpty(victims);
        StartWith(Used.Disk, () =>
        {
            foreach (var (name, bytes) in victims)
            {
                if (content is null)
                    File.Delete(Path.Combine(root, name));
                else
                    File.WriteAllBytes(Path.Combine(root, name), content == Half ? bytes[..(bytes.Length / 2)] : Encoding.Latin1.GetBytes(content));
            }
        });
        SkipIntroductions();
        Whole.ToLobby();
        Ada.Synchronise();
    }

    private void AssertNothingIsLost()
    {
        var disk = new DiskState(Root);
        Assert.Equal(Used.Cloud, InCloud);
        Assert.Equal(Used.Projects.Values.Order(), Listed);
        Assert.All(Used.Projects.Values, folder => Assert.Equal(WorkIn(Used.Disk, folder), WorkIn(disk, folder)));
        Assert.True(Prefs.GetActivityCompleted(DataStorage.GetActivity(Done)!));
    }
}
