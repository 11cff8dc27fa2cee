/*
 * Moves between the main canvas and a composite block's canvas behind a short-lived likeness of
 * the drop zone. Initialize has to run first, since it stores the canvas, scaler and border that
 * the rest uses. LieOver sets the rectangle from which Maximize grows its likeness; the canvases
 * are swapped in ChangeCanvas while white covers the screen, and Finish puts the sorting order
 * back. Minimize works the other way: it asks for a thumbnail first, and the callback covers the
 * screen with a new likeness before it closes the composite.
 */
using Modules.Common.Input;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Leads into a composite block and out of it, as if its drop zone grew to the full screen and shrank back.</summary>
public sealed class CompositeBlockTransistionHandler : UiComponent, IManager
{
    private const float MinimizeTime = 0.4f;

    /// <summary>So that the palette comes back in front of the white.</summary>
    private const int OrderBelowPalette = 1;

    private static readonly ClassWide<CompositeBlockTransistionHandler> Registered = new();

    private CompositeBlockFakeDropZoneBorder border = null!;
    private Canvas canvas = null!;
    private CanvasScaler canvasScaler = null!;
    private int initialSortingOrder;

    public static CompositeBlockTransistionHandler Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CompositeBlockFakeDropZoneBorder)];

    /// <summary>Of a <see cref="CompositeBlockFakeDropZone"/>, anchored like this object: by the middle of its lower edge, to the lower left.</summary>
    [Authored]
    public Template FakeDropZonePrefab { get; set; } = null!;

    public void Initialize(IManagerBundle bundle)
    {
        canvas = Transform.Root.GetComponent<Canvas>()!;
        canvasScaler = canvas.GetComponent<CanvasScaler>()!;
        initialSortingOrder = canvas.Order;
        border = bundle.GetManager<CompositeBlockFakeDropZoneBorder>();
        border.SetVisibility(false);
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    public void SetSortingOrder(int sortingOrder) => canvas.Order = sortingOrder;

    /// <summary>The next growing starts there.</summary>
    public void LieOver(RectTransform zone)
    {
        // The sizes are in different local units, so the ratio of the two world scales converts
        // them: at scales of 0.02 and 0.01 a width of 100 becomes 200. The horizontal scale serves
        // for both axes.
        RectTransform.Size = zone.Size * (zone.LocalToWorld.M11 / Transform.LocalToWorld.M11);
        Transform.Position = zone.Position with { Z = Transform.Position.Z };
    }

    /// <param name="loadModelBlockCanvas">Called when all is over.</param>
    /// <param name="onMaximize">Called when the screen is covered, before the canvas changes.</param>
    /// <param name="trianglePosition">From the middle of the zone.</param>
    public void Maximize(float animationTime, Action? loadModelBlockCanvas, Action? onMaximize, DropZoneLayout dropZoneLayout, Sprite? thumbnail, float trianglePosition)
    {
        InteractionLocker.Instance.LockInteraction(this, animationTime);
        // The likeness returns its growing time, which is shorter than the whole by the 0.1
        // seconds of fading white: 0.6 gives 0.5, and the bottom area then hides over 0.5005.
        var growingTime = CreateFakeZone().Maximize(animationTime, ChangeCanvas, canvasScaler, Finish, dropZoneLayout, thumbnail, trianglePosition);
        AnimationHelper.Instance.DoRunAnimationQueue();
        BottomUIHandler.Instance!.SetViewState(BottomViewState.Hide, growingTime * 1.001f, null);

        void ChangeCanvas()
        {
            onMaximize?.Invoke();
            CompositeBlockDropHandler.OpenCompositeBlockForEditing();
            CompositeBlockDropZone.Instance!.ForceClose();
            EditedBlockCanvas.Instance!.HideEditedBlockView(null, animate: true, animateToZero: false);
            SetSortingOrder(OrderBelowPalette);
            BottomUIHandler.Instance!.SetViewState(BottomViewState.Palette, animationTime / 2, null);
        }

        void Finish()
        {
            // The composite may have been closed again while the white faded, so the border
            // depends on what is open now.
            border.SetVisibility(CanvasHandler.Instance.EditedBlockId is not null);
            loadModelBlockCanvas?.Invoke();
            SetSortingOrder(initialSortingOrder);
        }
    }

    public void Minimize()
    {
        InteractionLocker.Instance.LockInteraction(this, MinimizeTime);
        CompositeBlockDropZone.Instance!.UpdateThumbnail(LayerManager.RenderLayer, thumbnailCenter: null, Shrink, zoomLevel: null);

        var bottomArea = BottomUIHandler.Instance!;
        // Two halves of 0.2 seconds fill the 0.4 for which interaction is locked.
        bottomArea.SetViewState(BottomViewState.Hide, MinimizeTime / 2, () => bottomArea.SetViewState(BottomViewState.Palette, MinimizeTime / 2, null));

        void Shrink(Sprite? thumbnail)
        {
            // The thumbnail arrives through a callback, and by then the composite may already be
            // closed.
            if (CanvasHandler.Instance.EditedBlockId is null)
                return;

            // The likeness must cover the screen before the next line closes the canvas, or the
            // change would be seen.
            CreateFakeZone().Minimize(MinimizeTime, canvasScaler, onCompleteAnimation: null, thumbnail);
            CanvasHandler.Instance.CloseCompositeBlockView();
        }
    }

    private CompositeBlockFakeDropZone CreateFakeZone()
    {
        // It becomes a sibling of this object, so that the anchored position copied below means
        // the same place for both.
        var fake = World.Instantiate(FakeDropZonePrefab, Transform.Parent).GetComponent<CompositeBlockFakeDropZone>()!;
        LayerManager.SetLayer(fake.Transform, Object.Layer);
        (fake.RectTransform.AnchoredPosition, fake.RectTransform.Size) = (RectTransform.AnchoredPosition, RectTransform.Size);
        return fake;
    }
}
