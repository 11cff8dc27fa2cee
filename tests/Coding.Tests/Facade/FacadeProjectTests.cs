/*
 * Plays the host of the coding component: it creates, opens, edits and closes projects through the
 * facade and checks the results both in memory and on disk. A typical test writes a project folder
 * with Store, opens it with OpenByFacade and then acts by mouse, by key or by facade call. Strips
 * gives the open program as text, with " | " between separate strips, while
 * ProjectUpgrade.LoadProgram reads what was really saved. Thumbnails go through Draw, which needs
 * no open project. One project can be open at a time, so a test has to close the first before it
 * opens another.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Facade;

public sealed class FacadeProjectTests : ProjectTest
{
    /// <summary>
    /// Looked up on each use, because the instance belongs to the running component; the null check
    /// is waived, so a test must not use it before the component has started.
    /// </summary>
    private static ZIBInterface Facade => ZIBInterface.Instance!;

    [Fact]
    public void A_new_project_has_one_start_block_and_shows_the_palette()
    {
        var (folder, handle) = Facade.CreateProject(null);

        // The time is read after creation and must equal both stored times, so the comparison
        // relies on the two readings giving the same timestamp.
        var (stored, now) = (Load(folder), PMetaData.Timestamp());
        Assert.Equivalent(new PMetaData(now, now, "New Project", "thumbnail.png", 0), stored.metaData);
        Assert.Equal([CanvasType.Programming, CanvasType.Palette], stored.program.activeStartupCanvases);
        Assert.Equal(("Start", new Vector2(-4, 2)), (Strips, stored.program.mainCanvas.positionedSequences[0].position));

        IProjectInfo? second = null;
        // The next line uses the result without stepping the world, so the callback has to come
        // before this call returns.
        Facade.CreateProjectAsync(new ProjectOptions { DisplayName = "Second", PaletteLevel = PaletteLevel.Level_2 }, made => second = made.ProjectInfo);
        Assert.Equal(("Second", PaletteLevel.Level_2), (Facade.GetProjectInfo(second!.ProjectLocation)!.Name, second.PaletteLevel));
        // The second project was created but not opened; the first one still holds the place, so
        // opening throws and the active handle stays as it was.
        Assert.Equal("There is already an open project", Assert.Throws<InvalidOperationException>(() => Facade.OpenProject(second, null, false)).Message);
        Assert.Same(handle, ZIBInterface.ActiveProjectHandle);
    }

    [Fact]
    public void A_closed_handle_only_calls_back_and_leaves_the_next_project_open()
    {
        var heard = new List<string>();
        var first = Facade.NewProject(() => heard.Add("closed"))!;
        // Two callbacks are due here, in this order: the one given when the project was made, then
        // the one given to Close.
        first.Close(() => heard.Add("done"));
        var second = OpenByFacade(Store(CanvasOf("Start WaitForTime")));

        // Closing a second time runs the callback passed now, but not "closed" again. The project
        // opened in between has to keep its handle, its strips and its enabled camera.
        first.Close(() => heard.Add("again"));

        Assert.Equal(["closed", "done", "again"], heard);
        Assert.Equal((second, "Start WaitForTime", true), (ZIBInterface.ActiveProjectHandle, Strips, CameraManager.Instance.ProgrammingCamera.Enabled));
    }

    [Fact]
    public void A_model_block_is_added_from_its_folder_once()
    {
        // This project is never opened; it is stored just to get a folder on disk that holds the
        // definition of the block "wave".
        var source = Store(CanvasOf("Start"), Composite("wave", CanvasOf("Start"))).FolderPath + "/CompositeBlocks/wave/";
        var handle = Facade.NewProject(null)!;

        handle.AddModelBlock(source);
        // Adding the same folder again must not make a second definition, which Assert.Single
        // would report.
        handle.AddModelBlock(source);

        Assert.Equal("wave", Assert.Single(Project.compositeBlockDefinitions).typeName);
    }

    [Fact]
    public void The_thumbnail_of_another_folder_shows_its_blocks_and_leaves_the_open_project_its_own()
    {
        OpenByFacade(Store(CanvasOf("Start mine"), Composite("mine", CanvasOf("Start"))));
        // Kept for the comparison by reference below: drawing a project that brings its own
        // definitions must not replace or reload those of the open one.
        var mine = BlockDefinitionManager.Instance.GetBlockDefinition("mine");
        var other = Store(CanvasOf("Start theirs theirs"), Composite("theirs", CanvasOf("Start")));
        // A program without blocks gives the picture to compare with. If the blocks of the other
        // project weren't drawn, both pictures would have the same bytes.
        other.SaveText("empty.json", JsonParser.Parser.SerializeToJson(new PProgram()));

        var (blocks, none) = (Draw(other, "program.json")!, Draw(other, "empty.json")!);

        Assert.Equal((64, 48), (blocks.Width, blocks.Height));
        Assert.NotEqual(none.ToPng(), blocks.ToPng());
        Assert.Same(mine, BlockDefinitionManager.Instance.GetBlockDefinition("mine"));
        // The canvas used for drawing has to be gone afterwards, or it would stay behind in the
        // world with each thumbnail.
        Assert.Equal(("Start mine", null), (Strips, World.Find("OffScreenCanvas")));
    }

    /// <summary>
    /// Three ways to fail: a program file with broken JSON, a file that was not written under the
    /// name asked for, and valid JSON with an operation that doesn't exist. In each case Draw still
    /// demands exactly one callback, here with null.
    /// </summary>
    [Theory]
    [InlineData("program.json", "program.json", "{")]
    [InlineData("hint.json", "other.json", "{}")]
    [InlineData("hint.json", "hint.json", """{"mainCanvas":{"positionedSequences":[{"PositionedObject":{"instructions":[{"operation":"Unknown"}]}}]}}""")]
    [MayLog("ProjectDeserializer")]
    public void A_thumbnail_that_cannot_be_drawn_completes_without_a_picture(string asked, string file, string text)
    {
        var folder = Store(CanvasOf("Start"));
        folder.SaveText(file, text);

        Assert.Null(Draw(folder, asked));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Losing_the_focus_or_quitting_in_the_middle_of_a_drag_stops_and_saves(bool isQuitting)
    {
        var folder = Store(CanvasOf("Start WaitForTrue", "WaitForTime"));
        var handle = OpenByFacade(folder);
        handle.StartExecution();
        var grip = Grip(BlockOf("WaitForTime"));
        World.PressMouse(grip);
        // The button is not released, so the block is still in the hand when the focus goes or the
        // app quits.
        World.MoveMouse(grip + new Vector2(400, 0));

        // After quitting no further frame is run, so saving has to be finished within RaiseQuit.
        // Losing the focus gets one frame to come to rest.
        if (isQuitting)
        {
            World.RaiseQuit();
        }
        else
        {
            World.RaiseFocus(false);
            World.Step();
            Assert.Equal(Unrest.None, handle.CurrentUnrest);
        }

        // Read from the folder, not from memory: a strip to the right of -1 shows that the dragged
        // block was stored at its new place although the mouse button was still down.
        Assert.Contains(ProjectUpgrade.LoadProgram(folder).mainCanvas.positionedSequences, strip => strip.position.X > -1);
        Assert.True(folder.FileExists(PersistenceUtil.DefaultThumbnailName));
    }

    [Fact]
    public void Losing_the_focus_saves_what_an_open_editor_holds_and_leaves_it_open()
    {
        var folder = Store(CanvasOf("Start WaitForTime"));
        OpenByFacade(folder);
        World.Tap(World.FindComponents<LiteralInput>().Single(literal => literal.Parameter == BlockOf("WaitForTime").FirstParameter));
        // Gives the editor time to open before the first key is struck.
        World.StepSeconds(0.2);
        World.Strike(KeyCode.Digit7);

        World.RaiseFocus(false);
        // The 7 has not been confirmed with Enter, yet it is already in the file.
        Assert.Equal(7, Stored());

        World.RaiseFocus(true);
        World.Strike(KeyCode.Digit5);
        World.Strike(KeyCode.Enter);
        World.RaiseFocus(false);
        // The 5 is appended to the 7, which works only if the editor stayed open with its text.
        // Steps shows a single change, although the value was saved twice.
        Assert.Equal((75, (1, 0)), (Stored(), Steps));

        // Reads the value from disk: instruction 0 is Start and instruction 1 is WaitForTime.
        // Without stored parameters the conversion of null gives 0, so the comparison fails
        // instead of throwing.
        float Stored() => Convert.ToSingle(ProjectUpgrade.LoadProgram(folder).mainCanvas.positionedSequences[0].PositionedObject.instructions[1].literalParams?[0]);
    }

    [Fact]
    public void Undo_waits_for_the_end_of_a_drag()
    {
        OpenByFacade(Store(CanvasOf("Start WaitForTime")));
        // Makes the one step that could be undone while the next drag is under way.
        Move(BlockOf("WaitForTime"), 300, -100);
        var grip = Grip(BlockOf("Start"));
        World.PressMouse(grip);
        World.MoveMouse(grip + new Vector2(0, 60));

        Facade.Undo();
        // Still one step, so the call in the middle of the drag has undone nothing.
        Assert.Equal((1, 0), Steps);

        World.ReleaseMouse(grip + new Vector2(0, 60));
        // The first call takes back the drag of Start, the second the earlier move, after which
        // the two blocks are joined again.
        Facade.Undo();
        Facade.Undo();
        Assert.Equal("Start WaitForTime", Strips);
    }

    [Fact]
    public void A_block_that_the_host_has_taken_out_of_snapping_takes_nothing()
    {
        OpenByFacade(Store(CanvasOf("Start WaitForTime")));
        var wait = BlockOf("WaitForTime");
        Move(wait, 0, -200);

        Facade.SetBlockSnappability(BlockOf("Start").Name(), false);
        // Brings the block back to the place it was taken from, where it would join Start if Start
        // still accepted it.
        Move(wait, 0, 200);
        Assert.Equal("Start | WaitForTime", Strips);

        Facade.ResetBlockSnappability();
        // Resetting alone joins nothing in this test; the block is moved once more, by a little,
        // and snaps at the end of that move.
        Move(wait, 20, 20);
        Assert.Equal("Start WaitForTime", Strips);
    }

    /// <summary>
    /// Upgrades are refused, so the stored program has to be in the current format. Half a second
    /// passes before the handle is returned, so that tests find the project settled when they look
    /// for blocks.
    /// </summary>
    private IProjectHandle OpenByFacade(IProjectFolder folder)
    {
        var handle = Facade.OpenProject(Facade.GetProjectInfo(folder)!, null, allowProjectUpgrade: false)!;
        World.StepSeconds(0.5);
        return handle;
    }

    /// <summary>
    /// Asks for a picture of 64 by 48 and returns what the callback got, null if drawing failed.
    /// The callback may not come during the call itself, must come within three frames and must
    /// come once.
    /// </summary>
    private PixelTexture? Draw(IProjectFolder folder, string programFileName)
    {
        var pictures = new List<PixelTexture?>();
        Facade.GenerateThumbnail(folder, new ThumbnailGenerationOptions { ProgramFileName = programFileName, Dimensions = new Vector2(64, 48) }, pictures.Add);
        Assert.Empty(pictures);
        World.Step(3);
        return Assert.Single(pictures);
    }
}
