using System.Collections;
using System.Numerics;

namespace BuildingInstructions.UI;

/// <summary>A small picture in a box, which grows when it is tapped and shrinks at the next tap.</summary>
[Needs(typeof(SingleStep))]
public class UIBuildingInstructionElementResizeable : UIElement, IToggleableElement, IPointerClickHandler
{
    private Vector2 imageRegularSize;
    private Routine? expandAnimation;

    /// <summary>In seconds.</summary>
    [Authored]
    public float ExpandTime { get; set; } = 0.25f;

    [Authored]
    public float ExpandedFactor { get; set; } = 3;

    /// <summary>By how much the box is larger than the element.</summary>
    [Authored]
    public Vector2 EdgeBuffer { get; set; } = new(10);

    [Authored]
    public float ContentScale { get; set; } = 0.75f;

    /// <summary>The share of the canvas's width that the small box takes at most.</summary>
    [Authored]
    public float MaxWidthOfCanvas { get; set; } = 0.3f;

    public Vector2 BoxRegularSize { get; private set; }

    public Vector2 BoxExpandedSize { get; private set; }

    public Vector2 ImageExpandedSize { get; private set; }

    public bool IsToggled { get; private set; }

    public Action<IToggleableElement>? OnToggled { get; set; }

    public override void SetSize()
    {
        if (Element is null)
            return;

        StopRoutine(expandAnimation);
        IsToggled = false;
        var image = Image.NaturalSize * Element.ZoomValue * ContentScale;
        var box = Vector2.Max(Element.Size * ContentScale + EdgeBuffer, MinimumSize);
        (BoxExpandedSize, ImageExpandedSize) = (box * ExpandedFactor, image * ExpandedFactor);

        var widest = Object.GetComponentInParent<Canvas>()?.Root.RectTransform.Width * MaxWidthOfCanvas ?? box.X;
        var shrinking = MathF.Min(widest / box.X, 1);
        (BoxRegularSize, imageRegularSize) = (box * shrinking, image * shrinking);
        Expand(0);
    }

    public override void SetPosition() => Picture.Center();

    /// <summary>Keeps the grown box within a height, but never lets it be lower than the small one.</summary>
    public void CalculateMaxEpandableSize(float heightShare)
    {
        var shrinking = MathF.Min(MathF.Max(heightShare, BoxRegularSize.Y) / BoxExpandedSize.Y, 1);
        BoxExpandedSize *= shrinking;
        ImageExpandedSize *= shrinking;
    }

    public virtual void OnPointerClick(PointerEventData eventData)
    {
        if (eventData.IsEligibleForClick && Vector2.Distance(eventData.Position, eventData.PressPosition) < eventData.EventSystem?.DragThreshold)
            Toggle();
    }

    public void Toggle()
    {
        IsToggled = !IsToggled;
        OnToggled?.Invoke(this);
        StopRoutine(expandAnimation);
        if (Object.ActiveInHierarchy)
            expandAnimation = StartRoutine(Animate());
    }

    private IEnumerator Animate()
    {
        for (var time = 0f; time < 1;)
        {
            time = MathF.Min(time + World.Clock.Delta / ExpandTime, 1);
            Expand(IsToggled ? time : 1 - time);
            yield return null;
        }
    }

    private void Expand(float share)
    {
        RectTransform.Size = Vector2.Lerp(BoxRegularSize, BoxExpandedSize, share);
        Picture.Size = Vector2.Lerp(imageRegularSize, ImageExpandedSize, share);
    }
}
