/*
 * Wires the editor bar of composite blocks: Initialize gathers the other managers into a model,
 * gives it to a presenter and subscribes the presenter to canvas changes, which then drive it.
 * TearDown undoes this, and GetPresenter has a presenter to give only between the two.
 */
using Modules.Common.Manager;

namespace Programming;

/// <summary>Puts together the bar in which a composite block gets its icon, its kind and its colour.</summary>
public sealed class CompositeBlockEditorManager : IManager
{
    private CompositeBlockEditorPresenter presenter = null!;

    public IReadOnlyList<Type> DependencyTypes { get; } =
    [
        typeof(GlobalBackButtonManager), typeof(PaletteManager), typeof(CompositeBlockTransistionHandler), typeof(IconLibrary),
        typeof(CanvasHandler), typeof(BigLibView), typeof(BlockCategoryColorLibrary),
    ];

    public void Initialize(IManagerBundle bundle)
    {
        var model = new CompositeBlockEditorModel(
            bundle.GetManager<BigLibView>(),
            bundle.GetManager<GlobalBackButtonManager>().GetPresenter(),
            bundle.GetManager<CompositeBlockTransistionHandler>(),
            bundle.GetManager<IconLibrary>().IconBigLibrary,
            bundle.GetManager<CanvasHandler>(),
            bundle.GetManager<BlockCategoryColorLibrary>());
        presenter = new CompositeBlockEditorPresenter(new CompositeBlockEditorViewFactory(), model);
        ProjectLifespan.RegisterCanvasOnLifespanChanged(presenter.LifespanChanged);
    }

    public void TearDown()
    {
        // Unsubscribing comes first, so that no canvas change can reach a disposed presenter. It
        // also needs the same presenter instance that was registered, hence before the field is
        // cleared.
        ProjectLifespan.UnregisterCanvasOnLifespanChanged(presenter.LifespanChanged);
        presenter.Dispose();
        presenter = null!;
    }

    public ICompositeBlockEditorPresenter GetPresenter() => presenter;
}
