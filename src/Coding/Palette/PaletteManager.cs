using System.Numerics;
using Modules.Common.Features;
using Modules.Common.Manager;
using Pivra;
using Programming.Palette;

namespace Programming;

/// <summary>The way to the palette, the tray of blocks at the bottom of the screen, for all that isn't a part of it.</summary>
public sealed partial class PaletteManager : IManager, IBottomUI
{
    private static readonly ClassWide<PaletteManager> Registered = new();

    private FeatureManager featureManager = null!;

    /// <summary>Told the name of a new block as it comes out of the palette.</summary>
    public event Action<string>? OnBlockDraggedOntoCanvas;

    public static PaletteManager Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } =
    [
        typeof(BlockPaletteViewFactory), typeof(BlockDefinitionManager), typeof(PaletteViewFactory), typeof(BlockCategoryColorLibrary),
        typeof(FeatureManager), typeof(SpinnerFactory), typeof(PaletteHandler),
    ];

    public PaletteScrollView PaletteScrollView { get; private set; } = null!;

    public PaletteUIController PaletteUIController { get; private set; } = null!;

    public PaletteHandler PaletteHandler { get; private set; } = null!;

    public bool AllowDeletionOfCompositeBlockDefinitions { get; set; } = true;

    public RectTransform? RectTransformToManipulate => PaletteScrollView.IsAlive() ? (RectTransform?)PaletteScrollView.Transform.Parent : null;

    public bool Visible
    {
        set
        {
            RectTransformToManipulate?.Object.SetActive(value);

            // Tabs that were made while it was hidden can be measured only now that all of it is awake.
            if (value)
                PaletteUIController.ResizePaletteRects();
        }
    }

    public bool Interactable
    {
        set => PaletteCanvas.Instance.Canvas.TakesHits = value;
    }

    /// <summary>The share of the screen's height that the strip of blocks covers.</summary>
    public float PaletteHeightPct => PaletteScrollView.RectTransform.Height / PaletteCanvas.Instance.RectTransform.Height;

    /// <summary>The same with the tabs over it, if there are any.</summary>
    public float HeightPctWithTabs => PaletteHeightPct + (PaletteUIController.Tabs.Count > 1 ? PaletteUIController.TabsRectTransform.Height / PaletteCanvas.Instance.RectTransform.Height : 0);

    /// <summary>Where dropped blocks are thrown away.</summary>
    public List<RectTransform> BlockDeletionArea => [PaletteScrollView.RectTransform, .. PaletteUIController.Rows, PaletteScrollView.DestroyRectTransform];

    private static PaletteStateController State => PaletteStateController.Instance;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        PaletteHandler = bundle.GetManager<PaletteHandler>();
        PaletteHandler.OnMarkingStateChanged += OnMarkingsUpdated;
        PaletteHandler.OnRemoveAllMarkings += OnRemoveAllMarkings;
        PaletteHandler.SetPaletteManager(this);

        bundle.GetManager<PaletteViewFactory>().CreatePaletteView(PaletteHandler, out var strip, out var tabBar);
        (PaletteScrollView, PaletteUIController) = (strip, tabBar);

        featureManager = bundle.GetManager<FeatureManager>();
        featureManager.OnFeatureToggled += OnFeatureToggled;
    }

    public void TearDown()
    {
        PaletteHandler.OnMarkingStateChanged -= OnMarkingsUpdated;
        PaletteHandler.OnRemoveAllMarkings -= OnRemoveAllMarkings;
        featureManager.OnFeatureToggled -= OnFeatureToggled;
    }

    /// <param name="pPalette">None for the default palette.</param>
    public void PaletteSetupOnProjectLoad(PalettePersistenceModel? pPalette, PaletteLevel paletteLevel) => State.SetPersistablePalette(pPalette, paletteLevel);

    public void ResetPalette() => State.ForgetSelectedTab();

    /// <param name="hideWidgets">Whether it also comes when widgets have its place.</param>
    public void ShowPaletteFor(ICanvasContext context, bool hideWidgets)
    {
        State.ShowPaletteFor(context);
        if (BottomUIHandler.Instance is { } bottom && (hideWidgets || !bottom.IsInWidgetState()))
            bottom.SetViewState(State.GetTabDefinitions().Count > 0 ? BottomViewState.Palette : BottomViewState.Hide, AnimationHelper.DefaultAnimationTime, null);

        UpdateConditionalBlocks(context);
        ShowLimitsAndMarkings();
    }

    /// <summary>Hides the blocks that this canvas can't use as it is now.</summary>
    public void UpdateConditionalBlocks(ICanvasContext context) => PaletteScrollView.UpdateConditionalBlocks(block => DisabledBlockPredicate(context, block));

    public static bool DisabledBlockPredicate(ICanvasContext context, IBlockDefinition blockDef) => ContextRules.Forbid(context, blockDef);

    /// <summary>Shows another palette, of all levels. One that can't be built throws, and changes nothing.</summary>
    /// <inheritdoc cref="PaletteSetupOnProjectLoad"/>
    public void LoadNewPaletteContent(PalettePersistenceModel? pPalette)
    {
        State.LoadPaletteDefinition(pPalette, PaletteLevel.LevelNotSet);
        ResetPalette();
        if (CanvasHandler.Instance.CurrentProject?.CurrentCanvasModus is { } context)
            ShowPaletteFor(context, hideWidgets: false);
    }

    /// <summary>The open project keeps the level.</summary>
    public void SetPaletteViewLevel(PaletteLevel newPaletteLevel)
    {
        var level = PaletteUtil.ConvertPaletteLevelToInteger(newPaletteLevel);
        CanvasHandler.Instance.CurrentProject?.Project.metaData?.paletteLevel = (int)level;
        State.SetPaletteLevel(level);
        Rebuild();
        State.UpdateActiveTab();
    }

    public bool PointOverPalette(Vector2 screenPoint, Camera? camera) =>
        PaletteScrollView.ContainsPoint(screenPoint, camera) || PaletteUIController.IsPointerOverPalette(screenPoint, camera);

    public void BlockInstantiated(string blockID) => OnBlockDraggedOntoCanvas?.Invoke(blockID);

    /// <inheritdoc cref="BlockPaletteViewFactory.CreateHelpBlockPaletteView"/>
    public void CreateHelpBlockPaletteView(IBlockDefinition definition, Action<EngineObject> callback) =>
        BlockPaletteViewFactory.Instance.CreateHelpBlockPaletteView(definition, callback);

    /// <inheritdoc cref="Programming.PaletteScrollView.GetBlockPaletteViewFromType"/>
    public BlockPaletteView? GetBlockPaletteViewFromType(string typeName) => PaletteScrollView.GetBlockPaletteViewFromType(typeName);

    public void OnMarkingsUpdated(string blockTypeName, bool marked)
    {
        PaletteUIController.UpdateMarking(blockTypeName, PaletteHandler);
        PaletteScrollView.UpdateMarking(blockTypeName, marked);
    }

    public void OnRemoveAllMarkings()
    {
        PaletteUIController.RemoveAllMarkings();
        PaletteScrollView.RemoveAllMarkings();
    }

    /// <summary>
    /// Builds the palette anew while it is shown, which ends the host's changes of limits and may bring other tabs. An own block
    /// that comes or goes may use the one whose canvas is open, which decides on the lanes that this can get.
    /// </summary>
    internal void Rebuild()
    {
        State.Refresh();
        if (CanvasHandler.Instance.CurrentProject?.CurrentCanvasModus is { } canvas)
            UpdateConditionalBlocks(canvas);
        ShowLimitsAndMarkings();
    }

    private static void OnFeatureToggled(FeatureManager.Feature feature, bool isEnabled)
    {
        if (feature is FeatureManager.Feature.IgnoreModelBlockEditPaletteSetting or FeatureManager.Feature.LibraryBlockEditing)
            State.UpdateActiveTab();
    }

    private void ShowLimitsAndMarkings()
    {
        CheckAllBlockUsageCounts();
        foreach (var (typeName, marked) in PaletteHandler.PaletteMarkingStates)
            OnMarkingsUpdated(typeName, marked);
    }
}
