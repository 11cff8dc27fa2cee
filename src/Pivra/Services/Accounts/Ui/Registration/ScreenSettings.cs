/*
 * Captures a screen's orientation and its four permitted turns as one value, so that a window can
 * change them and later put them all back.
 */
namespace Kivo.Core.UI;

/// <summary>Which way up the screen is, and to which ways it may turn.</summary>
internal sealed record ScreenSettings(ScreenOrientation Orientation, bool ToPortrait, bool ToUpsideDown, bool ToLeft, bool ToRight)
{
    public static readonly ScreenSettings Portrait = new(ScreenOrientation.Portrait, ToPortrait: true, ToUpsideDown: false, ToLeft: false, ToRight: false);

    public static ScreenSettings Of(ScreenRotation screen) =>
        new(screen.Orientation, screen.TurnsToPortrait, screen.TurnsToPortraitUpsideDown, screen.TurnsToLandscapeLeft, screen.TurnsToLandscapeRight);

    /// <summary>
    /// The record deconstructs in the order of its parameters, so the targets must keep that order.
    /// Four of them are bool, and a swap would still compile.
    /// </summary>
    public void ApplyTo(ScreenRotation screen) =>
        (screen.Orientation, screen.TurnsToPortrait, screen.TurnsToPortraitUpsideDown, screen.TurnsToLandscapeLeft, screen.TurnsToLandscapeRight) = this;
}
