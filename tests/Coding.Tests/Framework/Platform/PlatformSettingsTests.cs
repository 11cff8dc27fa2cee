/*
 * Checks that the screen's size in inches decides between phone and tablet settings, such as the
 * zoom range, while the font is the same for both.
 */
using Engine.Drawing.Texts;
using Engine.Platform;
using Modules.Common.Platform;

namespace Coding.Tests.Framework.Platform;

public sealed class PlatformSettingsTests() : AppTest(Shipped.Load())
{
    [Theory]
    [InlineData(1080, 1920, 480, true)]
    [InlineData(1080, 1920, 160, false)]
    [InlineData(390, 520, 100, false)]
    [InlineData(1080, 1920, 0, false)]
    public void The_screens_size_in_inches_tells_phone_from_tablet(int width, int height, float dpi, bool isPhone)
    {
        World.Screen = new Screen(width, height, dpi);
        var settings = PlatformUtil.PlatformSettings;

        Assert.Equal(isPhone, settings.IsPhone);
        Assert.Equal(isPhone ? (2.5f, 6.5f, 2.5f) : (4f, 10f, 4f), (settings.MinZoom, settings.MaxZoom, settings.DefaultZoom));
        // An unknown density of 0 is replaced by 144, which makes this screen 7.5 inches wide and
        // so a tablet.
        Assert.Equal(dpi == 0 ? 144 : dpi, settings.ScreenDPI);
        Assert.Equal(new Font("Roboto", "Bold"), settings.PlatformFont);
    }
}
