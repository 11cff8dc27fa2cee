/*
 * Sizes a block by what is plugged into its slots. Initialize binds the background, picks out the
 * parameter points and runs each point that has a snap point through UpdateSizeForSnapPoint, which
 * is also the way in for later changes. There the background takes in the new dimension first, and
 * only then are the subclass's Width and Height read, applied and reported. The parameter icons
 * are placed last, because the slots may have moved.
 */
using System.Numerics;
using Modules.SnapSystem;
using Modules.SnapSystem.Formula;

namespace Programming;

/// <summary>The view of a block that has a slot for each parameter.</summary>
public abstract class BlockViewWithParameters : BlockView, ISignallingView
{
    /// <summary>
    /// Empty until Initialize has filtered the points, so HasParameters is false before that.
    /// </summary>
    private List<SnapPointViewDefinition> parameters = [];
    private ParameterBlockView[]? parameterIcons;
    private bool snapPointsInitialized;

    public abstract float Width { get; }

    public abstract float Height { get; }

    /// <summary>The points of the parameters follow those of the template.</summary>
    public override List<SnapPointViewDefinition> SnapPointViewDefinitions
    {
        get
        {
            // This is the base's own list: the slots' points are added to it once and stay there
            // for later reads.
            var definitions = base.SnapPointViewDefinitions;
            if (!snapPointsInitialized)
                AddParameterPoints(definitions);
            return definitions;
        }
    }

    protected BackgroundHandlerWithParameters Background => field ??= (BackgroundHandlerWithParameters)BlockViewBackgroundHandler;

    protected bool HasParameters => parameters.Count > 0;

    protected BlockShape Shape => Block!.Definition.Shape;

    public void SetSignalColor(Color color) => Background.SetSignalColor(color);

    public void ResetSignalColor() => Background.ResetSignalColor();

    public override void Initialize()
    {
        base.Initialize();
        Background.SetBlockView(this);
        // Has to come before the loop below, since BearsOnSize looks snap points up in this list.
        parameters = SnapPointViewDefinitions.FindAll(
            definition => definition.Name.StartsWith(BlockModelFactory.ParameterSnapPointName, StringComparison.Ordinal));

        var environment = new NormalFormulaEnvironment();
        foreach (var definition in SnapPointViewDefinitions)
        {
            // The call is virtual, so overrides in subclasses run here too, before their own
            // Initialize has gone on.
            if (definition.SnapPoint is { } point)
                UpdateSizeForSnapPoint(point, environment.Evaluate(point), connected: false, onlyVisual: false);
        }

        // A block without parameters may have come through the loop without any point that bears
        // on its size.
        if (!HasParameters)
            UpdateSizeOfBlock();
        // Size updates in the loop above ran while the icons were still null, hence the extra
        // placing at the end.
        parameterIcons = BlockViewFactory.CreateParameterIcons(Block!.Definition, Transform);
        if (parameterIcons?.Any(icon => icon.Icon.Enabled) == true)
            BlockFactoryUtility.RaiseIcon(IconImage.RectTransform, Height);
        PlaceParameterIcons();
    }

    public override void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        base.UpdateSizeForSnapPoint(snapPoint, dimension, connected, onlyVisual);
        // Points such as those of the flow stop here; the base call has already refreshed the
        // execution highlight.
        if (!BearsOnSize(snapPoint))
            return;

        Background.UpdatePositionAndSize(snapPoint, dimension, connected, onlyVisual);
        UpdateSizeOfBlock();
    }

    protected override void InstantiateClones()
    {
        base.InstantiateClones();
        // The base call must come first: it makes the background clone that these copies are put
        // under.
        foreach (var icon in parameterIcons ?? [])
            CloneOntoBackground(icon.Object);
    }

    /// <summary>The other points only say where the block's neighbours are.</summary>
    protected bool BearsOnSize(SnapPoint snapPoint)
    {
        if (snapPoint.Attributes.Surface == SnapSurface.Inner)
            return true;

        foreach (var parameter in parameters)
        {
            if (parameter.SnapPoint == snapPoint)
                return true;
        }

        return false;
    }

    private void AddParameterPoints(List<SnapPointViewDefinition> definitions)
    {
        // Set before the loop, so that a read of the points while they are being added can't add
        // them twice.
        snapPointsInitialized = true;
        foreach (var (index, slot) in Background.ParameterBackgroundHandlers.Index())
        {
            slot.BottomSnapPointViewDefinition = new SnapPointViewDefinition
            {
                Name = BlockModelFactory.GetParameterSnapPointName(index),
                AttachPoint = slot.AttachPoint,
                Dimensions = Background.FirstSlotSize,
            };
            definitions.Add(slot.BottomSnapPointViewDefinition);
        }
    }

    private void UpdateSizeOfBlock()
    {
        RectTransform.Size = new Vector2(Width, Height);
        ReportSize(RectTransform.Size);
        PlaceParameterIcons();
    }

    private void PlaceParameterIcons() => BlockViewFactory.UpdateParameterIcons(parameterIcons, parameters, Block!.Definition);
}
