using System.Globalization;
using System.Numerics;
using Kivo.Logger;
using Programming.Palette;
using Programming.Persistence;

namespace Programming;

public static class PaletteUtil
{
    /// <summary>What a slot of the strip is wider than its block.</summary>
    public const float PaletteBlockSpacing = 25;

    private static readonly ILog Logger = LogManager.GetLogger(typeof(PaletteUtil));

    /// <param name="blockDefs">Is reordered and shortened.</param>
    /// <param name="assignToTab">Told each block that the rule takes, and its tab, which may be none.</param>
    public static void RunRules(TabRule? rule, List<IBlockDefinitionMetadataView> blockDefs, Action<IBlockDefinitionMetadataView, string?> assignToTab) =>
        new RuleRun().Run(rule, blockDefs, assignToTab);

    public static int NaturalBlockOrder(IBlockDefinitionMetadataView a, IBlockDefinitionMetadataView b) =>
        RankOf(a).CompareTo(RankOf(b)) is not 0 and var order ? order : CultureInfo.CurrentCulture.CompareInfo.Compare(a.TypeName, b.TypeName);

    /// <summary>The level itself; without filter when there is no such level.</summary>
    public static PaletteLevel ConvertPaletteLevelToInteger(PaletteLevel level)
    {
        if (Enum.IsDefined(level))
            return level;

        Logger.Error("Trying to set palette filter level to an invalid value: " + level + " disable filter for palette");
        return PaletteLevel.LevelNotSet;
    }

    /// <summary>Adds a block to the project and to the palette.</summary>
    /// <returns>Its view; none when the open tab doesn't show it.</returns>
    public static BlockPaletteView? AddNewBlockToPalette(PCompositeBlockDefinition serializedDefinition)
    {
        var (state, typeName) = (PaletteStateController.Instance, serializedDefinition.typeName!);
        CanvasHandler.Instance.UpdateCompositeBlockDefinition(serializedDefinition);
        PaletteManager.Instance.Rebuild();
        if (state.SelectedTabDefinition?.BlocksInTab.Find(block => block.TypeName == typeName) is not { } definition)
            return null;

        var view = BlockPaletteViewFactory.Instance.CreateBlockPaletteView(definition);
        PaletteManager.Instance.PaletteScrollView.AddBlockPaletteView(view);
        return view;
    }

    /// <summary>Closes the block's slot in the strip, and then takes the block out of the project.</summary>
    public static void DeleteBlockWithAnimation(BlockPaletteView blockPaletteView, bool registerUndoEvent, Action? deletionComplete)
    {
        var definition = (ICompositeBlockDefinition)blockPaletteView.Definition!;
        var project = CanvasHandler.Instance.CurrentProject;
        blockPaletteView.Transform.LocalScale = Vector3.Zero;
        EditedBlockCanvas.Instance?.HideEditedBlockView(null, animate: true, animateToZero: true);
        blockPaletteView.AddLayoutElementWidthAnimationToQueue(blockPaletteView.LayoutElement.MinWidth ?? 0, 0, () =>
        {
            // Another project that was opened meanwhile may have a block of the same name.
            if (CanvasHandler.Instance.CurrentProject != project)
                return;

            if (registerUndoEvent)
                AddBlockDefinitionDeletedToUndo(definition);
            CanvasHandler.Instance.DeleteCompositeBlockDefinition(definition.TypeName);
            deletionComplete?.Invoke();
        });
        AnimationHelper.Instance.DoRunAnimationQueue();
    }

    public static void AddBlockDefinitionDeletedToUndo(ICompositeBlockDefinition compositeBlockDefinition) =>
        UndoRedoListener.Instance.AddUndoEvent(new UndoEvent(CompositeBlockUndoEventData.Of(compositeBlockDefinition.SerializableBlockDefinition), isUndo: true));

    /// <summary>A copy without a parent that looks the same and does nothing, but for its confirm buttons.</summary>
    public static RectTransform MakeGraphicalClone(RectTransform transform)
    {
        var world = transform.World;
        var clone = (RectTransform)world.Instantiate(transform.Object).Transform;
        clone.Pin(new Vector2(0.5f), Vector2.Zero, transform.Size);
        clone.Pivot = transform.Pivot;
        clone.Position = transform.Position;
        foreach (var component in clone.Object.GetComponentsInChildren<Component>(withInactive: true))
        {
            if (component is not (Transform or Graphic or ConfirmPaletteBlockButton))
                world.DestroyNow(component);
        }

        return clone;
    }

    /// <summary>Blocks without an order come last.</summary>
    internal static long RankOf(IBlockDefinitionMetadataView block) => block.Order < 1 ? long.MaxValue : block.Order;
}
