using System.Numerics;
using Modules.Common.Manager;
using Pivra;

namespace Modules.SnapSystem;

/// <summary>Puts what draws a block into the snap engine's own view, by which it can be placed and dragged.</summary>
public sealed class SnapSystemViewFactory : Component, IManager
{
    private static readonly ClassWide<SnapSystemViewFactory> Registered = new();

    public static SnapSystemViewFactory Instance => Registered.Value;

    /// <summary>Its place is its upper left corner, so that it grows to the right.</summary>
    [Authored]
    public Template SnapBlockViewPrefab { get; set; } = new("SnapBlockView", home =>
    {
        var group = home.AddComponent<CanvasGroup>();
        home.AddComponent<SnapBlockView>(view => (view.CanvasGroup, view.RectTransform.Pivot) = (group, new Vector2(0, 1)));
        home.AddComponent<DragAndDrop>();
    });

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <returns>The place of the new view, which has yet to be put on a canvas.</returns>
    public RectTransform CreateSnapBlockView(ISnapBlockContentView contentView, ISnapBlock snapBlock, ISnapBlockWorld snapBlockWorld)
    {
        var view = World.Instantiate(SnapBlockViewPrefab).GetComponent<SnapBlockView>()!;
        view.Object.Name = snapBlock.Name();
        view.SnapBlock = snapBlock;
        view.ContentView = contentView;
        contentView.SetParentTransform(view.Transform);
        contentView.SnapBlockView = view;
        view.Initialize(snapBlockWorld);
        return view.RectTransform;
    }
}
