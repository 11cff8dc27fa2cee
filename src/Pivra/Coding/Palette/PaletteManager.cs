/*
 * Gives the rest of the program one palette to talk to, reached through Instance. Initialize has
 * to run first: it registers the palette, fetches the PaletteHandler from the bundle and makes the
 * two known to each other. The virtual members are neutral defaults that derived classes override:
 * the palette covers no height, contains no point, restricts no block and ignores changes to its
 * content. BlockInstantiated passes news of a block on to subscribers.
 */
using System.Numerics;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The strip of blocks at the bottom of the screen, from which programs are made.</summary>
public class PaletteManager : IManager, IBottomUI
{
    private static readonly ClassWide<PaletteManager> Registered = new();

    public event Action<string>? OnBlockDraggedOntoCanvas;

    /// <summary>
    /// Unlike the drop zone's, this type is not nullable, so callers use it unchecked and must not
    /// come before Initialize.
    /// </summary>
    public static PaletteManager Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>The share of the screen's height that it covers.</summary>
    public virtual float PaletteHeightPct => 0;

    /// <summary>Where dropped blocks are thrown away.</summary>
    public virtual List<RectTransform> BlockDeletionArea => [];

    public RectTransform? RectTransformToManipulate => null;

    public bool Visible { get; set; } = true;

    public bool Interactable { get; set; } = true;

    /// <summary>
    /// Names the manager that Initialize asks the bundle for; keep the two in step when a
    /// dependency is added.
    /// </summary>
    public IReadOnlyList<Type>? DependencyTypes { get; } = [typeof(PaletteHandler)];

    /// <summary>
    /// Null until Initialize has run, although the type says otherwise.
    /// </summary>
    public PaletteHandler PaletteHandler { get; private set; } = null!;

    public bool AllowDeletionOfCompositeBlockDefinitions { get; set; } = true;

    public void Initialize(IManagerBundle bundle)
    {
        // Registered before the handler is given this palette, so code that runs in
        // SetPaletteManager already finds it in Instance.
        Instance = this;
        PaletteHandler = bundle.GetManager<PaletteHandler>();
        PaletteHandler.SetPaletteManager(this);
    }

    public void TearDown()
    {
    }

    /// <summary>
    /// False for every point, which agrees with a PaletteHeightPct of 0; a derived class that gives
    /// the palette a height needs to override both.
    /// </summary>
    public virtual bool PointOverPalette(Vector2 screenPoint, Camera? camera) => false;

    public virtual void PaletteSetupOnProjectLoad(PalettePersistenceModel? palette, PaletteLevel paletteLevel)
    {
    }

    public virtual void ResetPalette()
    {
    }

    public virtual void ShowPaletteFor(ICanvasContext context, bool hideWidgets)
    {
    }

    public virtual void UpdateConditionalBlocks(ICanvasContext context)
    {
    }

    public virtual void RemoveBlock(string typeName)
    {
    }

    public virtual void OnBlockAddedToCanvas(IBlock block)
    {
    }

    public virtual void OnBlockRemovedFromCanvas(IBlock block)
    {
    }

    public virtual void ClearBlockCounts()
    {
    }

    /// <summary>How many more may be placed, for each type of which there are only so many.</summary>
    public virtual IReadOnlyDictionary<string, int> BlockRestrictionsLeft() => new Dictionary<string, int>();

    public virtual bool IsBlockGreyedOut(string typeName) => false;

    /// <summary>None when the open tab doesn't show that type.</summary>
    public virtual BlockPaletteView? GetBlockPaletteViewFromType(string typeName) => null;

    /// <summary>
    /// The event can be raised only from inside this class, so others report a block through here.
    /// Without subscribers nothing happens.
    /// </summary>
    public void BlockInstantiated(string blockID) => OnBlockDraggedOntoCanvas?.Invoke(blockID);

    public virtual void LoadNewPaletteContent(PalettePersistenceModel? pPalette)
    {
    }

    public virtual void SetPaletteViewLevel(PaletteLevel newPaletteLevel)
    {
    }

    public virtual void AdjustBlockCount(string typeName, int delta)
    {
    }

    public virtual void AddBlockToTabDefinition(string tabName, string blockTypeName, bool atomicLevel)
    {
    }

    public virtual void AddBlockToActiveTabDefinition(string blockTypeName, bool atomicLevel)
    {
    }

    public virtual void RemoveBlockFromTabDefinition(string tabName, string blockTypeName, bool atomicLevel)
    {
    }

    public virtual void RemoveBlockFromActiveTabDefinition(string blockTypeName, bool atomicLevel)
    {
    }

    public virtual void CreateHelpBlockPaletteView(IBlockDefinition definition, Action<EngineObject> callback)
    {
    }
}
