namespace KivoDeviceSDK;

internal sealed class KivoSingleColorLight(KivoService.Builder builder) : KivoService(builder), IKivoSingleColorLight
{
    public enum LightMode
    {
        Percentage = 0,
        Unknown = -1,
    }

    public override string ServiceName => "Light";

    public KivoServiceCommand SetOn(bool on) => new SetPercentCommand { Percentage = on ? 100 : 0 };

    public abstract class LightCommand : KivoServiceCommand
    {
        protected const byte MODE_DIRECT_PERCENT = (byte)LightMode.Percentage;

        public override IReadOnlyList<IOType> SupportedIOTypes => IOTypes.PercentageSetableLights;
    }

    public sealed class SetPercentCommand : LightCommand
    {
        public int Percentage { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode(MODE_DIRECT_PERCENT, EncodePower(Percentage));
    }
}
