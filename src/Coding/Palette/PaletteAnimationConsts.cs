namespace Programming;

/// <summary>In seconds.</summary>
internal static class PaletteAnimationConsts
{
    public const float ModelBlockDropZoneAnimationTime = 0.2f;
    public const float BlockSizeAnimationTime = 0.15f;
    public const float BlockHighlightAnimationTime = 0.2f;
    public const float LayoutMinWidthAnimationTime = 0.15f;
    public const float ScrollViewNormalizedPositionAnimationTime = 0.15f;
}
