/*
 * Keeps rows in an order that the user changes by dragging them, and watches how far the list
 * itself is pulled. Rows report their drags through the IDraggableView events that AddElement
 * subscribes to. During a drag the row is left out of the layout while the placeholder, a child of
 * the same Content, holds its place; on the drop the row takes the placeholder's index. The first
 * row must come through AddElement, since that creates the placeholder which the drag handlers
 * need. A pull of the list moves RefreshImage and may set refreshActivated, which OnEndDrag turns
 * into OnRefreshActivated.
 */
using System.Numerics;
using Modules.Common.Extensions;

namespace Modules.Common.Lists;

/// <summary>
/// A vertical list whose rows can be dragged to a new order, and which refreshes when it is pulled down. An invisible
/// row marks where the dragged one will land.
/// </summary>
public class DraggableScrollRect : ScrollView
{
    private const float PullInPixels = 75;

    /// <summary>
    /// Once set it stays set until the drag ends, even if the list is pushed back up before the
    /// release.
    /// </summary>
    private bool refreshActivated;
    private RectTransform? placeHolderElement;
    private int maxDraggableIndex;
    private Vector2 dragStartPosition;
    private bool beginDragInvoked;

    public DraggableScrollRect() => IsHorizontal = false;

    /// <summary>The list is being pulled down; once in each drag.</summary>
    public event Action? BeginDrag;

    public event Action? EndDrag;

    public event Action? OnRefreshActivated;

    /// <summary>A row was dropped: all rows in their new order.</summary>
    public event Action<IReadOnlyList<IDraggableView>>? OnNewElementOrder;

    /// <summary>Follows the pull. Without it there is no refreshing.</summary>
    [Authored]
    public RectTransform? RefreshImage { get; set; }

    public override void OnBeginDrag(PointerEventData eventData)
    {
        beginDragInvoked = false;
        refreshActivated = false;
        dragStartPosition = eventData.Position;
        Movement = ScrollMovement.Free;
        base.OnBeginDrag(eventData);
    }

    public override void OnDrag(PointerEventData eventData)
    {
        // Y falls as the pointer moves down. From (100, 500) to (130, 420) the way is (30, -80):
        // far enough, and steeper than wide, so BeginDrag is raised. A way of (100, -80) is mostly
        // sideways and raises nothing.
        var way = eventData.Position - dragStartPosition;
        if (way.Y <= -PullInPixels && MathF.Abs(way.Y) >= MathF.Abs(way.X) && !beginDragInvoked)
        {
            beginDragInvoked = true;
            BeginDrag?.Invoke();
        }

        base.OnDrag(eventData);
    }

    public override void OnEndDrag(PointerEventData eventData)
    {
        // Raised after each drag, also when the pull was too short for BeginDrag, so subscribers
        // can't count on the two coming in pairs.
        EndDrag?.Invoke();
        if (refreshActivated)
            OnRefreshActivated?.Invoke();
        // A position change after the release can set this again while the list is still far down,
        // which is why OnBeginDrag clears it too.
        refreshActivated = false;
        Movement = ScrollMovement.Elastic;
        base.OnEndDrag(eventData);
    }

    /// <summary>The last place that a row can be dragged to; the first until it is set.</summary>
    public virtual void SetMaxDraggableIndex(int index) => maxDraggableIndex = index;

    /// <param name="siblingIndex">Its place among the rows; without it the row comes last.</param>
    public virtual void AddElement(IDraggableView newElement, int? siblingIndex = null)
    {
        // The placeholder becomes a child of Content itself, so this holds only for the first row,
        // whose height it takes over.
        if (Content!.Children.Count == 0)
            CreatePlaceHolderElement(HeightOf(newElement));

        newElement.RootTransform.SetParent(Content, keepWorldPlacement: false);
        SetSiblingIndex(newElement, siblingIndex);
        // Add a row only once: a second call would subscribe these handlers again, and each drag
        // would then be handled twice.
        newElement.OnViewBeginsDrag += ElementBeginsDrag;
        newElement.OnViewDrag += ElementDrag;
        newElement.OnViewEndsDrag += ElementEndsDrag;
        this.UpdateScrollRectUI();
    }

    /// <summary>
    /// The index counts the children of Content, the hidden placeholder included. Null leaves the
    /// row where it is.
    /// </summary>
    public virtual void SetSiblingIndex(IDraggableView element, int? newSiblingIndex)
    {
        if (newSiblingIndex is { } index)
            element.RootTransform.SiblingIndex = index;
    }

    public virtual bool Contains(IDraggableView row) => GetElements().Contains(row);

    /// <summary>
    /// Hidden rows are included. The placeholder is not, as it is given a LayoutElement but no
    /// IDraggableView.
    /// </summary>
    public List<IDraggableView> GetElements() => Content!.Object.GetComponentsInChildren<IDraggableView>(withInactive: true);

    protected override void OnCreated()
    {
        base.OnCreated();
        PositionChanged += _ => UpdateRefreshImage();
    }

    private static float HeightOf(IDraggableView element) => element.LayoutElement.MinHeight ?? 0;

    /// <summary>
    /// Adds the offset of the rectangle's centre to the row's position, so rows of different
    /// heights compare by their middles: a position of -100 and a centre of -25 give -125.
    /// </summary>
    private static float MiddleOf(Transform row) => row.LocalPosition.Y + ((RectTransform)row).Rect.Center.Y;

    private void CreatePlaceHolderElement(float elementMinHeight)
    {
        if (placeHolderElement.IsAlive())
        {
            placeHolderElement.Object.SetActive(false);
            return;
        }

        var element = World.CreateObject("PlaceHolderElement", Content).AddComponent<LayoutElement>();
        element.MinHeight = elementMinHeight;
        placeHolderElement = element.RectTransform;
        placeHolderElement.SetSizeDeltaHeight(elementMinHeight);
        element.Object.SetActive(false);
    }

    private void ElementBeginsDrag(IDraggableView element)
    {
        // The placeholder goes last first, so that it doesn't count in the row's index. With rows
        // A, B, C and A dragged, the index is 0, and the children end up as placeholder, B, C, A.
        placeHolderElement!.SetAsLastSibling();
        var place = element.RootTransform.SiblingIndex;
        element.LayoutElement.IsIgnored = true;
        element.RootTransform.SetAsLastSibling();
        placeHolderElement.SiblingIndex = place;
        placeHolderElement.Object.SetActive(true);
        // Done at once, because ElementDrag compares the positions that the layout has given to
        // the places.
        RebuildContent();
    }

    /// <summary>It lands in the place that it covers most, wherever it is held.</summary>
    private void ElementDrag(IDraggableView element, Vector2 pointerPosition)
    {
        // The loop below leaves out the last child, so the dragged row must be that one, or it
        // would be nearest to itself.
        element.RootTransform.SetAsLastSibling();
        var (places, nearest) = (Content!.Children, 0);
        for (var i = 1; i < places.Count - 1; i++)
        {
            if (WayTo(places[i]) < WayTo(places[nearest]))
                nearest = i;
        }

        // With middles at -25, -75 and -125 and the row held at -120, the nearest index is 2. A
        // limit of 1 would hold the placeholder at 1.
        placeHolderElement!.SiblingIndex = Math.Min(nearest, maxDraggableIndex);

        float WayTo(Transform place) => MathF.Abs(MiddleOf(place) - MiddleOf(element.RootTransform));
    }

    private void ElementEndsDrag(IDraggableView element)
    {
        // The index must be read while the placeholder still marks the place: B, C, placeholder, A
        // becomes B, C, A, placeholder. The row then rejoins the layout before the new order is
        // announced.
        element.RootTransform.SiblingIndex = placeHolderElement!.SiblingIndex;
        placeHolderElement.Object.SetActive(false);
        element.LayoutElement.IsIgnored = false;
        RebuildContent();
        OnNewElementOrder?.Invoke(GetElements());
    }

    private void RebuildContent()
    {
        this.UpdateScrollRectUI();
        World.Layout.Rebuild(Content!);
    }

    private void UpdateRefreshImage()
    {
        if (!RefreshImage.IsAlive())
            return;

        var pulled = Content!.AnchoredPosition.Y;
        var height = RefreshImage.SizeDelta.Y;
        RefreshImage.SetAnchoredYPosition((pulled + height) * 0.5f);

        // The pull is negative downwards. With a height of 60, a pull of -60 gives half a turn and
        // one of -130 gives about 1.08, so a refresh needs a pull of more than twice the image's
        // height.
        var turns = pulled / height * -0.5f;
        RefreshImage.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -turns * MathF.Tau);
        refreshActivated |= turns > 1;
    }
}
