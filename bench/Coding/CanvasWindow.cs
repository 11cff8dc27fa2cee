/*
 * Starts the app in a world that is stepped by hand, loads the programming scene and draws each
 * frame into one 1280 × 800 texture. A program gets onto the canvas in one of two ways: Show hands
 * the record straight to the deserializer, while Open saves it as a project and loads that through
 * persistence, as editing needs. Both end with RunFrame, so their time includes the first picture.
 * The canvas and its managers are reached through static instances, which the constructor has to
 * set up first.
 */
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Halix;
using Pivra;
using Programming;
using Programming.Persistence;
using StandIns.Archives;
using PersistenceManager = Programming.Persistence.PersistenceManager;

namespace Bench.Coding;

/// <summary>A window in which programs lie, in strips of 40 different blocks with their values.</summary>
internal sealed class CanvasWindow : IDisposable
{
    public const int StripLength = 40;

    private const float StripHeight = 2.6f;

    private static readonly string[] Types =
    [
        "WaitForTime", "DrivebaseBothSpeedTank", "PlaySound", "DrivebaseBothFloat", "EncMotorSpeed",
        "SetHubLightIndexColor", "MotorPower", "WaitForTrue", "GlobalVariableStore",
    ];

    private readonly PixelTexture screen = new(1280, 800);

    public CanvasWindow()
    {
        World = World.CreateStepped(new WorldSetup { Resources = AppResources.Load() });
        World.Screen = new Screen(screen.Width, screen.Height, 96);
        App.Start(World, AppResources.ListBlueprints());
        ArchiveUtil.Register(World.Platform.NativeClasses);
        World.Scenes.LoadAdditive(ProgrammingScene.Name);
        CameraManager.Instance.ToggleCamera(true);
        RenderManager.Instance!.ToggleCanvases(true);
        World.Step(2);
    }

    public World World { get; }

    public static IProgrammingCanvasView Canvas => CanvasHandler.Instance.CurrentProgrammingCanvasView;

    /// <summary>
    /// Start blocks count too: 100 blocks become strips of 40, 40 and 20, and 0 blocks give a
    /// canvas without strips.
    /// </summary>
    public static PCanvas MakeProgram(int blocks) =>
        new([.. Enumerable.Range(0, blocks).Chunk(StripLength).Select((strip, index) => MakeStrip(index, strip.Length))], null, null);

    public void Show(PCanvas program)
    {
        // The result is null on success and otherwise the error's text. Throwing here keeps a
        // benchmark from timing a canvas that was only partly loaded.
        if (ProjectDeserializer.InstanceForVisibleCanvas.LoadBlockViews(program, Canvas) is { } error)
            throw new InvalidOperationException(error);

        // The flavours are marked before they are updated, and both come before the frame, so that
        // its picture already has them.
        ValueFlavourManager.Instance.Updater.MarkAllAsDirty();
        ValueFlavourManager.Instance.UpdateFlavours();
        ExecutionHighlightManager.Instance.UpdateExecutionVisuals();
        RunFrame();
    }

    /// <summary>Stores a new project and opens it, with palette and toolbar, so that edits are saved and can be undone.</summary>
    public IProjectFolder Open(PCanvas canvas)
    {
        var folder = new DefaultPersistence().CreateNewProjectFolder(null);
        var metaData = new PMetaData(PMetaData.Timestamp(), PMetaData.Timestamp(), "Benchmark", PersistenceUtil.DefaultThumbnailName, 0);
        var program = new PProgram(canvas, null, null, null) { activeStartupCanvases = [CanvasType.Programming, CanvasType.Palette] };
        PersistenceManager.Instance.SaveProjectToDisk(new PProject(metaData, folder, program, null, null), evenIfReadOnly: false);
        ShowToolbar();
        Open(folder);
        return folder;
    }

    public void Open(IProjectFolder folder)
    {
        // Validation errors stop the benchmark, warnings don't, and a project that would need an
        // upgrade isn't given one.
        var project = PersistenceManager.Instance.LoadProject(folder, allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
        CanvasHandler.Instance.LoadProject(project, paletteContent: null, new DefaultPersistence(), resourceScope: null, PaletteLevel.LevelNotSet);
        RunFrame();
    }

    public void RunFrame()
    {
        // The step comes first, so that the picture shows what this step changed and not the state
        // before it.
        World.Step();
        screen.Write(pixels => World.Display.Draw(pixels));
    }

    public void Dispose()
    {
        App.End();
        World.Dispose();
    }

    private static void ShowToolbar()
    {
        var tools = new ToolbarLayout();
        tools.SetDuplicateButton(true);
        tools.SetUndoRedoButtons(true);
        tools.SetZoomToFitButton(true);
        ToolbarButtonHandler.Instance!.SetButtonLayout(tools);
    }

    private static Positioned<PSequence> MakeStrip(int index, int length)
    {
        // The strip's index shifts the nine types, so neighbouring strips differ: after Start,
        // strip 0 goes on with Types[1] and strip 1 with Types[2]. A strip of length 1 has only
        // its Start block. The strips lie below each other, at Y 3.5, 0.9, -1.7 and so on.
        var blocks = Enumerable.Range(1, length - 1).Select(place => new PInstruction(Types[(place + index) % Types.Length], null));
        return new(new PSequence { instructions = [new PInstruction("Start", null), .. blocks] }, new(-6, 3.5f - (index * StripHeight)));
    }
}
