namespace KivoDeviceSDK;

internal sealed class KivoSoundPlayer(KivoService.Builder builder) : KivoService(builder)
{
    public enum JovSoundPlayerMode
    {
        Tone = 0,
        Sound = 1,
        Unknown = 2,
    }

    public enum JovSoundPlayerSound
    {
        Stop = 0,
        Sound1 = 3,
        Sound2 = 5,
        Sound3 = 7,
        Sound4 = 9,
        Sound5 = 10,
    }

    public enum JovSoundPlayerTone
    {
        Stop = 0,
        Low = 3,
        Medium = 9,
        High = 10,
    }

    public override string ServiceName => "Sound Player";

    public JovSoundPlayerMode SoundPlayerMode => (JovSoundPlayerMode?)InputFormat?.Mode ?? JovSoundPlayerMode.Unknown;

    public abstract class SoundPlayerCommand : KivoServiceCommand
    {
        public override IReadOnlyList<IOType> SupportedIOTypes { get; } = [IOType.JovIOTypeSoundPlayer];
    }

    public sealed class PlaySoundIndexCommand : SoundPlayerCommand
    {
        public JovSoundPlayerSound Value { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode((byte)JovSoundPlayerMode.Sound, (byte)Value);
    }

    public sealed class PlayToneIndexCommand : SoundPlayerCommand
    {
        public JovSoundPlayerTone Value { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode((byte)JovSoundPlayerMode.Tone, (byte)Value);
    }
}
