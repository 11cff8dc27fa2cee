/*
 * Puts a block's view together from a template and fits it to the block's definition.
 * CreateSnapBlockContentView comes first: it instantiates the template that TemplateFor picks,
 * sets up the icon, lays the background behind it and binds the model's snap points to places on
 * the view by name. The later steps look those places up by the same names, so a name that differs
 * between model and template breaks them. Literals and output displays are then hung into the
 * finished view and tied to the model, which is how changes in a parameter or a running program's
 * values reach the screen.
 */
using System.Numerics;
using Modules.Common.Extensions;
using Modules.SnapSystem;
using Programming.Block.Views;

namespace Programming;

/// <summary>The steps in which a view is put together.</summary>
public sealed partial class BlockViewFactory
{
    /// <summary>The parts of a block that stand on its left part, or on its right one.</summary>
    private const float IconDistanceFromEdge = 75;

    /// <summary>
    /// The fallback for instruction shapes that TemplateFor doesn't name. Like the other
    /// instruction templates it must carry an InstructionBlockView, because CreateInstructionView
    /// casts to that.
    /// </summary>
    [Authored]
    public Template BlockViewPrefab { get; set; } = new("BlockView", InstructionViewTemplate.Build);

    [Authored]
    public Template OneInnerInstructionPrefab { get; set; } = new("OneInnerInstruction", InstructionViewTemplate.BuildWithLane);

    [Authored]
    public Template SwitchInstructionPrefab { get; set; } = new("SwitchInstruction", InstructionViewTemplate.BuildWithTwoLanes);

    /// <summary>
    /// Also what TemplateFor falls back to for a definition that is neither an operator, an
    /// instruction nor a comment.
    /// </summary>
    [Authored]
    public Template RegularDataBlockViewPrefab { get; set; } = new("RegularDataBlockView", DataViewTemplate.Build);

    [Authored]
    public Template OperatorBlockViewPrefab { get; set; } = new("OperatorBlockView", DataViewTemplate.BuildOperator);

    [Authored]
    public Template CommentBlockPrefab { get; set; } = new("CommentBlock", CommentViewTemplate.Build);

    [Authored]
    public Template DefaultParameterPrefab { get; set; } = new("LiteralInput", LiteralInputTemplate.Build);

    [Authored]
    public Template OutputDisplayPrefab { get; set; } = new("OutputDisplay", OutputDisplayTemplate.Build);

    /// <summary>
    /// Read through Instance by the static CreateParameterIcon, so the factory must be registered
    /// before icons are made.
    /// </summary>
    [Authored]
    public Template ParameterPrefab { get; set; } = new("Parameter", ParameterIconTemplate.Build);

    /// <summary>Makes what draws a block, and binds the block's points to their places on it.</summary>
    public BlockView CreateSnapBlockContentView(IBlockDefinition definition, IReadOnlyList<SnapPoint> snapPoints)
    {
        var view = World.Instantiate(TemplateFor(definition)).GetComponent<BlockView>()!;
        SetUpIcon(view.IconImage, definition);

        // The background becomes the first child, so that the icon and the template's other parts
        // are drawn over it.
        var background = BlockBackgroundFactory.Instance.CreateBlockBackground(definition)!;
        background.SetParent(view.Transform, keepWorldPlacement: false);
        background.SetAsFirstSibling();

        // Points are matched by name. Where the template has no place of that name, the assignment
        // is skipped without an error.
        foreach (var point in snapPoints)
            view.GetSnapPointViewDefinition(point.Name)?.SnapPoint = point;
        if (definition is IInstructionBlockDefinition { Shape: BlockShape.Loop or BlockShape.LoopForever or BlockShape.Context })
        {
            // These shapes enclose other blocks below a top bar, so their neighbours attach at the
            // bar's height. Both places must still exist here; CreateInstructionView takes surplus
            // ones away only after this step.
            foreach (var name in (ReadOnlySpan<string>)[BlockModelFactory.FlowInSnapPointName, BlockModelFactory.FlowOutSnapPointName])
                view.GetSnapPointViewDefinition(name)!.AttachPoint!.SetAnchoredYPosition(-DimensionConsts.EnclosingTopHeight);
        }

        view.Object.AddComponent<HelpInvoker>(help => help.HelpId = definition.TypeName);

        // A double click on a start block would run the strip twice, and make a trigger deaf again.
        view.Object.AddComponent<SingleStep>();
        return view;
    }

    /// <summary>Takes away the place for a neighbour that the block can't have.</summary>
    public void RemoveExcessSnapPoints(BlockView contentView, PhysicalDirection physicalDirection) =>
        World.Destroy(contentView.Transform.Find(physicalDirection + "AttachPoint")?.Object);

    /// <summary>Gives each parameter the literal that counts while nothing is plugged in.</summary>
    public void CreateDefaultValueProviders(IBlock block, BlockView contentView)
    {
        // The index names the snap point, so the order of the parameters has to match the
        // numbering of the places in the template. A block without parameters passes through
        // unchanged.
        foreach (var (index, parameter) in block.Parameters.Index())
        {
            var home = contentView.GetSnapPointViewDefinition(BlockModelFactory.GetParameterSnapPointName(index))!.AttachPoint!;
            var literal = CreateDefaultArgument(parameter, block);
            literal.Transform.SetParent(home, keepWorldPlacement: false);
            literal.RectTransform.AnchoredPosition = Vector2.Zero;
            // Each pass puts its place in front of its siblings. With two places under one parent,
            // parameter 1 therefore ends up before parameter 0.
            home.SetAsFirstSibling();

            // The same handler listens to both, so the literal already reacts while a block is
            // only previewed in the slot, not just when it is plugged in.
            parameter.SubscribeOnUsingDefaultVPChanged(literal.OnUsingDefaultVPChanged);
            parameter.SubscribeOnSnapPreview(literal.OnUsingDefaultVPChanged);
            parameter.OnValueFlavourChanged += literal.SetValueFlavour;
            // The event tells only of later changes, so a flavour that the parameter already has
            // must be passed on by hand.
            if (parameter.ValueFlavour is { } flavour)
                literal.SetValueFlavour(flavour);
        }
    }

    /// <summary>
    /// Builds the literal from the parameter's definition and its default value provider, but
    /// neither places it nor subscribes it to the parameter; CreateDefaultValueProviders does both.
    /// Throws when either argument is null.
    /// </summary>
    public LiteralInput CreateDefaultArgument(IParameter parameter, IBlock block)
    {
        ArgumentNullException.ThrowIfNull(parameter);
        ArgumentNullException.ThrowIfNull(block);
        var literal = World.Instantiate(DefaultParameterPrefab).GetComponent<LiteralInput>()!;
        literal.SetShapeAndType(ShapeFor(parameter, block), parameter.ParameterDefinition.ValueType);
        literal.Parameter = parameter;
        literal.ValueProvider = parameter.DefaultValueProvider;
        return literal;
    }

    /// <summary>Shows what the block gives, above the point by which it plugs into others.</summary>
    public void CreateOutputDisplay(IDataBlock block, BlockView contentView)
    {
        var display = World.Instantiate(OutputDisplayPrefab, contentView.BlockViewBackgroundHandler.Transform).GetComponent<OutputDisplay>()!;
        // Hidden until something enables it. If the display isn't alive yet, SetEnabled only notes
        // the flag, and OnCreated applies it later.
        display.SetEnabled(false);
        display.Transform.SetAsFirstSibling();
        // From here on the model holds the display, through which values can be shown without
        // knowing the view.
        block.OutputDisplay = display;
        contentView.PlaceOutputDisplay(display);
    }

    /// <summary>An operator's icon and points move with the parts of its body that they stand on.</summary>
    private static void ConfigureOperationView(BlockView blockView)
    {
        // Parts that are switched off are searched too. Both components must be somewhere below
        // the view, or the lines that use them fail.
        var output = blockView.Object.GetComponentInChildren<OperatorOutputPosition>(withInactive: true)!;
        var input = blockView.Object.GetComponentInChildren<OperatorInputPosition>(withInactive: true)!;
        blockView.IconImage.Transform.SetParent(output.OutputRect);
        blockView.IconImage.RectTransform.SetAnchoredXPosition(0);

        // The output point keeps the offset it had in the template, whereas both inputs are set to
        // zero and so sit right on their rectangles. Parameter 0 goes left and 1 right, which must
        // agree with ShapeFor.
        Move(BlockModelFactory.OutputSnapPointName, output.OutputRect);
        Move(BlockModelFactory.GetParameterSnapPointName(0), input.LeftInputRect).AnchoredPosition = Vector2.Zero;
        Move(BlockModelFactory.GetParameterSnapPointName(1), input.RightInputRect).AnchoredPosition = Vector2.Zero;

        RectTransform Move(string pointName, Transform home)
        {
            var place = blockView.GetSnapPointViewDefinition(pointName)!.AttachPoint!;
            place.SetParent(home, keepWorldPlacement: false);
            return place;
        }
    }

    private static void SetUpIcon(Image icon, IBlockDefinition definition)
    {
        icon.RectTransform.AnchoredPosition = BlockFactoryUtility.GetIconPosition(definition);
        icon.RectTransform.SizeDelta = BlockFactoryUtility.GetIconSize(definition);
        // Position and size are set before this check, so a hidden icon has them as well.
        if (definition.CanvasIcon is not { } sprite)
        {
            icon.Object.SetActive(false);
            return;
        }

        icon.Sprite = sprite;
        // This renames the sprite's texture itself, not something of this view. If definitions
        // share a texture, it bears the name of the one built last.
        sprite.Texture.Name = definition.TypeName;
        if (definition is not IInstructionBlockDefinition)
            return;

        // Only the horizontal place is replaced; the height from GetIconPosition stays. A Loop's
        // icon sits 75 units right of the left edge, a LoopForever's 75 units left of the right
        // edge.
        if (definition.Shape is BlockShape.Loop or BlockShape.Context)
            AnchorIcon(icon.RectTransform, 0, IconDistanceFromEdge);
        else if (definition.Shape == BlockShape.LoopForever)
            AnchorIcon(icon.RectTransform, 1, -IconDistanceFromEdge);
    }

    /// <summary>
    /// An edge of 0 is the left side of the parent and 1 the right one, so a distance from the
    /// right must be negative to point inwards. Giving both anchors the same X keeps the icon from
    /// stretching as the block grows wider.
    /// </summary>
    private static void AnchorIcon(RectTransform icon, float edge, float distance)
    {
        icon.AnchorMin = icon.AnchorMin with { X = edge };
        icon.AnchorMax = icon.AnchorMax with { X = edge };
        icon.SetAnchoredXPosition(distance);
    }

    /// <summary>
    /// An operator's literals are the two halves of its body: position 0 gives Left, and whatever
    /// else gives Right. Other blocks get symmetric ones.
    /// </summary>
    private static AbstractValueProviderDisplay.Shape ShapeFor(IParameter parameter, IBlock block)
    {
        if (block is not IDataBlock { Definition.Shape: BlockShape.BinaryInput })
            return AbstractValueProviderDisplay.Shape.Symmetric;
        return parameter.Position == 0 ? AbstractValueProviderDisplay.Shape.Left : AbstractValueProviderDisplay.Shape.Right;
    }

    /// <summary>
    /// The order of the arms counts. A definition that is an instruction is decided by its shape
    /// alone, even if it were a comment definition too. The last arm takes what is left without
    /// complaint, so unknown kinds have to be turned away earlier, as CreateBlockViewOnCanvas does.
    /// </summary>
    private Template TemplateFor(IBlockDefinition definition) => definition switch
    {
        IDataBlockDefinition { Shape: BlockShape.BinaryInput } => OperatorBlockViewPrefab,
        IInstructionBlockDefinition instruction => instruction.Shape switch
        {
            BlockShape.Loop or BlockShape.LoopForever or BlockShape.Context => OneInnerInstructionPrefab,
            BlockShape.Switch => SwitchInstructionPrefab,
            BlockShape.Comment => CommentBlockPrefab,
            _ => BlockViewPrefab,
        },
        ICommentBlockDefinition => CommentBlockPrefab,
        _ => RegularDataBlockViewPrefab,
    };
}
