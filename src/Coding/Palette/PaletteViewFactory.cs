/*
 * Instantiates the palette's view under the scene object that carries the palette canvas tag, and
 * hands the tab controller and the strip found in it back to the caller. Initialize has to run
 * before CreatePaletteView, since it finds that canvas and sets the shared Instance.
 */
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Makes the one view of the palette: its tabs, its strip and what lies around them.</summary>
public sealed class PaletteViewFactory : Component, IManager
{
    private static readonly ClassWide<PaletteViewFactory> Registered = new();

    private Transform paletteCanvas = null!;

    public static PaletteViewFactory Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    [Authored]
    public Template PaletteViewPrefab { get; set; } = new("PaletteView", PaletteTemplate.Build);

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        paletteCanvas = World.FindWithTag(PaletteCanvas.Tag)!.Transform;
    }

    public void TearDown()
    {
    }

    public void CreatePaletteView(PaletteHandler paletteHandler, out PaletteScrollView paletteScrollView, out PaletteUIController paletteUIController)
    {
        var view = World.Instantiate(PaletteViewPrefab, paletteCanvas);
        LayerManager.SetLayer(view.Transform, paletteCanvas.Object.Layer);
        paletteUIController = view.GetComponent<PaletteUIController>()!;
        paletteScrollView = view.GetComponentInChildren<PaletteScrollView>()!;
        // Gives the strip its handler before any block is added: adding one reads the handler's
        // marking states.
        paletteScrollView.Setup(paletteHandler);
    }
}
