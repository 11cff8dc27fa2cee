using Pivra;

namespace KivoDeviceSDK;

public sealed class KivoRGBLight(KivoService.Builder builder) : KivoService(builder), IKivoRGBLight
{
    private const int Blue = 3;

    private static readonly ClassWide<int> DefaultIndex = new(() => Blue);

    /// <summary>How commands name a colour.</summary>
    public enum RGBLightMode
    {
        /// <summary>By its index.</summary>
        Discrete = 0,

        /// <summary>By red, green and blue.</summary>
        Absolute = 1,

        Unknown = 2,
    }

    /// <summary>The colour of all lights while no program sets another.</summary>
    public static int DefaultColorIndex
    {
        get => DefaultIndex.Value;
        set => DefaultIndex.Value = value;
    }

    public override string ServiceName => "RGB Light";

    public RGBLightMode RGBMode => (RGBLightMode?)InputFormat?.Mode ?? RGBLightMode.Unknown;

    /// <summary>For callers to keep; the light itself has no use for it.</summary>
    public Color DefaultColor { get; set; }

    /// <summary>
    /// How the colours look, by their index, with channels from 0 to 1: <see cref="SetColorCommand"/> wants them from 0
    /// to 255.
    /// </summary>
    public IReadOnlyList<Color> DefaultColorSet { get; } =
    [
        Color.FromBytes(0, 0, 0),
        Color.FromBytes(255, 10, 18),
        Color.FromBytes(145, 0, 130),
        Color.FromBytes(0, 0, 255),
        Color.FromBytes(70, 155, 140),
        Color.FromBytes(0, 255, 60),
        Color.FromBytes(0, 200, 5),
        Color.FromBytes(255, 55, 0),
        Color.FromBytes(255, 20, 0),
        Color.FromBytes(255, 0, 0),
        Color.FromBytes(255, 110, 60),
    ];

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
