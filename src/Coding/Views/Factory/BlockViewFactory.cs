/*
 * Turns block definitions or existing models into views for a given snap block world. The
 * overloads that take a definition have BlockModelFactory make a model and pass it on; those that
 * take a model build the content view, add what its kind needs, and end in Start, which wraps it
 * for the snap engine. Initialize has to run first, since it registers Instance, fetches the
 * canvas handler and gives the snap engine its sounds, drop zones and parent transforms.
 */
using Kivo.Logger;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>Makes the views of blocks, and sets the snap engine up for them.</summary>
public sealed partial class BlockViewFactory : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<BlockViewFactory>();
    private static readonly ClassWide<BlockViewFactory> Registered = new();

    /// <summary>
    /// Null until Initialize has run; InitiateBlockDrag relies on it.
    /// </summary>
    private CanvasHandler canvasHandler = null!;

    public static BlockViewFactory Instance => Registered.Value;

    /// <summary>
    /// Holds every manager that Initialize asks the bundle for, besides some that are used through
    /// their own Instance. A new request to the bundle needs its type in here.
    /// </summary>
    public IReadOnlyList<Type> DependencyTypes { get; } =
    [
        typeof(BlockCategoryColorLibrary), typeof(PaletteManager), typeof(PaletteCanvas), typeof(CanvasHandler), typeof(SpriteRepo),
        typeof(CameraManager), typeof(FeatureManager), typeof(CompositeBlockDropZone), typeof(InteractionAudioBank),
    ];

    /// <summary>Of the shadows that show where dragged blocks would snap.</summary>
    [Authored]
    public Material GhostMaterial { get; set; } = new(new GhostLook());

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        canvasHandler = bundle.GetManager<CanvasHandler>();
        // Black with an alpha of 75 out of 255, so about 29 percent opaque.
        SetBlockGhostColor(Color.FromBytes(0, 0, 0, 75));

        SnapSystemConfiguration.SnapSoundRepo = new SnapSoundRepo(bundle.GetManager<InteractionAudioBank>());
        SnapSystemConfiguration.DropZones =
            [bundle.GetManager<CompositeBlockDropZone>(), new InterruptingDeletionDropZone(bundle.GetManager<PaletteManager>().BlockDeletionArea)];
        SnapSystemConfiguration.PaletteParentTransform = bundle.GetManager<PaletteCanvas>().Transform;
        SnapSystemConfiguration.ProgrammingParentTransform = canvasHandler.CurrentCanvasTransform;
        // A mask with one bit set, at the layer's number: layer 3, for instance, would give 8.
        SnapSystemConfiguration.IgnoreLayerMask = 1u << LayerManager.CompositePreviewLayer;
    }

    public void TearDown()
    {
    }

    /// <summary>
    /// Changes the shared material rather than a single ghost. The key must be the name that the
    /// material's look uses for the colour.
    /// </summary>
    public void SetBlockGhostColor(Color color) => GhostMaterial["_GhostColor"] = color;

    /// <summary>Makes a block and its view; none for kinds of blocks that have no view.</summary>
    public BlockView? CreateBlockViewOnCanvas(IBlockDefinition definition, ISnapBlockWorld world)
    {
        // Data blocks are told apart by shape, so they need two cases. One with another shape
        // matches neither and ends in the default, where the log names its type but not its shape.
        switch (definition)
        {
            case IDataBlockDefinition { Shape: BlockShape.RegularData } reporter:
                return CreateRegularDataBlockView(reporter, world);
            case ICommentBlockDefinition comment:
                return CreateCommentView(comment, world);
            case IInstructionBlockDefinition instruction:
                return CreateInstructionView(instruction, world);
            case IDataBlockDefinition { Shape: BlockShape.BinaryInput } @operator:
                return CreateOperatorView(@operator, world);
            default:
                Logger.Error("Unknown IAtomicViewDefinition type: " + definition.GetType().Name);
                return null;
        }
    }

    public BlockView CreateInstructionView(IInstructionBlockDefinition definition, ISnapBlockWorld world) =>
        CreateInstructionView(BlockModelFactory.CreateInstruction(definition), world);

    /// <summary>
    /// Also serves instructions that already exist, whose snap points and parameters are bound to
    /// the new view.
    /// </summary>
    public BlockView CreateInstructionView(IInstructionBlock instruction, ISnapBlockWorld world)
    {
        var view = (InstructionBlockView)CreateSnapBlockContentView(instruction.Definition, instruction.SnapPoints);
        var shape = instruction.Definition.Shape;
        // The left place takes the flow in and the right one lets it out. Shapes that begin or end
        // a strip lack one of them, so nothing can be attached there.
        if (!shape.HasFlowInSnapPoint())
            RemoveExcessSnapPoints(view, PhysicalDirection.Left);
        if (!shape.HasFlowOutSnapPoint())
            RemoveExcessSnapPoints(view, PhysicalDirection.Right);

        view.PlaceInnerViews();
        CreateDefaultValueProviders(instruction, view);
        return Start(view, instruction, world);
    }

    /// <summary>None for data blocks of other shapes than reporters and operators.</summary>
    public BlockView? CreateDataBlockView(IDataBlock dataBlock, ISnapBlockWorld world)
    {
        switch (dataBlock.Definition.Shape)
        {
            case BlockShape.BinaryInput:
                return CreateOperatorView(dataBlock, world);
            case BlockShape.RegularData:
                return CreateRegularDataBlockView(dataBlock, world);
            // Catches each remaining shape and names it for the log. Callers must be ready for
            // null.
            case var shape:
                Logger.Error("Cannot create a DataBlock view for block model with shape " + shape);
                return null;
        }
    }

    public BlockView CreateRegularDataBlockView(IDataBlockDefinition definition, ISnapBlockWorld world) =>
        CreateRegularDataBlockView(BlockModelFactory.CreateRegularDataBlock(definition), world);

    public BlockView CreateRegularDataBlockView(IDataBlock model, ISnapBlockWorld world)
    {
        // Must come first, since the literals and the display are hung into places of this view.
        var view = CreateSnapBlockContentView(model.Definition, model.SnapPoints);
        CreateDefaultValueProviders(model, view);
        CreateOutputDisplay(model, view);
        return Start(view, model, world);
    }

    public BlockView CreateOperatorView(IDataBlockDefinition definition, ISnapBlockWorld world) =>
        CreateOperatorView(BlockModelFactory.CreateOperator(definition), world);

    public BlockView CreateOperatorView(IDataBlock model, ISnapBlockWorld world)
    {
        var view = CreateSnapBlockContentView(model.Definition, model.SnapPoints);
        // Comes before the literals because CreateDefaultValueProviders also orders each place
        // among its siblings. Moving the places to another parent afterwards would undo that
        // order.
        ConfigureOperationView(view);
        CreateDefaultValueProviders(model, view);
        CreateOutputDisplay(model, view);
        return Start(view, model, world);
    }

    public BlockView CreateCommentView(ICommentBlockDefinition definition, ISnapBlockWorld world) =>
        CreateCommentView(BlockModelFactory.CreateCommentBlock(definition), world);

    /// <summary>
    /// Comments get neither literals nor an output display, so the content view goes straight to
    /// Start.
    /// </summary>
    public BlockView CreateCommentView(ICommentBlock model, ISnapBlockWorld world) =>
        Start(CreateSnapBlockContentView(model.Definition, model.SnapPoints), model, world);

    /// <summary>
    /// The last step for each kind of block. It returns the content view, not the root that the
    /// snap engine wraps around it; InitiateBlockDrag reaches that root as the view's parent.
    /// Callers also read SnapBlockView from the result without a check, so a view mustn't be handed
    /// out before this has run.
    /// </summary>
    private static BlockView Start(BlockView view, ISnapBlock block, ISnapBlockWorld world)
    {
        var root = SnapSystemViewFactory.Instance.CreateSnapBlockView(view, block, world);
        LayerManager.SetLayer(root, LayerManager.RenderLayer);
        return view;
    }
}
