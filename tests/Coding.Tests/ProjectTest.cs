using System.Numerics;
using Coding.Tests.Model;
using Engine.Input;
using Engine.Objects;
using Modules.SnapSystem;
using Programming;
using Programming.Palette;
using Programming.Persistence;

namespace Coding.Tests;

/// <summary>Base of tests that open a project on the real programming scene and work on it with the mouse, on 1280 × 800 pixels.</summary>
public abstract class ProjectTest : ProgramTest
{
    private int foldersMade;

    /// <param name="start">Starts the coding component, if that takes more than a host that sets nothing.</param>
    protected ProjectTest(Action<World>? start = null)
        : base(start ?? (world => world.StartFacade()))
    {
        ZIBInterface.OnZIBMessage += (type, text) => Messages.Add((type, text));
        ZIBInterface.Instance!.ThumbnailDimensions = new Vector2(256, 192);
        UndoRedoListener.Instance.RegisterOnUndoRedoCountChanged((undo, redo) => Steps = (undo, redo));
        CameraManager.Instance.ToggleCamera(true);
        World.Step(2);
    }

    /// <summary>What the host has been told.</summary>
    protected List<(MessageType Type, string Text)> Messages { get; } = [];

    /// <summary>What the buttons for undo and redo have last been told.</summary>
    protected (int Undo, int Redo) Steps { get; private set; }

    protected static ICanvasHandler Handler => CanvasHandler.Instance;

    protected static PProject Project => Handler.CurrentProject!.Project;

    /// <summary>All that are on the open canvas, oldest first.</summary>
    protected static List<IBlock> Blocks => [.. SnapSystemFacade.RealSnapBlockWorld.GetAllSnapBlocks().OfType<IBlock>()];

    /// <summary>The strips of the open canvas, such as "Start WaitForTime | Start".</summary>
    protected static string Strips => string.Join(" | ", Handler.CurrentProgrammingCanvasView.GetSequences().Select(Describe));

    /// <summary>The oldest of its type on the open canvas.</summary>
    protected static IBlock BlockOf(string typeName) => Blocks.First(block => block.Definition.TypeName == typeName);

    /// <summary>Strips of these block types, such as "Start WaitForTime", one below the other from the upper left of the view.</summary>
    internal static PCanvas CanvasOf(params string[] strips) => new(
        [
            .. strips.Select((strip, row) => new Positioned<PSequence>(
                new PSequence { instructions = [.. strip.Split(' ').Select(typeName => new PInstruction(typeName, null))] }, new Vector2(-4, 2.5f - (2.5f * row)))),
        ],
        null,
        null);

    /// <summary>An instruction of the project's own, to be given to <see cref="Store"/>.</summary>
    protected static PCompositeBlockDefinition Composite(string typeName, PCanvas canvas) =>
        new(BlockType.Instruction, Category.Composite, 0, typeName, IconLibrary.Instance.RandomIconName(), [], typeName, shape: null, nInners: 0, editable: true) { canvas = canvas };

    /// <summary>The pixel that shows a point of the canvas.</summary>
    protected static Vector2 Pixel(Vector2 point)
    {
        var pixel = CameraManager.Instance.ProgrammingCamera.WorldToScreen(new Vector3(point, 0));
        return new Vector2(pixel.X, pixel.Y);
    }

    /// <summary>A pixel of the block's body.</summary>
    protected static Vector2 Grip(IBlock block) => Pixel(block.View!.GetWorldPosition() + new Vector2(0.75f, -0.3f));

    protected static PProject Load(IProjectFolder folder) =>
        PersistenceManager.Instance.LoadProject(folder, allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);

    /// <summary>Writes a project into a new folder.</summary>
    protected ProjectFolder Store(PCanvas mainCanvas, params PCompositeBlockDefinition[] compositeBlocks)
    {
        var folder = NewFolder();
        var metaData = new PMetaData("2020-01-01T00:00:00", "2020-01-01T00:00:00", "Test", PersistenceUtil.DefaultThumbnailName, 0);
        var program = new PProgram(mainCanvas, null, null, null) { activeStartupCanvases = [CanvasType.Programming, CanvasType.Palette] };
        PersistenceManager.Instance.SaveProjectToDisk(new PProject(metaData, folder, program, new PPlayCanvas(), [.. compositeBlocks]), evenIfReadOnly: false);
        return folder;
    }

    protected ProjectFolder NewFolder() => new(Path.Combine(World.Folders.PersistentData, "Project" + ++foldersMade), SaveStrategy.NormalSave);

    /// <summary>Opens a new project with these strips.</summary>
    protected IProjectFolder Open(params string[] strips) => Open(Store(CanvasOf(strips)));

    protected IProjectFolder Open(IProjectFolder folder, PalettePersistenceModel? palette = null, PaletteLevel level = PaletteLevel.LevelNotSet)
    {
        Assert.True(Open(Load(folder), palette, level));
        return folder;
    }

    /// <summary>Opens it, and waits until it takes input.</summary>
    protected bool Open(PProject project, PalettePersistenceModel? palette = null, PaletteLevel level = PaletteLevel.LevelNotSet)
    {
        var isOpen = Handler.LoadProject(project, palette, new DefaultPersistence(), resourceScope: null, level);
        World.Step(3);
        return isOpen;
    }

    protected void Close()
    {
        var isClosed = false;
        Handler.ExitProject(() => isClosed = true);
        Assert.True(World.StepUntil(() => isClosed));
    }

    /// <summary>Goes into the canvas of a composite block.</summary>
    protected void Edit(string typeName)
    {
        Handler.LoadCompositeBlock((ICompositeBlockDefinition)BlockDefinitionManager.Instance.GetBlockDefinition(typeName)!);
        World.Step(2);
    }

    protected void BackToMainCanvas()
    {
        Handler.CloseCompositeBlockView();
        World.Step(2);
    }

    /// <summary>Drags a block with all that hangs from it by so many pixels, and lets the camera come to rest.</summary>
    protected void Move(IBlock block, float right, float up)
    {
        World.Drag(Grip(block), Grip(block) + new Vector2(right, up));
        World.StepUntil(() => !CameraManager.Instance.IsAnimating);
    }

    private static string Describe(IInstructionBlock block) => block.Definition.TypeName + (block.NextInstruction is { } next ? " " + Describe(next) : "");
}
