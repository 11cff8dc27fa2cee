using System.Collections;
using System.Numerics;
using Modules.Common.Extensions;

namespace Modules.SnapSystem;

/// <summary>
/// The engine's part of a block on screen. Previews move and resize only what it shows; the object itself stays. Without
/// a content view it shows nothing, but its block still learns its dimensions.
/// </summary>
public sealed class SnapBlockView : UiComponent, ISnapBlockView
{
    private const float FadedAlpha = 0.5f;
    private const float FadeTime = 0.2f;

    private readonly Dictionary<SnapPoint, Vector2> nonPreviewAttachPointPositions = [];
    private Routine? alphaRoutine;
    private float targetAlpha = 1;
    private Vector3 localOffset;

    /// <summary>Where it was last put, and what the way through the units of its canvas has rounded that to.</summary>
    private (Vector2 Exact, Vector2 Rounded) place;

    [Authored]
    public CanvasGroup? CanvasGroup { get; set; }

    public ISnapBlockContentView? ContentView { get; set; }

    /// <summary>The link runs both ways.</summary>
    public ISnapBlock? SnapBlock
    {
        get;
        set
        {
            field?.View = null;
            field = value;
            value?.View = this;
        }
    }

    public ISnapBlockWorld? SnapBlockWorld { get; internal set; }

    public EngineObject RootGameObject => Object;

    /// <summary>Set while a pointer holds the block itself, and not one that it hangs from.</summary>
    public DragProcess? DragProcess { get; set; }

    /// <summary>Where the block is seen.</summary>
    public Vector3 VisualPosition => Transform.Position + localOffset;

    public void Initialize(ISnapBlockWorld world)
    {
        if (ContentView is null)
            throw new InvalidOperationException("You must set a ContentView on the SnapBlockView before calling initialize");

        world.AddView(this);
        ContentView.Initialize();
    }

    public void Destroy()
    {
        SnapBlockWorld?.RemoveView(this);
        World.Destroy(Object);
    }

    public void DeleteBlock()
    {
        SnapBlock?.OnDeleteBlock();
        Destroy();
    }

    public void DidSingleTap(PointerEventData eventData) => SnapBlock?.OnSingleTap(eventData);

    public void Highlight(bool value) => ContentView?.Highlight(value);

    public bool PulseAnimation(bool enable) => ContentView?.PulseAnimation(enable) ?? false;

    public void UpdateIcon(bool value) => ContentView?.UpdateIcon(value);

    public void SetGhostAtCurrentPosition(Transform ghostParent) => ContentView?.SetGhostAtCurrentPosition(ghostParent);

    public void RemoveGhost(bool cleanup) => ContentView?.RemoveGhost(cleanup);

    public void Fade(bool fadeOut)
    {
        targetAlpha = fadeOut ? FadedAlpha : 1;
        if (alphaRoutine is null or { IsDone: true } && CanvasGroup is { } group && !group.Alpha.Approximately(targetAlpha))
            alphaRoutine = StartRoutine(AlphaRoutine(group));
    }

    public void SetAlphaForBlock(float alpha) => CanvasGroup?.Alpha = alpha;

    public void SetWorldPosition(Vector2 position) => SetPositionInstantly(position, onlyVisual: false);

    /// <summary>To the last digit where it was put, so that a canvas that is loaded and saved keeps its text.</summary>
    public Vector2 GetWorldPosition() => Flat(Transform.Position) is var position && position == place.Rounded ? place.Exact : position;

    public void SetPositionInstantly(Vector2 newPosition, bool onlyVisual)
    {
        var position = new Vector3(newPosition, Transform.Position.Z);
        ShowAt(onlyVisual ? position - Transform.Position : Vector3.Zero);
        if (!onlyVisual)
        {
            Transform.Position = position;
            place = (newPosition, Flat(Transform.Position));
        }

        if (SnapBlock is not null)
            SnapBlockWorld?.Observer?.OnBlockMoved(SnapBlock);
    }

    /// <summary>Moves the block so that its own point lies on the cause point. Points without a place move nothing.</summary>
    public void UpdatePositionRelativeTo(SnapPoint causeSnapPoint, SnapPoint blockSnapPoint, bool onlyVisual)
    {
        if (causeSnapPoint.AttachPoint is { } target && blockSnapPoint.AttachPoint is { } own)
            SetPositionInstantly(Flat(target.Position - (own.Position - VisualPosition)), onlyVisual);
    }

    public Action ActionToResetToCurrentPosition()
    {
        var position = Flat(VisualPosition);
        return () => SetWorldPosition(position);
    }

    public void OnBlockResized(float width, float height) => RectTransform.Size = new Vector2(width, height);

    public void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        if (ContentView is null)
            return;

        if (!onlyVisual)
            ForgetAttachPoints(snapPoint);
        else if (!nonPreviewAttachPointPositions.ContainsKey(snapPoint))
            RememberAttachPoints();

        ContentView.UpdateSizeForSnapPoint(snapPoint, dimension, connected, onlyVisual);
    }

    public Vector2 NonPreviewAttachPointPosition(SnapPoint snapPoint) =>
        nonPreviewAttachPointPositions.TryGetValue(snapPoint, out var position) ? position : Flat(snapPoint.AttachPoint!.Position);

    public void DrawOnTop() => Transform.SetAsLastSibling();

    public void DrawOver(ISnapBlockView other)
    {
        if (other is SnapBlockView view && view.Transform.SiblingIndex is var place && Transform.SiblingIndex < place)
            Transform.SiblingIndex = place;
    }

    public void DrawUnder(ISnapBlockView other)
    {
        if (other is SnapBlockView view && view.Transform.SiblingIndex is var place && Transform.SiblingIndex > place)
            Transform.SiblingIndex = place;
    }

    public override string ToString() => "Block:" + Object.Name;

    private static Vector2 Flat(Vector3 position) => new(position.X, position.Y);

    /// <summary>Fades from where it began, also when the target changes on the way.</summary>
    private IEnumerator AlphaRoutine(CanvasGroup group)
    {
        var startAlpha = group.Alpha;
        var share = 0f;
        while (!group.Alpha.Approximately(targetAlpha))
        {
            share = MathF.Min(1, share + (World.Clock.Delta / FadeTime));
            group.Alpha = float.Lerp(startAlpha, targetAlpha, share);
            yield return null;
        }
    }

    /// <summary>Moves what it shows to this distance from its object.</summary>
    private void ShowAt(Vector3 offset)
    {
        if (ContentView is not null && offset != localOffset)
            ContentView.VisualPosition += offset - localOffset;
        localOffset = offset;
    }

    private void RememberAttachPoints()
    {
        foreach (var point in SnapBlock!.SnapPoints)
        {
            if (point.AttachPoint is { } place)
                nonPreviewAttachPointPositions.TryAdd(point, Flat(place.Position));
        }
    }

    private void ForgetAttachPoints(SnapPoint resized)
    {
        if (nonPreviewAttachPointPositions.ContainsKey(resized))
            nonPreviewAttachPointPositions.Clear();
    }
}
