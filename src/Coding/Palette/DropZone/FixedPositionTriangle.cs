namespace Programming;

/// <summary>Keeps pointing at the palette's entry while the likeness of the drop zone moves off.</summary>
[Needs(typeof(Image))]
internal sealed class FixedPositionTriangle : UiComponent
{
    private float worldPoint;

    public void SetAndStoreNewPosition(float newAnchoredXPosition)
    {
        RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { X = newAnchoredXPosition };
        worldPoint = Transform.Position.X;
    }

    public void UpdatePosition() => Transform.Position = Transform.Position with { X = worldPoint };

    public void SetAlpha(float newAlpha) => GetComponent<Image>()!.Color = Color.White.WithAlpha(Math.Clamp(newAlpha, 0, 1));
}
