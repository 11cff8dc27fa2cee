/*
 * Sets the color of a vision sensor's light. The three commands write one byte to the same mode
 * and differ just in the index: the caller's, 3 or 255.
 */
namespace KivoDeviceSDK;

public sealed partial class KivoVisionSensor
{
    public abstract class VisionSensorCommand : KivoServiceCommand
    {
        public override IReadOnlyList<IOType> SupportedIOTypes { get; } = [IOType.JovIOTypeVisionSensor];

        protected static CommandPayload PayloadForColorIndex(byte index) =>
            WriteMode((byte)JovVisionSensorMode.ColorIndexOut, index);
    }

    public sealed class SetColorIndexCommand : VisionSensorCommand
    {
        public int ColorIndex { get; set; }

        public override CommandPayload MakeCommandPayload() => PayloadForColorIndex(EncodeByte(ColorIndex));
    }

    public sealed class SetDefaultColorCommand : VisionSensorCommand
    {
        private const byte Blue = 3;

        public override CommandPayload MakeCommandPayload() => PayloadForColorIndex(Blue);
    }

    public sealed class SwitchOffCommand : VisionSensorCommand
    {
        /// <summary>
        /// Off is 255 here, unlike the hub's own light, which goes dark with index 0.
        /// </summary>
        private const byte NoColor = 255;

        public override CommandPayload MakeCommandPayload() => PayloadForColorIndex(NoColor);
    }
}
