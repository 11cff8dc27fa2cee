using System.Numerics;
using Tutorial;

namespace Halix;

/// <summary>
/// Swallows presses on an element, or on the whole screen, but for a gap over another element. It follows both, and is
/// itself as large as the screen.
/// </summary>
public sealed class TutorialBlocker : UiComponent
{
    private RectTransform? covered;
    private RectTransform? spared;

    /// <summary>The four sheets around the gap.</summary>
    [Authored]
    public RectTransform LeftSide { get; set; } = null!;

    [Authored]
    public RectTransform RightSide { get; set; } = null!;

    [Authored]
    public RectTransform Above { get; set; } = null!;

    [Authored]
    public RectTransform Below { get; set; } = null!;

    /// <summary>Whether its gap goes through from top to bottom.</summary>
    [Authored]
    public bool HasFullHeightGap { get; set; }

    /// <param name="element">None for the whole screen.</param>
    public void Cover(RectTransform? element, RectTransform? sparing = null)
    {
        (covered, spared) = (element, sparing);
        Object.SetActive(true);
        Follow();
    }

    public void Lift() => Object.SetActive(false);

    protected override void OnLateUpdate() => Follow();

    /// <summary>Whatever its scale: an entry that is lifted out of the palette has none left.</summary>
    private static Rect SlotOf(RectTransform element) => Rect.FromMinMax(
        TutorialHandUtility.GetScreenPoint(element.Parent!, element.LocalPosition.AsVector2() + element.Rect.Min),
        TutorialHandUtility.GetScreenPoint(element.Parent!, element.LocalPosition.AsVector2() + element.Rect.Max));

    private void Follow()
    {
        var whole = covered is null ? new Rect(Vector2.Zero, World.Screen.Size) : covered.IsAlive() ? TutorialHandUtility.GetScreenRect(covered) : default;
        var gap = spared.IsAlive() ? SlotOf(spared) : new Rect(whole.Max, Vector2.Zero);
        var (min, max) = (Vector2.Clamp(gap.Min, whole.Min, whole.Max), Vector2.Clamp(gap.Max, whole.Min, whole.Max));
        if (HasFullHeightGap)
            (min.Y, max.Y) = (whole.YMin, whole.YMax);

        Lay(LeftSide, whole.Min, new Vector2(min.X, whole.YMax));
        Lay(RightSide, new Vector2(max.X, whole.YMin), whole.Max);
        Lay(Above, new Vector2(min.X, max.Y), new Vector2(max.X, whole.YMax));
        Lay(Below, new Vector2(min.X, whole.YMin), new Vector2(max.X, min.Y));
    }

    private void Lay(RectTransform sheet, Vector2 min, Vector2 max)
    {
        sheet.AnchoredPosition = TutorialHandUtility.GetBlockScreenSpacePosition(RectTransform, min);
        sheet.Size = TutorialHandUtility.GetBlockScreenSpacePosition(RectTransform, max - min);
    }
}
