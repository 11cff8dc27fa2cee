/*
 * Builds the palette's entries from block definitions: a slot sized by shape and parameters, a
 * body, an icon, and a marker on blocks that can be opened. CreateBlockPaletteView chooses the
 * tap's action first, because the marker depends on it, and leaves the assembly to
 * CreateNonInteractiveBlockPaletteView. Help pictures use that second method alone and are cloned
 * from its view. Initialize has to run before all this, since it sets both the shared instance and
 * the feature manager that the editing checks ask.
 */
using System.Collections;
using System.Numerics;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Makes the views of the palette's blocks, and decides what a tap on each does.</summary>
public sealed class BlockPaletteViewFactory : Component, IManager
{
    public const string PaletteBlockName = "PaletteBlock";

    private const float BinaryInputPaletteHeight = 119;
    private const float OperatorPaletteWidth = 249;
    private const float SwitchPaletteWidth = 258;
    private const float CommentPaletteWidth = 200;
    private const int FormalParameters = 9;

    private static readonly ClassWide<BlockPaletteViewFactory> Registered = new();

    private FeatureManager featureManager = null!;

    public static BlockPaletteViewFactory Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SpriteRepo), typeof(BlockBackgroundFactory), typeof(FeatureManager)];

    [Authored]
    public Template BlockPaletteViewPrefab { get; set; } = new("BlockPaletteView", PaletteEntryTemplate.Build);

    [Authored]
    public Template OperatorPaletteBackgroundPrefab { get; set; } = new("OperatorPaletteBackground", PaletteEntryTemplate.BuildOperatorBody);

    [Authored]
    public Template ModelBlockIndicatorPrefab { get; set; } = new("ModelBlockIndicator", PaletteEntryTemplate.BuildMarker);

    /// <summary>One icon for each formal parameter that a composite block can have.</summary>
    public Sprite?[] ParameterNrIcons
    {
        // Loaded at the first read and then kept. An array that is set before that is returned
        // instead, and nothing is loaded.
        get => field ??= NumberedIcons("Parameter-", FormalParameters);
        set;
    }

    /// <summary>One icon for each strip that a composite block can be given.</summary>
    public Sprite?[] StripParameterNrIcons => field ??= NumberedIcons("StripParameter-", StripParameterBlockDefinition.NumberOfStripsAllowed);

    /// <summary>
    /// Asked of the feature manager at each read, but a view that is already made keeps the action
    /// and marker it was given.
    /// </summary>
    public bool IsLibraryBlockEditingEnabled => featureManager.FeatureIsEnabled(FeatureManager.Feature.LibraryBlockEditing);

    public bool IsIgnoreModelBlockEditPaletteEnabled => featureManager.FeatureIsEnabled(FeatureManager.Feature.IgnoreModelBlockEditPaletteSetting);

    public static float GetBlockPaletteViewHeight(BlockShape shape) => shape switch
    {
        BlockShape.BinaryInput => BinaryInputPaletteHeight,
        BlockShape.RegularData => DimensionConsts.DataBlockHeight + DimensionConsts.DataBlockPadding,
        _ => 2 * DimensionConsts.UnitSize.Y,
    };

    public static float GetBlockPaletteViewWidth(IBlockDefinition definition)
    {
        var parameters = definition.ParameterDefinitions.Count;
        // Each parameter after the first adds twice the constant, and half of it is taken off
        // once. Were the constant 40, two parameters would add 80 - 20 = 60 and three 160 - 20 =
        // 140; none or one adds nothing.
        var extra = parameters < 2 ? 0 : ((parameters - 1) * 2 * DimensionConsts.PaletteMultiParamWidth) - (DimensionConsts.PaletteMultiParamWidth / 2);
        // Stays 0 for what is neither an instruction nor a comment, such as a trigger, whose width
        // then comes from its padding and parameters.
        var body = definition switch
        {
            IInstructionBlockDefinition => (2 * DimensionConsts.UnitSize.X) + DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth,
            ICommentBlockDefinition => CommentPaletteWidth,
            _ => 0,
        };
        // Operators and switches have fixed widths, and loops and contexts leave the parameters
        // out. For data blocks the edge is taken off the extra width, but never below 0: with one
        // parameter the extra is 0, and without the limit the block would become narrower by the
        // edge.
        return definition.Shape switch
        {
            BlockShape.Regular => body + extra,
            BlockShape.Start or BlockShape.End => body + extra + (parameters > 0 ? DimensionConsts.TriggerWithParameterPadding : DimensionConsts.TriggerPadding),
            BlockShape.BinaryInput => OperatorPaletteWidth,
            BlockShape.RegularData => (2 * (DimensionConsts.DataBlockUnitSize.X + DimensionConsts.DataBlockPadding)) + MathF.Max(extra - DimensionConsts.DataBlockEdgeWidth, 0),
            BlockShape.Loop or BlockShape.LoopForever or BlockShape.Context =>
                body + DimensionConsts.EnclosingInstructionRightWidth + DimensionConsts.DefaultEmptyInnerWidthPalette,
            BlockShape.Switch => SwitchPaletteWidth,
            _ => body,
        };
    }

    public static bool IsLibraryBlock(IBlockDefinition definition) => ModelUtil.TypeNameIsLibraryBlock(definition.TypeName);

    public static bool IsMarkedEditable(IBlockDefinition definition) => definition is ICompositeBlockDefinition { SerializableBlockDefinition.editable: true };

    /// <summary>
    /// Needs a local folder that lies under the built-in library's path; a composite block with
    /// another kind of folder gives false.
    /// </summary>
    public static bool IsBuiltInLibraryBlock(IBlockDefinition definition) =>
        definition is ICompositeBlockDefinition { SerializableBlockDefinition.folder: LocalURLCompositeBlockFolder folder }
        && BlockLibrary.BuiltinBlockLibraryPath.IsBaseOfPlatformSafe(folder.BlockFolderURL);

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        featureManager = bundle.GetManager<FeatureManager>();
    }

    public void TearDown()
    {
    }

    /// <summary>
    /// There are two ways to true, and both need a composite block. A library block passes while
    /// library editing is enabled, marked or not. A block marked editable passes when the palette
    /// allows editing or the ignore feature overrides that, so a marked library block can pass even
    /// with library editing off.
    /// </summary>
    public bool IsEditableAsCompositeBlock(IBlockDefinition definition) => definition is ICompositeBlockDefinition
        && ((IsLibraryBlock(definition) && IsLibraryBlockEditingEnabled)
            || (IsMarkedEditable(definition) && (PaletteStateController.Instance.AllowCompositeBlockEditing || IsIgnoreModelBlockEditPaletteEnabled)));

    public BlockPaletteView CreateBlockPaletteView(IBlockDefinition definition)
    {
        // The order matters: a user sound gets the sound action even if it is editable as a
        // composite block, and so it gets no marker either.
        PaletteSpecialAction? action = definition switch
        {
            ICompositeBlockDefinition { Category: Category.UserSound } => new EditSoundBlockSpecial(),
            _ when IsEditableAsCompositeBlock(definition) => new EditCompositeBlockSpecial(),
            _ => null,
        };
        var view = CreateNonInteractiveBlockPaletteView(definition, markAsEditable: action is EditCompositeBlockSpecial);
        view.SpecialAction = action;
        view.With<HelpInvoker>(help => help.HelpId = definition.TypeName);
        return view;
    }

    /// <param name="markAsEditable">Whether it shows that it can be opened.</param>
    public BlockPaletteView CreateNonInteractiveBlockPaletteView(IBlockDefinition definition, bool markAsEditable)
    {
        var view = World.Instantiate(BlockPaletteViewPrefab).GetComponent<BlockPaletteView>()!.Named(PaletteBlockName + definition.TypeName);
        // The spacing widens only the slot. The container's two margins take half of it each,
        // which leaves the body exactly the width computed here.
        var slot = new Vector2(GetBlockPaletteViewWidth(definition) + PaletteUtil.PaletteBlockSpacing, GetBlockPaletteViewHeight(definition.Shape));
        view.Definition = definition;
        view.LayoutElement.MinWidth = slot.X;
        view.LayoutElement.MinHeight = slot.Y;
        // Set directly as well as through the layout element, because PlaceBody and PlaceIcon read
        // this height straight afterwards.
        view.RectTransform.Size = slot;

        var body = definition is IDataBlockDefinition { Shape: BlockShape.BinaryInput } @operator
            ? CreateOperatorBody(@operator)
            : BlockBackgroundFactory.Instance.CreateBlockBackground(definition)!.GetComponent<BlockViewBackgroundHandler>()!;
        PaletteEntryLayout.PlaceBody(view, body, definition.Shape);
        PaletteEntryLayout.PlaceIcon(view, definition);
        // The marker becomes a child of the body and so moves with it.
        if (markAsEditable)
            AddMarker(body, definition);
        return view;
    }

    /// <summary>Makes a mere picture of a block.</summary>
    /// <param name="callback">Is given it a frame later, to keep.</param>
    public void CreateHelpBlockPaletteView(IBlockDefinition definition, Action<EngineObject> callback) => StartRoutine(TakePicture(definition, callback));

    /// <summary>
    /// File numbers begin at 1 and indexes at 0: with a count of 9, index 0 holds number 1 and
    /// index 8 number 9.
    /// </summary>
    private Sprite?[] NumberedIcons(string name, int count) =>
        [.. Enumerable.Range(1, count).Select(number => World.Resources.Load<Sprite>($"Programming/BlockIcons/{name}{number}"))];

    private IEnumerator TakePicture(IBlockDefinition definition, Action<EngineObject> callback)
    {
        var view = CreateNonInteractiveBlockPaletteView(definition, markAsEditable: false);
        yield return null;

        var picture = PaletteUtil.MakeGraphicalClone(view.RectTransform);
        // The view must live until the clone has been taken from it, a frame after it was made.
        // Only the clone reaches the callback.
        World.Destroy(view.Object);
        callback(picture.Object);
    }

    private OperatorPaletteBackgroundHandler CreateOperatorBody(IDataBlockDefinition definition)
    {
        var body = World.Instantiate(OperatorPaletteBackgroundPrefab).GetComponent<OperatorPaletteBackgroundHandler>()!;
        // The definition must have at least two parameters, or the indexing throws.
        var (left, right) = (definition.ParameterDefinitions[0].ValueType, definition.ParameterDefinitions[1].ValueType);
        // The keys have to match the names of the images in
        // PaletteEntryTemplate.BuildOperatorBody. Input types choose the side sprites and the
        // result type the middle one: two numbers compared to a Boolean give
        // operatorPaletteValueLeft, operatorPaletteValueRight and operatorPaletteBoolMid.
        body.SetSprites(new Dictionary<string, Sprite?>
        {
            ["LeftImage"] = Part("", left, "Left"),
            ["LeftInput"] = Part("Input", left, "Left"),
            ["RightImage"] = Part("", right, "Right"),
            ["RightInput"] = Part("Input", right, "Right"),
            ["MiddleImage"] = Part("", definition.ValueType, "Mid"),
        });
        BlockFactoryUtility.ApplyColorSet(definition, body);
        return body;

        static Sprite? Part(string part, ParameterValueType type, string side) =>
            BodyParts.Sprite($"operatorPalette{part}{(type == ParameterValueType.Boolean ? "Bool" : "Value")}{side}");
    }

    /// <summary>Developers see by its colour whether a library block that they open is meant to be changed.</summary>
    private void AddMarker(BlockViewBackgroundHandler body, IBlockDefinition definition)
    {
        var marker = World.Instantiate(ModelBlockIndicatorPrefab, body.Transform).GetComponent<Image>()!;
        PaletteEntryLayout.PlaceMarker(marker, definition.Shape);
        // Black stands for a block that is marked editable or built in, red for other library
        // blocks. Outside library editing the marker keeps the colour its template gave it.
        if (IsLibraryBlock(definition) && IsLibraryBlockEditingEnabled)
            marker.Color = IsMarkedEditable(definition) || IsBuiltInLibraryBlock(definition) ? Color.Black : new Color(1, 0, 0);
    }
}
