/*
 * Keeps the lengths of motions in one place; all lie above the 0.001 seconds under which
 * TweenerExtensions jumps to the end.
 */
namespace Modules.ConnectionCenter.Tweening;

/// <summary>Seconds that suit each kind of motion.</summary>
internal static class Durations
{
    public const float SIMPLE_CONTROL = 0.1f;
    /// <summary>
    /// Coming in takes longer than going out, here 0.15 against 0.075; the drawer, the card and the
    /// larger areas keep the same order.
    /// </summary>
    public const float SIMPLE_DIALOG_IN = 0.15f;
    public const float SIMPLE_DIALOG_OUT = 0.075f;
    public const float COMPLEX_SHAPE_CHANGE = 0.2f;
    public const float COMPLEX_DETAILED = 0.5f;
    public const float DRAWER_OPEN = 0.25f;
    public const float DRAWER_CLOSE = 0.2f;
    public const float CARD_EXPAND = 0.3f;
    public const float CARD_COLLAPSE = 0.25f;
    public const float AREA_SMALL = 0.1f;
    public const float AREA_MEDIUM_EXPAND = 0.25f;
    public const float AREA_MEDIUM_COLLAPSE = 0.2f;
    public const float AREA_LARGE_EXPAND = 0.3f;
    public const float AREA_LARGE_COLLAPSE = 0.25f;
}
