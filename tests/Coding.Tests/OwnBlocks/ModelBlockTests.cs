/*
 * Follows an own block through its life in the palette tab: made, filled by a drop or on its own
 * canvas, used, deleted, and upgraded into the library. Tests tap and drag as a user would, then
 * compare the project's definitions, the strips of the open canvas, the drop zone and the counts
 * of undo and redo steps. A palette entry must be lifted by OpenZoneOf before its delete or
 * upgrade button can be tapped, and those buttons act on the second tap.
 */
using System.Numerics;
using Engine.Input;
using Modules.Common.Features;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.OwnBlocks;

public sealed class ModelBlockTests : OwnBlockTest
{
    private const string Back = "GlobalBack";

    [Fact]
    public void A_block_is_made_filled_changed_inside_and_used_and_runs_after_reopening()
    {
        // Two separate strips, so that dropping WaitForTime into the zone leaves "Start" alone on
        // the main canvas.
        Open("WaitForTime", "Start");
        MakeBlock();
        var typeName = OwnBlock.typeName!;
        Drop(BlockOf("WaitForTime"));

        Tap(Window);
        // While the block is open, Strips reads its canvas and not the main one: the dropped block
        // hangs below the block's own Start.
        Assert.Equal((typeName, "Start WaitForTime"), (Handler.EditedBlockId, Strips));
        Assert.True(CompositeBlockFakeDropZoneBorder.Instance!.BorderImage.Enabled);
        Tap("Tabs/flowcontrol");
        PullOut("WaitForTime", behind: BlockOf("WaitForTime"));

        Tap(Back);
        Assert.Equal((null, "Start"), (Handler.EditedBlockId, Strips));
        Assert.False(CompositeBlockFakeDropZoneBorder.Instance.BorderImage.Enabled || IsShown(Back) || IsShown("CustomizeButton") || IsShown("FakeDropZone(Clone)"));
        Tap("Tabs/ModelBlock");
        PullOut(typeName, behind: BlockOf("Start"));

        Reopen();
        Assert.Equal(("Start " + typeName, "Start WaitForTime WaitForTime"), (Strips, StripsOf(OwnBlock.canvas)));
        ExecutionManager.Instance.GlobalStart();
        // The block stays highlighted while its inside runs: still at 1.5 s, no longer at 2.5 s.
        // Both waits have to run for the highlight to last that long and then end.
        World.StepSeconds(1.5f);
        Assert.NotNull(BlockOf(typeName).HighlightedBy);
        World.StepSeconds(1);
        Assert.Null(BlockOf(typeName).HighlightedBy);
    }

    [Fact]
    public void A_new_block_stays_without_a_drop_while_its_canvas_is_open()
    {
        Open("Start");
        MakeBlock();

        Tap(Window);
        Assert.Equal(OwnBlock.typeName, Handler.EditedBlockId);
        Assert.False(Zone.Object.ActiveSelf || IsAnyLifted);

        // Nothing was put inside, so leaving removes the block again, and no undo or redo step may
        // remember it.
        Tap(Back);
        Assert.Empty(Project.compositeBlockDefinitions);
        Assert.Equal((0, 0), Steps);
    }

    [Fact]
    public void A_new_block_stays_when_another_palette_comes_while_its_window_grows()
    {
        Open("Start");
        MakeBlock();
        // World.Tap doesn't wait for things to settle, so the palette is exchanged 0.2 s into the
        // opening, while the window is still growing.
        World.Tap(Window);
        World.StepSeconds(0.2f);

        PaletteManager.Instance.LoadNewPaletteContent(null);
        World.StepSeconds(2);

        Assert.Equal(OwnBlock.typeName, Handler.EditedBlockId);
    }

    [Fact]
    public void A_template_moves_to_a_folder_of_its_own_before_it_gets_a_block()
    {
        var stored = Store(CanvasOf("Start"));
        // The stored folder is opened a second time with SaveInNewFolder, which makes it a
        // template that mustn't be written to in place.
        var template = Open(new ProjectFolder(stored.DebugName, SaveStrategy.SaveInNewFolder));

        MakeBlock();

        Assert.NotSame(template, Handler.ProjectLocation);
        Assert.Equal(SaveStrategy.NormalSave, ((IWriteableFolder)OwnBlock.folder!).SaveStrategy);
    }

    [Fact]
    public void A_new_block_that_the_tab_does_not_show_is_deleted_again()
    {
        Open("Start");

        // Calling OnClick directly, with the tab of Start open, makes a block that has no entry in
        // the shown palette.
        new NewCompositeBlockSpecial().OnClick(EntryOf("Start")!);
        World.StepSeconds(1);

        Assert.Empty(Project.compositeBlockDefinitions);
        Assert.False(Zone.Object.ActiveSelf);
    }

    [Fact]
    public void Deleting_takes_two_taps_and_can_be_undone()
    {
        var folder = Open(Store(CanvasOf("Start"), Composite("Mine", CanvasOf("Start WaitForTime"))));
        OpenZoneOf("Mine");

        Tap("DeleteButton(Clone)");
        Assert.Single(Project.compositeBlockDefinitions);
        Tap("DeleteButton(Clone)");
        // Load reads the folder, so the deletion is saved first. The undo below therefore has to
        // restore a block that is already gone from the saved project, canvas included.
        Handler.SaveProject(forceSave: false, generateThumbnail: false, null);
        Assert.Empty(Load(folder).compositeBlockDefinitions);
        Assert.False(Zone.Object.ActiveSelf || IsAnyLifted);

        UndoRedoListener.Instance.Undo();
        World.StepSeconds(1);
        Tap("PaletteBlockMine");
        Assert.True(Zone.Object.ActiveSelf);

        Reopen();
        Assert.Equal("Start WaitForTime", StripsOf(OwnBlock.canvas));
    }

    [Fact]
    public void Neither_a_block_in_use_can_be_deleted_nor_any_when_the_host_forbids_it()
    {
        Open(Store(CanvasOf("Start Mine"), Composite("Mine", CanvasOf("Start"))));
        OpenZoneOf("Mine");
        Confirm("DeleteButton(Clone)");
        Assert.Single(Project.compositeBlockDefinitions);

        // A tap on empty canvas lowers the entry to its normal scale, so that OpenZoneOf lifts it
        // afresh, this time with deletion forbidden.
        Tap(Ground);
        Assert.Equal(Vector3.One, EntryOf("Mine")!.Transform.LocalScale);
        PaletteManager.Instance.AllowDeletionOfCompositeBlockDefinitions = false;
        OpenZoneOf("Mine");
        Assert.True(IsAnyLifted && !IsShown("DeleteButton(Clone)"));
    }

    [Fact]
    public void Upgrading_moves_a_block_into_the_library_with_its_files()
    {
        var folder = Store(CanvasOf("Start"), Composite("Mine", CanvasOf("Start WaitForTime")));
        // A file in a nested folder that the definition doesn't mention shows that the folder
        // moves as a whole.
        folder.EnsureFolderExists("CompositeBlocks/Mine/Notes");
        folder.SaveText("CompositeBlocks/Mine/Notes/note.txt", "kept");
        Open(folder);

        UpgradeMine();

        Assert.Empty(Project.compositeBlockDefinitions);
        Assert.Equal((0, 0), Steps);
        // In the library the block is found as "/Mine", is no longer editable, and its folder
        // still resolves the note.
        var upgraded = ((ICompositeBlockDefinition)BlockDefinitionManager.Instance.GetBlockDefinition("/Mine")!).SerializableBlockDefinition;
        Assert.Equal(("Start WaitForTime", false, "kept"), (StripsOf(upgraded.canvas), upgraded.editable, upgraded.folder!.LoadText("Notes/note.txt", isRequired: true)));
    }

    [Theory]
    [InlineData(true, "Upgrade is not allowed since the block contains local composite blocks!")]
    [InlineData(false, "The block couldn't be upgraded")]
    [MayLog("BlockUpgrade")]
    public void A_block_stays_when_it_uses_a_local_one_or_the_library_cannot_be_written(bool usesLocalBlock, string message)
    {
        var inside = CanvasOf("Start LoopForever");
        // Index 1 is the LoopForever. The block in question sits in its lane, so a check of the
        // outer strip alone would miss "Other".
        inside.positionedSequences[0].PositionedObject.instructions[1].innerSequences =
            [new PSequence { instructions = [new PInstruction(usesLocalBlock ? "Other" : "WaitForTime", null)] }];
        Open(Store(CanvasOf("Start"), Composite("Mine", inside), Composite("Other", CanvasOf("Start"))));
        // With a file where the library's folder belongs, nothing can be written there.
        if (!usesLocalBlock)
            File.WriteAllText(BlockLibrary.UserBlockLibraryPath.AbsoluteDiskPath, "A file in the folder's place");

        UpgradeMine();

        Assert.StartsWith(message, Assert.Single(Messages, told => told.Type == MessageType.GenericError).Text);
        Assert.True(Handler.HasCompositeBlock("Mine") && !IsAnyLifted);
        World.Log.ClearErrors();
    }

    private void UpgradeMine()
    {
        // Enabled before the entry is lifted, so that the upgrade button is there to be tapped.
        FeatureManager.Instance.Enable(FeatureManager.Feature.UpgradeBlocks, FeatureManager.Mode.Release);
        OpenZoneOf("Mine");
        Confirm("UpgradeButton(Clone)");
    }
}
