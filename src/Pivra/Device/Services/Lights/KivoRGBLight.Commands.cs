/*
 * Makes the payloads that color a hub's light, either by a color index or by three channels. Each
 * command writes to one of two modes of the light, and the mode decides how the bytes after it
 * count. Default color and switching off are no modes of their own but fixed indexes that go
 * through ShineInColor.
 */
namespace KivoDeviceSDK;

public sealed partial class KivoRGBLight
{
    public abstract class RGBLightCommand : KivoServiceCommand
    {
        protected const byte MODE_DIRECT_COLOR_INDEX = 0;
        protected const byte MODE_DIRECT_COLOR_RGB = 1;

        public override IReadOnlyList<IOType> SupportedIOTypes => IOTypes.RGBLights;

        protected static CommandPayload ShineInColor(int index) => WriteMode(MODE_DIRECT_COLOR_INDEX, EncodeByte(index));
    }

    public sealed class SetColorCommand : RGBLightCommand
    {
        /// <summary>With channels from 0 to 255.</summary>
        public Color Color { get; set; }

        public override CommandPayload MakeCommandPayload() =>
            WriteMode(MODE_DIRECT_COLOR_RGB, Encode(Color.R), Encode(Color.G), Encode(Color.B));

        /// <summary>
        /// Clamps first, since a plain cast doesn't limit the value, and then drops the fraction:
        /// 300 becomes 255, −5 becomes 0 and 127.9 becomes 127.
        /// </summary>
        private static byte Encode(float channel) => (byte)Math.Clamp(channel, byte.MinValue, byte.MaxValue);
    }

    public sealed class SetColorIndexCommand : RGBLightCommand
    {
        public int ColorIndex { get; set; }

        public override CommandPayload MakeCommandPayload() => ShineInColor(ColorIndex);
    }

    public sealed class SetDefaultColorCommand : RGBLightCommand
    {
        public override CommandPayload MakeCommandPayload() => ShineInColor(DefaultColorIndex);
    }

    public sealed class SwitchOffCommand : RGBLightCommand
    {
        private const int Black = 0;

        public override CommandPayload MakeCommandPayload() => ShineInColor(Black);
    }
}
