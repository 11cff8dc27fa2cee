/*
 * Checks loading, saving, upgrading and copying of whole projects through PersistenceManager. Most
 * tests copy a sample into the test world, change it on disk or in memory, and compare snapshots
 * of the folder taken by Samples.Read before and after. Load is strict, failing on validation
 * errors and warnings, and allows upgrades unless told otherwise. Interrupted saves are played
 * through CutOffFolder, which lets a given number of changes pass and then throws, after which the
 * real folder is loaded to see which state has won.
 */
using Coding.Tests.Framework.Logging;
using Coding.Tests.Model;
using Kivo.Logger;
using Programming;
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Coding.Tests.Persistence;

public sealed class PersistenceManagerTests : ProgramTest
{
    /// <summary>
    /// Attached in just one test, after its setup, so that it holds the messages of the steps under
    /// test alone.
    /// </summary>
    private readonly RecordingAppender log = new() { LevelFilter = LogLevel.WARN };

    private static PersistenceManager Manager => PersistenceManager.Instance;

    public static TheoryData<string> SampleNames => Samples.Names;

    [Theory]
    [MemberData(nameof(SampleNames))]
    public void A_project_is_saved_as_it_was_loaded(string name)
    {
        var folder = Samples.Copy(World, name);
        var before = Samples.Read(folder.DebugName);

        Manager.SaveProjectToDisk(Load(folder), evenIfReadOnly: false);

        Assert.Equal(before, Samples.Read(folder.DebugName));
    }

    [Fact]
    public void An_old_project_is_upgraded_only_with_permission()
    {
        var folder = Samples.Copy(World, "StopAtRed");
        // Puts the play canvas back inside program.json, the outdated layout, from which the
        // upgrade moves it to a file of its own.
        var program = ProjectUpgrade.LoadProgram(folder);
        program.playCanvas = new PPlayCanvas { widgets = [new PPlayWidget { widgetId = 7 }] };
        folder.SaveText("program.json", Manager.SerializeToJson(program));
        var before = Samples.Read(folder.DebugName);

        Assert.Equal(
            "Project is outdated, and auto upgrade is disabled in IZIBInterface.LoadProject",
            Assert.Throws<ProgramValidationException>(() => Load(folder, allowProjectUpgrade: false)).Message);
        // A refused load must not have changed any file.
        Assert.Equal(before, Samples.Read(folder.DebugName));

        Assert.Equal(7, Assert.Single(Load(folder).playCanvas!.widgets).widgetId);
        Assert.True(folder.FileExists("playCanvas.json"));
        Assert.Equal(Status.NewestVersion, ProjectUpgrade.IsProjectOutdated(folder).Status);
    }

    /// <summary>
    /// The preferred canvas becomes a list of active ones: Play stays alone, while Programming
    /// turns into Programming and Palette. A list that is already there wins over the preferred
    /// canvas, and no choice at all stays null.
    /// </summary>
    [Theory]
    [InlineData("\"preferredStartupCanvas\": \"Play\"", "Play")]
    [InlineData("\"preferredStartupCanvas\": \"Programming\"", "Programming Palette")]
    [InlineData("\"preferredStartupCanvas\": \"Play\", \"activeStartupCanvases\": [\"Palette\"]", "Palette")]
    [InlineData("", null)]
    public void The_upgrade_keeps_the_canvas_that_the_project_starts_with(string choice, string? expected)
    {
        var folder = Samples.Copy(World, "StopAtRed");
        folder.SaveText("program.json", $$"""{ "mainCanvas": {}, "playCanvas": {}, {{choice}} }""");

        ProjectUpgrade.UpgradeProject(folder);

        Assert.Equal(expected?.Split(' ').Select(Enum.Parse<CanvasType>), Load(folder).program.activeStartupCanvases);
    }

    /// <summary>
    /// Cuts the save after 0, 1, 2 and more changes until one run completes. After each cut the
    /// folder must equal either the old or the new snapshot byte for byte, with no mixture and no
    /// leftover files. With tearsFile, the text being written at the cut is left half finished.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_that_is_cut_off_anywhere_counts_whole_or_not_at_all(bool tearsFile)
    {
        var folder = Samples.Copy(World, "SleepyCat");
        var before = Samples.Read(folder.DebugName);
        // One save without a cut gives the state that a successful save must reach.
        SaveChanged(folder, folder);
        var after = Samples.Read(folder.DebugName);

        var outcomes = "";
        for (var (cut, isCut) = (0, true); isCut; cut++)
        {
            // Each round starts again from the untouched sample; leftovers of the previous round
            // would blur the result.
            folder.DeleteProject();
            Samples.Copy(World, "SleepyCat");
            // A cut shows as an IOException. The first round without one is the complete save, and
            // the loop ends after it.
            isCut = Record.Exception(() => SaveChanged(folder, CutOffFolder.Create(folder, cut, tearsFile))) is IOException;

            // The load that finishes the save is cut off as well.
            _ = Record.Exception(() => Load(CutOffFolder.Create(folder, cut / 2, tearsFile)));
            // This load has the real folder, so it can finish or drop what the cuts left behind;
            // the new name tells which of the two happened.
            var isSaved = Load(folder).metaData!.name == "changed";

            Assert.Equal(isSaved ? after : before, Samples.Read(folder.DebugName));
            outcomes += isSaved ? "+" : "-";
        }

        // Once a save counts, a later cut must not lose it again: the outcomes switch from minus
        // to plus a single time. At least five pluses make sure that cuts after that switch were
        // tried too.
        Assert.Matches(@"^-+\+{5,}$", outcomes);

        // Loads from one folder and saves to another, so that reading is not cut off and just the
        // writing is. The changes touch metadata, the play canvas, an existing definition, a new
        // one and the main canvas, which spreads the save over many files.
        static void SaveChanged(IProjectFolder source, IProjectFolder target)
        {
            var loaded = Load(source);
            var project = new PProject(loaded.metaData, target, loaded.program, new PPlayCanvas(), loaded.compositeBlockDefinitions);
            project.metaData!.name = "changed";
            project.compositeBlockDefinitions[0].displayName = "changed";
            AddBlock(project, "new block");
            project.program.mainCanvas.positionedSequences[0].PositionedObject.instructions.Add(new PInstruction("new block", null));
            Manager.SaveProjectToDisk(project, evenIfReadOnly: false);
        }
    }

    [Fact]
    public void A_save_that_was_cut_off_does_not_undo_a_later_one()
    {
        var folder = Samples.Copy(World, "StopAtRed");
        // One change passes before the cut, which is enough for the save to count although its
        // files are not yet in place.
        var project = new PProject(new PMetaData("a", "b", "first", null, 0), CutOffFolder.Create(folder, 1), new PProgram(), null, null);
        Assert.Throws<IOException>(() => Manager.SaveProjectToDisk(project, evenIfReadOnly: false));

        Manager.SaveMetaToDisk(new PMetaData("a", "b", "second", null, 0), folder, evenIfReadOnly: false);

        // The later name wins, while the empty canvas comes from the interrupted save. So that
        // save is completed before newer metadata is written, and is not replayed over it.
        Assert.Equal("second", Load(folder).metaData!.name);
        Assert.Empty(Load(folder).program.mainCanvas.positionedSequences);
    }

    /// <summary>
    /// An empty-looking file, a JSON null and a run of NUL characters all parse to no record or
    /// none at all; the error must name the file in each case.
    /// </summary>
    [Theory]
    [InlineData(" \n")]
    [InlineData("null")]
    [InlineData("\0\0\0\0")]
    public void A_file_without_a_record_is_named(string text)
    {
        var folder = Samples.Copy(World, "StopAtRed");

        folder.SaveText("CompositeBlocks/a/compositeBlock.json", text);
        Assert.Contains("compositeBlock.json", Assert.Throws<FileNotFoundException>(() => Load(folder)).Message);

        // The broken block file is still there, yet the error now names program.json, so a broken
        // program is reported ahead of broken blocks.
        folder.SaveText("program.json", text);
        Assert.Contains("program.json", Assert.Throws<ProgramValidationException>(() => Load(folder)).Message);
    }

    /// <summary>
    /// A file that exists but cannot be opened must stop the load. Were it taken for missing,
    /// defaults could take its place and a later save would overwrite the real content.
    /// </summary>
    [Theory]
    [InlineData("metadata.json")]
    [InlineData("program.json")]
    [InlineData("playCanvas.json")]
    public void A_record_that_the_disk_does_not_give_now_is_not_taken_for_a_missing_one(string name)
    {
        var folder = Samples.Copy(World, "StopAtRed");
        // Makes sure that the file exists, since the sample need not have each of the three, and
        // keeps its text if it does.
        folder.SaveText(name, folder.LoadText(name, isRequired: false) ?? "{}");
        // The handle shares nothing, so the load meets a locked file; once it is disposed, the
        // same project loads with its own name.
        using (File.Open(Path.Combine(folder.DebugName, name), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Contains(name, Assert.Throws<IOException>(() => Load(folder)).Message);

        Assert.Equal("Stop at the red line", Load(folder).metaData!.name);
    }

    /// <summary>
    /// An operation of null makes the program impossible to serialize. The changed name would show
    /// in the metadata if anything were written before the whole project had been turned into text.
    /// </summary>
    [Fact]
    public void A_project_that_cannot_be_written_whole_is_not_touched()
    {
        var folder = Samples.Copy(World, "SleepyCat");
        var before = Samples.Read(folder.DebugName);
        var project = Load(folder);
        project.metaData!.name = "changed";
        project.program.mainCanvas.positionedSequences[0].PositionedObject.instructions[0].operation = null!;

        Assert.ThrowsAny<Exception>(() => Manager.SaveProjectToDisk(project, evenIfReadOnly: false));
        Assert.Equal(before, Samples.Read(folder.DebugName));
    }

    /// <summary>
    /// Unreadable metadata does not stop a project from loading, even strictly. The save then
    /// writes default metadata and keeps the broken text under another name, so nothing the user
    /// had is lost.
    /// </summary>
    [Fact]
    [MayLog("PersistenceManager")]
    public void A_project_without_metadata_gets_it_and_keeps_what_was_unreadable()
    {
        var folder = Samples.Copy(World, "StopAtRed");
        folder.SaveText("metadata.json", "{ broken");

        Assert.Null(Manager.LoadProjectMetaData(folder));
        var project = Load(folder);
        Manager.SaveProjectToDisk(project, evenIfReadOnly: false);

        var metaData = Manager.LoadProjectMetaData(folder)!;
        Assert.Equal(("New Project", "thumbnail.png", "2026-01-01T12:00:00"), (metaData.name, metaData.thumbnail, metaData.creationDate));
        Assert.Equal("{ broken", folder.LoadText("metadata.json.unreadable", isRequired: true));
    }

    /// <summary>
    /// NeverSave wins even over evenIfReadOnly, while SaveInNewFolder gives way to it. Without that
    /// flag, saving to such a folder throws, as the last assertion shows for metadata.
    /// </summary>
    [Theory]
    [InlineData(SaveStrategy.NormalSave, false, true)]
    [InlineData(SaveStrategy.NeverSave, true, false)]
    [InlineData(SaveStrategy.SaveInNewFolder, true, true)]
    [MayLog("ProjectFolder")]
    public void The_save_strategy_decides_what_is_written(SaveStrategy saveStrategy, bool evenIfReadOnly, bool isWritten)
    {
        var folder = new ProjectFolder(Path.Combine(World.Folders.PersistentData, "new"), saveStrategy);

        Manager.SaveProjectToDisk(new PProject(new PMetaData("a", "b", "c", null, 0), folder, new PProgram(), null, null), evenIfReadOnly);

        Assert.Equal(isWritten, folder.FileExists("program.json"));
        if (saveStrategy == SaveStrategy.SaveInNewFolder)
            Assert.Equal(
                "Can't save a predefined project - only a copy",
                Assert.Throws<ArgumentException>(() => Manager.SaveMetaToDisk(new PMetaData(), folder, evenIfReadOnly: false)).Message);
    }

    /// <summary>
    /// Whether a block is editable is decided on loading: both were created with the same
    /// arguments, and just the category differs.
    /// </summary>
    [Fact]
    public void Blocks_of_the_project_can_be_edited_unless_they_are_sounds()
    {
        var folder = Samples.Copy(World, "StopAtRed");
        var project = Load(folder);
        AddBlock(project, "a").category = Category.UserSound;
        AddBlock(project, "b");
        Manager.SaveProjectToDisk(project, evenIfReadOnly: false);
        // This text is no valid block and would fail a strict load, so the load passing shows that
        // folders starting with a dot are skipped.
        folder.SaveText("CompositeBlocks/.hidden/compositeBlock.json", "no block");

        Assert.Equal([("a", false), ("b", true)], Load(folder).compositeBlockDefinitions.Select(block => (block.typeName, block.editable)));
    }

    /// <summary>
    /// Samples are saved as audioSamples.bytes, but a recording that has them as audioSamples.bin
    /// is still read, with a warning. Without audioMeta.json the result is null, even though the
    /// samples are there.
    /// </summary>
    [Fact]
    public void A_recording_comes_back_under_its_old_file_name_too()
    {
        var folder = Samples.Copy(World, "StopAtRed");
        var clip = new SerializedAudioClip("2026-01-01T12:00:00", [0.5f, -1f], 1, 44100, 0, 0.25f, "Robot");
        Manager.SaveRecordedSound(folder, clip, "RecordedAudio/-1");
        Assert.Equal(clip.ToString(), Manager.LoadRecordedSound(folder, "RecordedAudio/-1")!.ToString());

        LogManager.AddAppender(log);
        // Moves the samples to the old name by writing them there and deleting the new file, so
        // that the fallback is the one way left to find them.
        folder.SaveBinaryData("RecordedAudio/-1/audioSamples.bin", folder.LoadBinaryData("RecordedAudio/-1/audioSamples.bytes", isRequired: true)!);
        folder.DeleteFile("RecordedAudio/-1/audioSamples.bytes");
        Assert.Equal(clip.Samples, Manager.LoadRecordedSound(folder, "RecordedAudio/-1")!.Samples);
        Assert.Equal(["Loading audio clip from old path: RecordedAudio/-1/audioSamples.bin"], log.Records.Select(record => record.Text));

        folder.DeleteFile("RecordedAudio/-1/audioMeta.json");
        Assert.Null(Manager.LoadRecordedSound(folder, "RecordedAudio/-1"));
    }

    [Fact]
    [MayLog("ProjectFolder")]
    public void A_copy_has_all_that_belongs_to_the_project()
    {
        var folder = Samples.Copy(World, "SleepyCat", SaveStrategy.SaveInNewFolder);
        var original = Load(folder);
        var blockPath = "CompositeBlocks/" + original.compositeBlockDefinitions[0].typeName;
        // Each file contains its own path, so a file copied to the wrong place would differ in
        // content and not go unnoticed.
        foreach (var path in new[] { "palette.json", "comments.json", "thumbnail.png", "RecordedAudio/-1/audioMeta.json", blockPath + "/comments.json", blockPath + "/RecordedAudio/-1000/audioMeta.json" })
            folder.SaveText(path, path);
        var copy = new PProject(original, new ProjectFolder(folder.DebugName + "2", SaveStrategy.NormalSave));

        Manager.CopyProjectResources(original, copy);

        var (before, after) = (Samples.Read(folder.DebugName), Samples.Read(copy.ProjectLocation.DebugName));
        // The copy has the same set of files, and metadata.json is the single one whose content
        // may and must differ.
        Assert.Equal(["metadata.json"], before.Keys.Where(path => !before[path].SequenceEqual(after[path])));
        Assert.Equal(before.Keys, after.Keys);
        // The copied definitions must point into the new folder; otherwise edits to the copy would
        // reach the original's blocks.
        Assert.Contains(copy.ProjectLocation.DebugName, copy.compositeBlockDefinitions[0].folder!.ToString());
    }

    private static PProject Load(IProjectFolder folder, bool allowProjectUpgrade = true) =>
        Manager.LoadProject(folder, allowProjectUpgrade, failOnValidationError: true, failOnWarnings: true);

    /// <summary>
    /// Adds the definition in memory; it reaches the disk when the project is saved. The block is
    /// returned so that a test can still change it before that.
    /// </summary>
    private static PCompositeBlockDefinition AddBlock(PProject project, string typeName)
    {
        var block = new PCompositeBlockDefinition(BlockType.Instruction, Category.Composite, 0, null, null, null, typeName, null, 0, false) { canvas = new PCanvas() };
        project.compositeBlockDefinitions.Add(block);
        return block;
    }
}
