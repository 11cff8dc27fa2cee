/*
 * Checks the bridge's own duties: opening and closing projects, drawing thumbnails, passing on
 * volumes, the hardware dialog, and starting and disposing the coding component. Most tests
 * install a project on disk, call the bridge as the app would, step the world and compare events
 * and state in one tuple or list. Starting stands apart on AppTest, because it has to add
 * listeners before the component exists, whereas BridgeTest has the bridge started by then.
 */
using System.Numerics;
using Coding.Tests;
using Engine.Drawing;
using Engine.Input;
using Halix;
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Connection;
using Programming;
using Programming.Persistence;

namespace Pivra.Tests.Host;

public sealed class BridgeTests : BridgeTest
{
    /// <summary>
    /// Each case gives a file and its new content: null deletes the file, other text overwrites it,
    /// and an empty file name removes the whole activity folder. They cover missing files, broken
    /// JSON, and JSON that parses but lacks fields or names an unknown operation.
    /// </summary>
    [Theory]
    [InlineData("metadata.json", null)]
    [InlineData("metadata.json", "{")]
    [InlineData("metadata.json", """{"modificationDate": "2020-01-01T00:00:00"}""")]
    [InlineData("program.json", null)]
    [InlineData("program.json", "[1, 2")]
    [InlineData("program.json", """{"mainCanvas":{"positionedSequences":[{"position":{"x":0,"y":0},"PositionedObject":{"instructions":[{"operation":"Unknown"}]}}]}}""")]
    [InlineData("palette.json", "no palette")]
    [InlineData("playCanvas.json", "{")]
    [InlineData("CompositeBlocks/wave/compositeBlock.json", "{}")]
    [InlineData("", null)]
    [MayLog("ZIBInterface", "SorelProjectFolder", "ZIBHub")]
    public void A_damaged_project_is_refused_and_the_next_one_opens(string file, string? text)
    {
        var damaged = Install(ProgramOf("Start wave"), folder: "7", compositeBlocks: Composite("wave", CanvasOf("Start")));
        if (file == "")
            Directory.Delete(Path.GetDirectoryName(damaged)!, recursive: true);
        else if (text is null)
            File.Delete(Path.Combine(damaged, file));
        else
            File.WriteAllText(Path.Combine(damaged, file), text);
        var readies = 0;
        // Counts how often a project became ready. It must stay at 0 through the refusals and
        // reach 1 with the good project.
        Bridge.onCodeViewReady += () => readies++;

        Assert.False(Bridge.OpenProjectDirect(Activity, damaged));
        Assert.False(Bridge.OpenProject(Activity));
        Assert.NotEmpty(Logged(LogLevel.ERROR));
        // Closing must call back even though no project was opened, or Leave would fail here.
        Leave();
        Assert.Equal((0, null), (readies, Bridge.CurrentActivityData));

        Enter(ProgramOf("Start WaitForTime"));
        Assert.Equal((1, "Start WaitForTime"), (readies, Strips));
    }

    /// <summary>
    /// A program.json that holds its own play canvas stands for the old form; Install saves the
    /// play canvas apart from the program.
    /// </summary>
    [Fact]
    [MayLog("ZIBInterface")]
    public void Only_the_direct_way_upgrades_an_old_project()
    {
        var program = ProgramOf("Start");
        program.playCanvas = new PPlayCanvas();
        Install(ProgramOf("Start"));
        File.WriteAllText(CodePath + "/program.json", JsonParser.Parser.SerializeToJson(program));

        // The refusals come first, so that they are checked against the project as it was written
        // here.
        Assert.False(Bridge.OpenProject(Activity));
        Assert.NotNull(Bridge.ValidateActivity(Path.GetDirectoryName(CodePath)!));
        // The path is passed with backslashes, so the direct way has to cope with those as well.
        Assert.True(Bridge.OpenProjectDirect(Activity, Bridge.GetTemplateFolderPath(Activity).Replace('/', '\\')));
    }

    /// <summary>
    /// The next project is opened from inside the callback of the close, so the bridge must be
    /// ready for a new one before it calls back.
    /// </summary>
    [Fact]
    public void Leaving_saves_with_a_picture_and_the_callback_may_open_the_next()
    {
        Enter(ProgramOf("Start WaitForTime"));
        Move(BlockOf("WaitForTime"), 200, -100);

        Bridge.CloseZIBProject(() => Bridge.OpenProject(Activity));
        World.StepSeconds(0.5);

        // The bar marks two separate strips: the block that was moved away before closing is still
        // apart after reopening, so the move was saved.
        Assert.Equal((Activity, "Start | WaitForTime"), (Bridge.CurrentActivityData, Strips));
        // Compared with an untouched picture of 256 by 192, which would be the result if nothing
        // had been drawn.
        Assert.NotEqual(new PixelTexture(256, 192).ToPng(), File.ReadAllBytes(CodePath + "/thumbnail.png"));
        // Moving the block back by the same distance joins the strips again, which shows that the
        // reopened canvas takes input.
        Move(BlockOf("WaitForTime"), -200, 100);
        Assert.Equal("Start WaitForTime", Strips);
    }

    /// <summary>
    /// Requests are answered in the order in which they were made, and one made inside a callback
    /// goes to the end of the queue.
    /// </summary>
    [Fact]
    public void Thumbnails_are_drawn_in_turn_and_each_once_whatever_comes_between()
    {
        var good = new SorelProjectFolder(Install(ProgramOf("Start"), folder: "1"), isReadOnly: true);
        // The unknown block makes this project undrawable, so its callback gets null and the queue
        // has to go on after it.
        var bad = new SorelProjectFolder(Install(ProgramOf("Unknown"), folder: "2"), isReadOnly: true);
        var widths = new List<int?>();

        Ask(good, 10, then: () => Ask(good, 40));
        Ask(bad, 20);
        Ask(good, 30, then: good.GenerateThumbnail);
        World.Step(20);

        // The request for 40 is made only when 10 is answered. By then 20 and 30 are waiting, so
        // it comes last; the null stands for the failed 20.
        Assert.Equal([10, null, 30, 40], widths);
        Assert.True(good.FileExists("thumbnail.png"));

        // Records the width of the picture, or null without one, before it runs the follow-up, so
        // the order in the list is the order of the answers.
        void Ask(IProjectFolder folder, int width, Action? then = null) =>
            Bridge.GenerateThumbnail(folder, new ThumbnailGenerationOptions { Dimensions = new Vector2(width, 10) }, picture =>
            {
                widths.Add(picture?.Width);
                then?.Invoke();
            });
    }

    /// <summary>
    /// Volumes set while the component lives must show in its facade. After disposal a change must
    /// pass without a warning, and a new InitZIB must not bring the component back.
    /// </summary>
    [Fact]
    public void The_stored_volumes_reach_the_component_until_it_is_disposed_for_good()
    {
        Prefs.SetSFXVolume(0.25f);
        Prefs.SetBlockVolume(0.5f);
        Assert.Equal((0.25f, 0.5f), (Facade.InteractionSoundVolume, Facade.BlockSoundVolume));

        Bridge.DisposeZIB();
        // The steps let the disposal take effect before the volume changes.
        World.Step(5);
        Prefs.SetSFXVolume(1);
        Bridge.InitZIB();
        World.Step(5);

        Assert.Equal((false, null), (Bridge.IsZIBInitialized, World.FindComponent<ZIBInterface>()));
        Assert.Empty(Logged(LogLevel.WARN));
    }

    /// <summary>
    /// The dialog is asked to open twice, once while a block is being dragged, when it must refuse,
    /// and once when the mouse is free.
    /// </summary>
    [Fact]
    public void The_hardware_dialog_locks_the_canvas_only_when_it_really_opens()
    {
        var (toggles, hubs) = (new List<bool>(), ZIBHub.DeviceConnectionController);
        hubs.onAdvConnectionDialogToggled += toggles.Add;
        Enter(ProgramOf("Start"));
        var grip = Grip(BlockOf("Start"));
        World.PressMouse(grip);
        // The block is now held and has moved by 60, so a drag is under way until the mouse is
        // released.
        World.MoveMouse(grip + new Vector2(60, 0));

        hubs.OpenHardwareConnectionDialog();
        Assert.Equal((false, false), (hubs.IsHardwareDialogOpen, CameraManager.Instance.LockPan));
        World.ReleaseMouse(grip);

        hubs.StartScanning();
        hubs.OpenHardwareConnectionDialog();
        // The second request must change nothing: toggles later holds a single true.
        hubs.OpenHardwareConnectionDialog();
        // Stopping the scan while the dialog is open must not take effect, which the Scanning
        // state below confirms.
        hubs.StopScanning();
        World.StepSeconds(0.5);
        Assert.Equal((true, true, false), (World.FindComponent<HardwareDialog>()!.IsActiveAndEnabled, CameraManager.Instance.LockPan, ExecutionEngine.AllowExecuteOnSingleTap));
        Assert.Equal(DeviceManagerState.Scanning, hubs.DeviceManager!.ScanState);

        hubs.CloseHardwareConnectionDialog();
        Assert.Equal([true, false], toggles);
        Assert.Equal((false, false, true), (hubs.IsHardwareDialogOpen, CameraManager.Instance.LockPan, ExecutionEngine.AllowExecuteOnSingleTap));
    }

    /// <summary>
    /// Built on AppTest, so each test decides itself when the bridge is added and started.
    /// </summary>
    public sealed class Starting() : AppTest(AppResources.Load())
    {
        [Fact]
        public void A_second_start_makes_no_second_component_and_early_listeners_hear_it()
        {
            var (bridge, heard) = (World.AddBridge(), new List<string>());
            bridge.onCodingComponentInitialized += () => heard.Add("started");
            // Subscribed before a component exists, so the handler must keep its listeners until
            // there is one to raise the event.
            ZIBHub.CanvasInteractionEventHandler.onCanvasChanged += _ => heard.Add("canvas");
            World.AddNativeParts();

            bridge.InitZIB();
            // Starts the bridge again after InitZIB. "started" must be heard once, and one
            // component must be found.
            World.StartBridge();
            ZIBInterface.Instance!.CanvasChangedState(null);

            Assert.Equal(["started", "canvas"], heard);
            Assert.Single(World.FindComponents<ZIBInterface>());
        }
    }
}
