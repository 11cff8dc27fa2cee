using System.Collections;
using System.Numerics;
using Pivra;

namespace Programming;

/// <summary>A likeness of the drop zone that grows or shrinks once, and is gone then.</summary>
[Needs(typeof(CanvasGroup))]
internal sealed class CompositeBlockFakeDropZone : UiComponent
{
    /// <summary>The canvas changes behind a white that comes and goes in so many seconds.</summary>
    private const float WhiteTime = 0.1f;

    /// <summary>Where the last growing began, and the next shrinking ends.</summary>
    private static readonly ClassWide<Vector2> OriginalPosition = new();

    private readonly ResourceScope resourceScope = new();

    [Authored]
    public Image BackgroundImage { get; set; } = null!;

    [Authored]
    public Image ThumbnailImage { get; set; } = null!;

    [Authored]
    public Image WhiteOverlayImage { get; set; } = null!;

    /// <summary>What lies behind and around the background.</summary>
    [Authored]
    public RectTransform Frame { get; set; } = null!;

    [Authored]
    public FixedPositionTriangle TriangleHandler { get; set; } = null!;

    /// <param name="onMaximized">Called when all of the screen is white.</param>
    /// <param name="onCompleteAnimation">Called when the white has gone.</param>
    /// <returns>For how long it grows.</returns>
    public float Maximize(
        float animationTime, Action? onMaximized, CanvasScaler canvasScaler, Action? onCompleteAnimation, DropZoneLayout dropZoneLayout, Sprite? thumbnail, float trianglePosition)
    {
        var (size, position) = (RectTransform.Size, OriginalPosition.Value = RectTransform.AnchoredPosition);
        var whiteFrom = 1 - (WhiteTime / animationTime);
        Show(thumbnail);
        dropZoneLayout.ApplyTo(BackgroundImage);
        Whiten(0);
        TriangleHandler.SetAndStoreNewPosition(trianglePosition);
        Play(Grow, Reveal, animationTime - WhiteTime);
        return animationTime - WhiteTime;

        void Grow(float progress)
        {
            PlaceBetween(size, position, canvasScaler, progress);
            TriangleHandler.UpdatePosition();
            TriangleHandler.SetAlpha(1 - (2 * progress));
            Whiten((progress - whiteFrom) / (1 - whiteFrom));
        }

        void Reveal()
        {
            Remove(Frame, BackgroundImage, ThumbnailImage);

            // The white goes even if the canvas fails to open.
            Play(progress => Whiten(1 - progress), () => End(onCompleteAnimation), WhiteTime);
            onMaximized?.Invoke();
        }
    }

    public void Minimize(float animationTime, CanvasScaler canvasScaler, Action? onCompleteAnimation, Sprite? thumbnail)
    {
        var group = GetComponent<CanvasGroup>()!;
        Remove(TriangleHandler, BackgroundImage, WhiteOverlayImage);
        Show(thumbnail);
        Shrink(0);
        StartRoutine(ShrinkFromNextFrame());

        // This frame also saves the block and builds the main canvas: its length would be cut from the motion.
        IEnumerator ShrinkFromNextFrame()
        {
            yield return null;
            Play(Shrink, () => End(onCompleteAnimation), animationTime);
        }

        void Shrink(float progress)
        {
            group.Alpha = 1 - progress;
            PlaceBetween(Vector2.Zero, OriginalPosition.Value, canvasScaler, 1 - progress);
        }
    }

    protected override void OnDestroyed() => resourceScope.Dispose();

    private void Show(Sprite? thumbnail)
    {
        (ThumbnailImage.Sprite, ThumbnailImage.Enabled) = (thumbnail, thumbnail is not null);
        if (thumbnail is null)
            return;

        resourceScope.AddResource(thumbnail.Texture, isEngineResource: false);
        resourceScope.AddResource(thumbnail, isEngineResource: false);
    }

    /// <param name="fullness">0 for that size and place, 1 for the full screen.</param>
    private void PlaceBetween(Vector2 size, Vector2 position, CanvasScaler canvasScaler, float fullness)
    {
        var screen = canvasScaler.RectTransform.Size;
        RectTransform.Size = Vector2.Lerp(size, screen, Math.Clamp(fullness, 0, 1));
        RectTransform.AnchoredPosition = Vector2.Lerp(position, new Vector2(screen.X / 2, 0), fullness);
    }

    private void Whiten(float alpha) => WhiteOverlayImage.Color = Color.White.WithAlpha(Math.Clamp(alpha, 0, 1));

    private void Play(Action<float> step, Action end, float time) => StartRoutine(AnimationHelper.Instance.CreateAnimation(null, step, end, time));

    private void Remove(params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts)
            World.Destroy(part.Object);
    }

    private void End(Action? onCompleteAnimation)
    {
        World.Destroy(Object);
        onCompleteAnimation?.Invoke();
    }
}
