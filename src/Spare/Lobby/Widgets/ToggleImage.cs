/*
 * Follows the nearest toggle found through its parents: OnCreated subscribes Show to it, and Show
 * sets the offsets, padding and sprite together.
 */
using System.Numerics;

namespace Halix;

/// <summary>The frame of a toggle that looks like a key: it lies deeper, with what is written on it, while the toggle is on.</summary>
[Needs(typeof(Image))]
public sealed class ToggleImage : UiComponent
{
    private HorizontalLayout? horizontalLayoutGroup;
    private Toggle toggle = null!;

    [Authored]
    public Sprite OnImage { get; set; } = null!;

    [Authored]
    public Sprite OffImage { get; set; } = null!;

    protected override void OnCreated()
    {
        // The layout may be missing, and its padding is then skipped; the toggle is required.
        horizontalLayoutGroup = Object.GetComponentInParent<HorizontalLayout>();
        toggle = Object.GetComponentInParent<Toggle>() ?? throw new InvalidOperationException($"'{Object.Name}' has no toggle to follow: build it below one.");
        toggle.ValueChanged += Show;
    }

    /// <summary>
    /// The event reports changes, so the current state has to be applied here.
    /// </summary>
    protected override void OnEnabled() => Show(toggle.IsOn);

    /// <summary>
    /// The toggle is still null if OnCreated threw.
    /// </summary>
    protected override void OnDestroyed() => toggle?.ValueChanged -= Show;

    private void Show(bool isOn)
    {
        RectTransform.OffsetMin = isOn ? new Vector2(10, 12) : Vector2.Zero;
        RectTransform.OffsetMax = isOn ? new Vector2(0, -8) : Vector2.Zero;
        // Top and bottom add up to 48 either way, so the content moves by 12 without changing the
        // height.
        horizontalLayoutGroup?.Padding = isOn ? new Border(Left: 26, Bottom: 22, Right: 22, Top: 26) : new Border(Left: 32, Bottom: 34, Right: 20, Top: 14);
        GetComponent<Image>()!.Sprite = isOn ? OnImage : OffImage;
    }
}
