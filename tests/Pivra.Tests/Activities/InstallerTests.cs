/*
 * Checks how the shipped programs and the block library get from the bundles into the install
 * folder, and what happens to a child's own files at later starts. The constructor packs theme 1
 * with activities 11 and 12, and free play theme 9 with 91. Install loads the catalogue, runs a
 * new installer to its end or to a given point, and notes its signals in events. A later start is
 * Restart followed by Install; changed sources need another Pack before that.
 */
using Engine.Drawing;
using Engine.Files;
using Halix;
using Pivra.Tests.Content;
using Utilities;

namespace Pivra.Tests.Activities;

public sealed class InstallerTests : ContentTest
{
    private const string Palette = """{"Atomic": {"TabDefinitions": [], "Contents": []}}""";

    private const string Program = """{"mainCanvas": {}}""";
    private const string MetaData = """{"creationDate": "2026-01-01T00:00:00", "modificationDate": "2026-01-01T00:00:00", "name": "Mine"}""";

    private readonly List<string> events = [];

    public InstallerTests()
    {
        Source("bundles/configuration/configuration.json", "{}");
        ListInTheme(1, "11, 12");
        Source("bundles/themes/9.json", """{"_id": 9, "_modelType": 2, "_isFreePlay": true, "_activityDataIds": [91]}""");
        foreach (var id in new[] { 11, 12, 91 })
        {
            // Each activity unlocks a block named after its id, so a palette shows whose blocks
            // were merged into it. The closing braces are kept apart by spaces because two in a
            // row would end a placeholder in this kind of string.
            Source($"bundles/activities/{id}/activity.json", $$"""
                {"_id": {{id}}, "_modelType": 2, "_programAssetBundleTag": "./program",
                 "_blocks": {"_atomicBlocks": {"_blocks": [{"_name": "Block{{id}}", "_category": "Sound", "_toUnlock": true}] } } }
                """);
            Source($"bundles/activities/{id}/program.bundle/program.json", "shipped");
            Source($"bundles/activities/{id}/program.bundle/palette.json", Palette);
        }

        // Only activity 11 ships a drawing. It is an SVG here but is expected as a thumbnail.png
        // that can be decoded.
        Source("bundles/activities/11/program.bundle/thumbnail.svg", Drawing(8));
        Source("bundles/blocks/Cat.bundle/Purr/block.json", "purr");
        Source("bundles/blocks/Cat.bundle/Purr/audioSamples.bytes", "samples");
        Pack();
    }

    private static ActivityInstaller Installer => ActivityInstaller.Instance;

    [Fact]
    public void The_first_start_writes_programs_and_library_and_the_second_touches_nothing()
    {
        Install();

        Assert.Equal(["started", "completed"], events);
        Assert.Equal(1, Installer.Progress);
        Assert.Equal(("shipped", "purr", "samples"), (Read("Cat/Theme_9/Activity_91/Code/program.json"), Read("BlockLibrary/Cat/Purr/block.json"), Read("BlockLibrary/Cat/Purr/audioSamples.bytes")));
        Assert.NotNull(PixelTexture.Decode(File.ReadAllBytes(PathOf("Cat/Theme_1/Activity_11/Code/thumbnail.png"))));

        // The changed text is a marker: had the second start written the program again, it would
        // read "shipped".
        Write("Cat/Theme_1/Activity_11/Code/program.json", "changed");
        Restart();
        Install();

        Assert.Equal(["completed"], events);
        Assert.Equal("changed", Read("Cat/Theme_1/Activity_11/Code/program.json"));
    }

    /// <summary>
    /// With null the test stores the id of the packed content. So the first row installs because of
    /// the lower version alone, the second has no reason to install, and in the last the id alone
    /// must bring it about.
    /// </summary>
    [Theory]
    [InlineData("0.0.0", null, true)]
    [InlineData("999.0.0", null, false)]
    [InlineData("999.0.0", "", true)]
    public void An_older_version_or_an_unknown_content_is_installed_over(string storedVersion, string? storedBuildId, bool installs)
    {
        Install();
        Prefs.SetInstalledAssetBundlesBuildID(storedBuildId ?? AssetBundleUtility.Information!.buildID);
        Prefs.SetInstalledVersion(Version.Parse(storedVersion));
        Restart();
        Install();

        Assert.Equal(installs, events.Contains("started"));
    }

    [Fact]
    public void New_content_replaces_programs_and_drops_unlisted_ones_but_keeps_projects_and_unlocked_blocks()
    {
        Install();
        // Completing 11 unlocks Block11, which must be in the free play palette again after that
        // has been replaced.
        DataStorage.GetActivity(11)!.SetCompleted(true);
        // Folders with a number instead of "Code" are the child's projects and stay, even for
        // activity 12, which leaves the theme below. Activity 7 is listed nowhere: its program
        // stays under free play theme 9 but is dropped under theme 1.
        string[] own = ["Cat/Theme_1/Activity_11/5/program.json", "Cat/Theme_1/Activity_12/6/program.json", "Cat/Theme_9/Activity_7/Code/program.json"];
        foreach (var file in own.Append("Cat/Theme_1/Activity_11/Code/program.json").Append("Cat/Theme_1/Activity_7/Code/program.json"))
            Write(file, "mine");
        ListInTheme(1, "11");
        // The stored version stays as it is, so only the newly packed content can start this
        // installation.
        Pack();
        Restart();
        Install();

        Assert.All(own, file => Assert.Equal("mine", Read(file)));
        Assert.Equal("shipped", Read("Cat/Theme_1/Activity_11/Code/program.json"));
        Assert.False(Directory.Exists(PathOf("Cat/Theme_1/Activity_12/Code")) || Directory.Exists(PathOf("Cat/Theme_1/Activity_7")));
        Assert.Contains("^Block11$", Read("Cat/Theme_9/Activity_91/Code/palette.json"));
    }

    [Theory]
    [InlineData(11, true)]
    [InlineData(12, true)]
    [InlineData(91, false)]
    public void New_content_leaves_the_program_of_an_activity_to_whichever_child_has_done_it(int id, bool isKept)
    {
        // Activity 12 gets a tutorial here and has to be packed again, as the constructor has
        // already packed it without one.
        Source("bundles/activities/12/activity.json", """{"_id": 12, "_modelType": 2, "_programAssetBundleTag": "./program", "_tutorial": {"_actions": [{"_type": 0}]}}""");
        Pack();
        Install();
        var program = DataStorage.GetActivity(id)!.GetProjectFolder();
        // Unlike the test above, which writes just a program.json that is no JSON and sees it
        // replaced, this one stores readable metadata and a readable program.
        foreach (var (name, text) in new[] { ("metadata.json", MetaData), ("program.json", Program), ("thumbnail.png", "mine"), ("palette.json", "old"), ("RecordedAudio/-1/audioMeta.json", "mine") })
            program.SaveText(name, text);

        // Version 0.0 is lower than any real one, so the installation runs again although the
        // content is the same.
        Prefs.SetInstalledVersion(new Version());
        Restart();
        Install();

        var kept = isKept ? Program : "shipped";
        // Only the program depends on the activity: kept for 11 and 12, replaced for 91. Thumbnail
        // and recording stay for all three, and the "old" palette is replaced in each case.
        Assert.Equal((kept, "mine", "mine"), (program.LoadText("program.json", true), program.LoadText("thumbnail.png", true), program.LoadText("RecordedAudio/-1/audioMeta.json", true)));
        Assert.Contains("TabDefinitions", program.LoadText("palette.json", true));
    }

    [Fact]
    public void Reinstalling_empties_only_the_activitys_own_program_and_unlocks_again()
    {
        Install();
        // Only 12 is completed, so Block12 must return to the emptied palette while Block11,
        // though marked to unlock as well, stays out.
        DataStorage.GetActivity(12)!.SetCompleted(true);
        // The bundle has no comments.json. The file disappears only if the folder is emptied first
        // and not merely written over.
        Write("Cat/Theme_9/Activity_91/Code/comments.json", "mine");
        Write("Cat/Theme_9/Activity_91/5/program.json", "mine");

        var installing = Installer.StartRoutine(Installer.InstallActivity(DataStorage.GetActivity(91)!, overwrite: true));
        Assert.True(World.StepUntil(() => installing.IsDone));

        Assert.False(File.Exists(PathOf("Cat/Theme_9/Activity_91/Code/comments.json")));
        Assert.Equal("mine", Read("Cat/Theme_9/Activity_91/5/program.json"));
        Assert.Contains("^Block12$", Read("Cat/Theme_9/Activity_91/Code/palette.json"));
        Assert.DoesNotContain("^Block11$", Read("Cat/Theme_9/Activity_91/Code/palette.json"));
    }

    [Fact]
    [MayLog("couldn't be installed")]
    public void What_was_cut_off_or_could_not_be_written_is_done_again_at_the_next_start()
    {
        // Stops as soon as the first program is there, long before the end, so "completed" is
        // missing and the next start has to begin again.
        Install(until: () => File.Exists(PathOf("Cat/Theme_1/Activity_11/Code/program.json")));
        Assert.Equal(["started"], events);

        // A folder in the place of the file makes writing it fail. The other activities are still
        // installed and the end is still signalled, but the next start must try again.
        var obstacle = Directory.CreateDirectory(PathOf("Cat/Theme_1/Activity_12/Code/program.json"));
        Restart();
        Install();
        Assert.Equal(["started", "completed"], events);
        Assert.Equal("shipped", Read("Cat/Theme_9/Activity_91/Code/program.json"));

        // Delete without arguments fails on a folder that is not empty, so it also proves that
        // nothing was put inside.
        obstacle.Delete();
        Restart();
        Install();
        Assert.Equal("shipped", Read("Cat/Theme_1/Activity_12/Code/program.json"));
    }

    private static string PathOf(string file) => PathUtility.InstallRootPath + file;

    private static string Read(string file) => File.ReadAllText(PathOf(file));

    private static void Write(string file, string text) => SafeFile.Write(PathOf(file), text);

    private void ListInTheme(int id, string activities) => Source($"bundles/themes/{id}.json", $$"""{"_id": {{id}}, "_modelType": 2, "_activityDataIds": [{{activities}}]}""");

    /// <summary>
    /// The signals are connected before the routine starts, or "started" could be missed. With
    /// until the call returns while the installer is still at work; without it, the routine has
    /// finished.
    /// </summary>
    private void Install(Func<bool>? until = null)
    {
        Start();
        DataStorage.Reload();
        Assert.True(World.StepUntil(() => DataStorage.IsReady));
        events.Clear();
        var installer = World.CreateObject("Installer").AddComponent<ActivityInstaller>();
        installer.onInstallationStarted += () => events.Add("started");
        installer.onInstallationCompleted += () => events.Add("completed");
        var installing = installer.StartRoutine(installer.DoInstallEverything());
        Assert.True(World.StepUntil(until ?? (() => installing.IsDone)));
    }
}
