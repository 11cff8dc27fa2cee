using System.Numerics;
using Modules.SnapSystem;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>From records to blocks that one sees.</summary>
public sealed partial class CanvasHandler
{
    public string GetCanvasAsJson() => OpenProject.SaveCanvasToJson();

    public void LoadMainCanvas(string json) => LoadFromEarlier(Parse<PCanvas>(json));

    public void LoadCompositeBlock(string json) => LoadFromEarlier(Parse<PCompositeBlockDefinition>(json).canvas);

    public void CreateCanvasContentOnCurrentCanvas(PCanvas canvas) => CreateProgrammingCanvasContent(canvas, CurrentProgrammingCanvasView);

    public void CreateProgrammingCanvasContent(PCanvas canvas, IProgrammingCanvasView canvasToPopulate)
    {
        var world = canvasToPopulate.SnapBlockWorld;
        canvasToPopulate.ClearCanvas();
        if (new ProjectDeserializer(world).LoadBlockViews(canvas, canvasToPopulate) is { } error)
            throw new InvalidDataException("Couldn't deserialize canvas. Error when loading: " + error);

        var flavours = ValueFlavourManager.Instance;
        var updater = world == flavours.RealWorld ? flavours.Updater : new ValueFlavourUpdater(world);
        updater.MarkAllAsDirty();
        updater.UpdateFlavours();
        ExecutionHighlightManager.Instance.UpdateExecutionVisuals();
    }

    public EngineObject CreateCanvasContent(PCanvas canvas)
    {
        var root = ProgrammingScene.BuildOffScreenCanvas(App.World);
        try
        {
            var view = root.GetComponentsInChildren<ProgrammingCanvasView>()[0];
            view.SnapBlockWorld = SnapSystemFacade.CreateSimpleSnapBlockWorld();
            CreateProgrammingCanvasContent(canvas, view);
        }
        catch
        {
            App.World.Destroy(root);
            throw;
        }

        LayerManager.SetLayer(root.Transform, LayerManager.ThumbnailLayer);
        return root;
    }

    public BlockView? DuplicateBlocks(IBlock firstBlock)
    {
        var deserializer = ProjectDeserializer.InstanceForVisibleCanvas;
        var context = new SaveContext(new PCanvas());
        var allowance = new CopyAllowance(paletteManager.BlockRestrictionsLeft(), paletteManager.IsBlockGreyedOut);
        IBlock? copy = firstBlock switch
        {
            IInstructionBlock strip => deserializer.DeserializeSequence(context.DuplicateSerializablePositionedSequence(strip, allowance.StopsAt).PositionedObject),
            IDataBlock value => deserializer.DeserializePDataBlock(context.CreateSerializablePositionedDataBlock(value).PositionedObject),
            _ => null,
        };
        if (copy is null)
            return null;

        var view = deserializer.CreateStrip(copy, CurrentProgrammingCanvasView);
        ValueFlavourManager.Instance.UpdateFlavours();
        ExecutionHighlightManager.Instance.UpdateExecutionVisuals();
        return view;
    }

    public void ClearCanvas()
    {
        CurrentProgrammingCanvasView.ClearCanvas();
        CurrentPlayCanvasView.ClearCanvas();
        CameraManager.Instance.CameraWorldPosition = Vector3.Zero;
        CompositeBlockDefinitionsChanged = false;
    }

    private void LoadFromEarlier(PCanvas canvas)
    {
        if (CurrentProject is { } open)
            new CanvasRenewal(canvas, open.Project.compositeBlockDefinitions).Run();
        CreateCanvasContentOnCurrentCanvas(canvas);
    }

    private static T Parse<T>(string json)
        where T : class => JsonParser.Parser.DeserializeJson<T>(json) ?? throw new InvalidDataException($"The text holds no {typeof(T).Name}.");
}
