/*
 * Tells phones from tablets by the screen's diagonal and loads the font from the app's resources.
 */
using Pivra;

namespace Modules.Common.Platform;

public sealed class AndroidPlatformSettings : PlatformSettings
{
    private const float ThresholdInInches = 6.5f;
    private const string FontPath = "Programming/Fonts/Roboto-Bold";

    public override bool IsPhone => DeviceDiagonalSizeInInches() < ThresholdInInches;

    public override int PlatformFontStyle => 0;

    /// <summary>Infinite, and so a tablet's, when the density of the screen is unknown.</summary>
    public static float DeviceDiagonalSizeInInches()
    {
        var screen = App.World.Screen;
        // Pixels divided by pixels per inch: 1080 by 1920 at 400 is about 2203 / 400, or 5.5
        // inches, a phone. Exactly 6.5 is no longer one.
        return float.Hypot(screen.Width, screen.Height) / screen.Dpi;
    }

    protected override Font LoadFont() => App.World.Resources.Load<Font>(FontPath)
        ?? throw new InvalidOperationException($"The font \"{FontPath}\" is missing: load the app's resources with AppResources.");
}
