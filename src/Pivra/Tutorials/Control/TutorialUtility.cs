using Halix;
using Kivo.Logger;
using Pivra;
using Programming;

namespace Tutorial;

/// <summary>Finds the blocks of palette and canvas that a tutorial talks about.</summary>
public static class TutorialUtility
{
    private const string paletteBlockPrefix = "PaletteBlock";
    private const string newCompositeBlockButton = "NewCompositeBlockButton";
    private const string newSoundBlockButton = "NewSoundBlockButton";
    private const string paletteRootPath = "PaletteCanvas/PaletteView(Clone)/ScrollView/Viewport/Content";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(TutorialUtility));
    private static readonly ClassWide<EngineObject?> _paletteRoot = new();

    public static bool IsModelBlockOpen => !string.IsNullOrEmpty(CanvasHandler.Instance.EditedBlockId);

    public static IEnumerable<IBlock> BlocksOnCanvas => ZIBHub.Instance.GetSnapBlockWorld().GetAllSnapBlocks().OfType<IBlock>();

    /// <summary>From left to right. Those of a palette that was just replaced live to the end of the frame, and don't count.</summary>
    private static IEnumerable<RectTransform> PaletteEntries =>
        TryFindPaletteRoot()?.Transform.Children.OfType<RectTransform>().Where(entry => entry.Object is { ActiveSelf: true, IsCondemned: false }) ?? [];

    /// <summary>What holds the palette's entries; none until the palette has been on the screen.</summary>
    public static EngineObject? TryFindPaletteRoot() => _paletteRoot.Value.IsAlive() ? _paletteRoot.Value : _paletteRoot.Value = App.World.Find(paletteRootPath);

    public static RectTransform? FindBlockRectTransformInPalette(string blockType) => PaletteEntries.LastOrDefault(entry => entry.Object.Name == paletteBlockPrefix + blockType);

    public static RectTransform? GetBlockRectTransformInPalette(string identifier) =>
        PaletteEntries.LastOrDefault(entry => entry.Object.Name.Contains(identifier, StringComparison.Ordinal));

    public static RectTransform? FindCreateModelBlockPaletteButton() => GetBlockRectTransformInPalette(newCompositeBlockButton);

    public static RectTransform? FindCreateSoundBlockPaletteButton() => GetBlockRectTransformInPalette(newSoundBlockButton);

    /// <summary>The type of the block that the child made last, of those that the palette shows; empty when it shows none.</summary>
    public static string GetNewestCreatedBlock() => PaletteEntries
        .Select(entry => entry.GetComponent<BlockPaletteView>()?.Definition)
        .LastOrDefault(block => block is ICompositeBlockDefinition && !ModelUtil.TypeNameIsLibraryBlock(block.TypeName))?.TypeName ?? "";

    public static IBlock? FindBlock(string? blockId) => BlocksOnCanvas.FirstOrDefault(block => block.Name() == blockId);

    /// <summary>None, with a warning in the log, for a block that isn't there.</summary>
    public static RectTransform? FindBlockRectTransformOnCanvas(string? blockId)
    {
        var block = FindBlock(blockId);
        if (block is null)
            Logger.Warn("TutorialUtility.FindBlockRectTransformOnCanvas - block not found: " + blockId);
        return block?.View?.RootGameObject.Transform as RectTransform;
    }

    public static bool ExistsOnCanvas(string? blockId) => FindBlock(blockId) is not null;

    public static List<string> GetAllBlockIDsOnCanvas() => [.. ZIBHub.Instance.GetSnapBlockWorld().GetAllSnapBlocks().Select(block => block.Name())];

    /// <summary>Not for those that come later.</summary>
    public static void SetDragAndDropEnabledOnAllBlocksOnCanvas(bool isOn) =>
        GetAllBlockIDsOnCanvas().ForEach(id => ZIBHub.CanvasInteractionController.SetDragAndDropEnabled(id, isOn));

    /// <inheritdoc cref="SetDragAndDropEnabledOnAllBlocksOnCanvas"/>
    public static void SetSnapAbilityOnAllBlocks(bool isOn) => GetAllBlockIDsOnCanvas().ForEach(id => ZIBHub.CanvasInteractionController.SetBlockSnappability(id, isOn));

    public static bool IsPointerDown() => App.World.Input.TouchScreen.Touches.Count > 0 || App.World.Input.Mouse.IsHeld;

    public static string GetBlockTypeFromId(string? blockId) => TypeOf(blockId).ToString();

    internal static ReadOnlySpan<char> TypeOf(ReadOnlySpan<char> blockId) => blockId.LastIndexOf('#') is >= 0 and var end ? blockId[..end] : blockId;
}
