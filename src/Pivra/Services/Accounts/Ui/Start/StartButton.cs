/*
 * Shows a button in one of the four corners of the screen, as the configuration says. Init must
 * come before Show, which reads the corner and the sprite anew at each call, so a changed
 * configuration takes effect the next time.
 */
using System.Numerics;
using Kivo.Core.Configuration;

namespace Kivo.Core.UI;

/// <summary>The button in a corner of the screen that opens the hub window.</summary>
public sealed class StartButton : Component
{
    private const float Margin = 10;

    private static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f, 1);

    private CoreConfiguration configuration = null!;

    [Authored]
    public Image Image { get; set; } = null!;

    /// <summary>Its pivot is its middle.</summary>
    [Authored]
    public Button Button { get; set; } = null!;

    public void Init(CoreConfiguration coreConfiguration) => configuration = coreConfiguration;

    public void Show()
    {
        Object.SetActive(true);
        var corner = configuration.StartButtonSpawnLocation;
        // Without a match a coordinate is 0, so an unlisted corner ends up at the lower left.
        var anchor = new Vector2(corner is CornerLocation.LowerRight or CornerLocation.UpperRight ? 1 : 0, corner is CornerLocation.UpperLeft or CornerLocation.UpperRight ? 1 : 0);
        var place = Button.RectTransform;
        place.AnchorMin = place.AnchorMax = anchor;
        // The last factor turns the offset inwards: at the lower right the anchor is (1, 0) and
        // the factor (-1, 1), so a button of 100 by 100 sits at (-60, 60), its edges 10 from the
        // corner.
        place.AnchoredPosition = (place.Size / 2 + new Vector2(Margin)) * (Vector2.One - 2 * anchor);
        Image.Sprite = configuration.StartButtonSprite ?? Image.Sprite;
    }

    public void Hide() => Object.SetActive(false);

    public void SetButtonIdle(bool value) => Image.Color = value ? Dimmed : Color.White;
}
