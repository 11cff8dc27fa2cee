using System.Numerics;
using Coding.Tests.Persistence;
using Engine.Drawing;
using Engine.Input.Events;
using Modules.Common.Features;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Projects;

public sealed class SavingTests : ProjectTest
{
    [Theory]
    [InlineData("nothing", "")]
    [InlineData("camera", "program.json thumbnail.png")]
    [InlineData("camera, then a snapshot", "program.json thumbnail.png")]
    [InlineData("block", "metadata.json program.json thumbnail.png")]
    public void Closing_writes_what_has_changed(string change, string written)
    {
        var folder = Open("Start WaitForTime");
        Close();
        Open(folder);
        var before = Samples.Read(folder.DebugName);
        Assert.Contains("thumbnail.png", before.Keys);

        if (change.StartsWith("camera"))
            CameraManager.Instance.CameraWorldPosition = new Vector3(-1, 1, 0);
        if (change.EndsWith("snapshot"))
            Handler.GetCanvasAsJson();
        if (change == "block")
            Move(BlockOf("WaitForTime"), 0, -250);
        Close();

        Assert.Equal(written, string.Join(' ', Samples.Read(folder.DebugName).Where(file => !file.Value.SequenceEqual(before[file.Key])).Select(file => file.Key)));
    }

    [Fact]
    public void Closed_and_opened_again_it_is_the_same_and_has_its_thumbnail()
    {
        var folder = Open(Samples.Copy(World, "SweetSorter"));
        Move(Blocks.OfType<IInstructionBlock>().Last(), 40, -120);
        var canvas = Handler.GetCanvasAsJson();
        Close();
        Assert.Empty(Blocks);

        Open(folder);
        Texture? thumbnail = null;
        ThumbnailManager.Instance.LoadThumbnail(new ProjectInfo(Project), picture => thumbnail = picture);

        Assert.Equal(canvas, Handler.GetCanvasAsJson());
        Assert.True(World.StepUntil(() => thumbnail is not null));
        Assert.Equal((256, 192), (thumbnail!.Width, thumbnail.Height));
        Assert.True(((PixelTexture)thumbnail).GetPixels().Distinct().Count() > 100, "It shows blocks.");
    }

    /// <summary>Which block came first decides what a program does first, so that must not change.</summary>
    [Theory]
    [InlineData("closed and opened")]
    [InlineData("left for another canvas")]
    [InlineData("undone")]
    public void What_was_laid_on_top_stays_there(string whatHappens)
    {
        var canvas = CanvasOf("Start WaitForTime", "Start PlaySound");
        canvas.positionedDataBlocks.Add(new(new PDataBlock("GlobalVariableFetch", [3f]), new Vector2(-0.9f, 1.2f)));
        var folder = Open(Store(canvas, Composite("Own", CanvasOf("Start"))));
        Move(BlockOf("Start"), 0, -160);

        if (whatHappens == "undone")
        {
            Move(BlockOf("Start"), 0, 150);
            UndoRedoListener.Instance.Undo();
        }
        else if (whatHappens == "left for another canvas")
        {
            Edit("Own");
            BackToMainCanvas();
        }
        else
        {
            Close();
            Open(folder);
        }

        Assert.Equal("Start WaitForTime | Start PlaySound", Strips);
        Assert.Equal(["PlaySound", "GlobalVariableFetch", "WaitForTime"], Blocks
            .Where(block => block.Definition.TypeName != "Start")
            .OrderBy(block => block.View!.RootGameObject.Transform.SiblingIndex)
            .Select(block => block.Definition.TypeName));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(12, false)]
    public void It_opens_where_it_was_left_unless_no_block_would_be_in_view(float below, bool isKept)
    {
        var folder = Open("Start WaitForTime");
        World.StepSeconds(1);
        var left = CameraManager.Instance.CurrentPosition - new Vector3(0, below, 0);
        CameraManager.Instance.CameraWorldPosition = left;
        World.Step(2);
        Close();

        Open(folder);
        World.StepSeconds(1);

        Assert.Equal(isKept, Vector3.Distance(left, CameraManager.Instance.CurrentPosition) < 0.01f);
        Assert.InRange(CameraManager.Instance.ProgrammingCamera.WorldToScreen(CameraManager.Instance.ContentWorldBounds.Center).Y, 200, 800);
    }

    [Fact]
    public void Leaving_a_canvas_writes_it()
    {
        var folder = Open(Store(CanvasOf("Start WaitForTime"), Composite("Own", CanvasOf("Start PlaySound"))));
        Move(BlockOf("WaitForTime"), 0, -250);
        Edit("Own");
        Assert.Equal(2, Load(folder).program.mainCanvas.positionedSequences.Count);

        Move(BlockOf("PlaySound"), 0, -250);
        BackToMainCanvas();
        Assert.Equal(2, Load(folder).compositeBlockDefinitions[0].canvas.positionedSequences.Count);
    }

    [Fact]
    public void Closing_ends_an_open_editor_before_it_saves()
    {
        var folder = Open("WaitForTime");
        var literal = World.FindComponents<LiteralInput>().Single(input => input.Parameter == BlockOf("WaitForTime").FirstParameter);
        literal.OnPointerClick(new PointerEventData(null));
        World.FindComponent<NumberPadAdorner>()!.AppendString("7");
        Close();

        Assert.Equal(7, Convert.ToSingle(Load(folder).program.mainCanvas.positionedSequences[0].PositionedObject.instructions[0].literalParams?[0]));
    }

    [Fact]
    public void While_its_blocks_are_hidden_a_project_keeps_its_picture()
    {
        var folder = Open("Start");
        Close();
        var (picture, before) = (folder.LoadBinaryData("thumbnail.png", isRequired: true), PlaceIn(folder));
        Open(folder);
        Move(BlockOf("Start"), 200, 0);
        Handler.SetCanvasVisibility(new CanvasVisibilitySettings(visible: false, CanvasType.Programming), null);
        World.StepSeconds(1);
        Close();

        Assert.Equal(picture, folder.LoadBinaryData("thumbnail.png", isRequired: true));
        Assert.NotEqual(before, PlaceIn(folder));

        static Vector2 PlaceIn(IProjectFolder project) => Load(project).program.mainCanvas.positionedSequences[0].position;
    }

    [Theory]
    [InlineData(SaveStrategy.NeverSave, 0)]
    [InlineData(SaveStrategy.SaveInNewFolder, 1)]
    public void A_folder_that_is_not_saved_to_stays_as_it_is(SaveStrategy strategy, int copies)
    {
        var folder = Open(new ProjectFolder(Store(CanvasOf("Start WaitForTime")).DebugName, strategy));
        var before = Samples.Read(folder.DebugName);
        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.Release);
        Handler.AddCommentBox();
        Handler.SaveProject(forceSave: false, generateThumbnail: true, null);
        Move(BlockOf("WaitForTime"), 300, 0);
        Close();

        Assert.Equal(before, Samples.Read(folder.DebugName));
        var made = new DefaultPersistence().GetUserDefinedProjectFolders();
        Assert.Equal(copies, made.Count);
        foreach (var copy in made)
        {
            Open(copy);
            Assert.Equal(("Start | WaitForTime", 3), (Strips, Blocks.Count));
        }
    }

    [Fact]
    [MayLog("ProjectLifespan")]
    public void A_full_disk_keeps_nobody_from_leaving()
    {
        Open(CutOffFolder.Create(Store(CanvasOf("Start WaitForTime")), changes: 0));
        Move(BlockOf("WaitForTime"), 0, -250);
        var (project, calls) = (Handler.CurrentProject!, 0);

        Handler.ExitProject(() => calls++);
        World.Step(5);

        Assert.Equal((1, true), (calls, project.ClosedFlag.Completed));
        Assert.Equal(MessageType.GenericError, Assert.Single(Messages).Type);
        Assert.Empty(Blocks);
    }

    [Fact]
    [MayLog("ProjectLifespan")]
    public void What_could_not_be_saved_on_leaving_a_canvas_is_saved_next_time()
    {
        var folder = Open(Store(CanvasOf("Start WaitForTime"), Composite("Own", CanvasOf("Start"))));
        var obstacle = Directory.CreateDirectory(Path.Combine(folder.DebugName, PersistenceUtil.UnfinishedSaveFileName));
        Move(BlockOf("WaitForTime"), 0, -250);
        Edit("Own");
        Assert.Equal(("Own", MessageType.GenericError), (Handler.EditedBlockId, Assert.Single(Messages).Type));

        obstacle.Delete();
        Close();

        Assert.Equal(2, Load(folder).program.mainCanvas.positionedSequences.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    [MayLog("ProjectLifespan")]
    public void A_program_that_could_not_be_opened_again_takes_no_place_of_one_that_can(bool canStoredOneOpen)
    {
        const string file = "CompositeBlocks/Own/compositeBlock.json";
        var folder = Open(Store(CanvasOf("Start Own"), Composite("Own", CanvasOf("Start"))));
        var before = folder.LoadText("program.json", isRequired: true);
        if (!canStoredOneOpen)
            folder.SaveText(file, folder.LoadText(file, isRequired: true)!.Replace("Sequences\": 0", "Sequences\": 1"));

        Move(BlockOf("Start"), 40, 0);
        Project.compositeBlockDefinitions[0].numberOfInnerSequences = 1;
        Close();

        Assert.Equal(canStoredOneOpen, Messages.Exists(message => message.Text.Contains("wrong number of inner sequences")));
        Assert.Equal(canStoredOneOpen, before == folder.LoadText("program.json", isRequired: true));
    }

    [Fact]
    public void A_project_that_still_waits_for_its_thumbnail_is_closed_before_the_next_opens()
    {
        var (first, next) = (Open("Start WaitForTime"), Load(Store(CanvasOf("Own"), Composite("Own", CanvasOf("Start")))));
        var closing = Handler.CurrentProject!;
        Handler.ExitProject(null);
        Assert.False(closing.ClosedFlag.Completed);

        Open(next);

        Assert.Equal((true, true), (closing.ClosedFlag.Completed, first.FileExists("thumbnail.png")));
        Assert.Equal("Own", Strips);
        Assert.NotNull(BlockDefinitionManager.Instance.GetBlockDefinition("Own"));
    }

    [Fact]
    public void Metadata_cannot_pass_off_the_program_as_a_thumbnail()
    {
        var folder = Open("Start WaitForTime");
        Project.metaData!.thumbnail = PersistenceUtil.ProgramJsonFileName;
        Assert.Throws<IOException>(() => ThumbnailManager.Instance.SaveThumbnail(Project, [1]));

        Move(BlockOf("WaitForTime"), 0, -250);
        var copy = NewFolder();
        Handler.ChangeProjectFolder(copy, saveBeforeChangingLocation: false, null);

        Assert.Equal((1, 2), (Load(folder).program.mainCanvas.positionedSequences.Count, Load(copy).program.mainCanvas.positionedSequences.Count));
    }
}
