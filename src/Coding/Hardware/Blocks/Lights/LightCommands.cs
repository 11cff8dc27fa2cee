using KivoDeviceSDK;
using static KivoDeviceSDK.KivoRGBLight;

namespace Programming.AtomicBlocks;

/// <summary>What blocks can tell the light of a hub, from their arguments.</summary>
internal static class LightCommands
{
    private const int Black = 1;
    private const int LastColor = 10;

    /// <summary>Black is 1 for programs and 0 for hubs, as off is for both.</summary>
    public static KivoServiceCommand IndexColor(BlockArguments arguments)
    {
        var code = Math.Clamp(arguments.Whole(0), 0, LastColor);
        return new SetColorIndexCommand { ColorIndex = code == Black ? 0 : code };
    }

    /// <summary>From percents of red, green and blue.</summary>
    public static KivoServiceCommand RGBColor(BlockArguments arguments) =>
        new SetColorCommand { Color = new Color(Channel(arguments.Whole(0)), Channel(arguments.Whole(1)), Channel(arguments.Whole(2))) };

    private static float Channel(int percent) => Math.Clamp(percent, 0, 100) * byte.MaxValue / 100f;
}
