namespace KivoDeviceSDK;

/// <summary>Its commands can be made, but no hub that the app knows understands them.</summary>
internal sealed class KivoPiezoTonePlayer(KivoService.Builder builder) : KivoService(builder)
{
    public enum JovPiezoTonePlayerNote
    {
        JovPiezoTonePlayerNoteC = 1,
        JovPiezoTonePlayerNoteCis = 2,
        JovPiezoTonePlayerNoteD = 3,
        JovPiezoTonePlayerNoteDis = 4,
        JovPiezoTonePlayerNoteE = 5,
        JovPiezoTonePlayerNoteF = 6,
        JovPiezoTonePlayerNoteFis = 7,
        JovPiezoTonePlayerNoteG = 8,
        JovPiezoTonePlayerNoteGis = 9,
        JovPiezoTonePlayerNoteA = 10,
        JovPiezoTonePlayerNoteAis = 11,
        JovPiezoTonePlayerNoteB = 12,
    }

    public override string ServiceName => "Piezo Tone Player";

    public abstract class PiezoTonePlayerCommand : KivoServiceCommand
    {
        public const int PIEZO_TONE_MAX_FREQUENCY = 1500;
        public const int PIEZO_TONE_MAX_DURATION = 65536;

        public override IReadOnlyList<IOType> SupportedIOTypes { get; } = [IOType.JovIOTypePiezoTone];

        public override CommandPayload MakeCommandPayload() =>
            throw new NotSupportedException("Piezo commands are not supported in V.3.x of the Kivo BLE SDK");
    }

    public sealed class PlayFrequencyCommand : PiezoTonePlayerCommand
    {
        public int Frequency { get; set; }

        public int Milliseconds { get; set; }
    }

    public sealed class PlayNoteCommand : PiezoTonePlayerCommand
    {
        public JovPiezoTonePlayerNote Note { get; set; }

        public int Octave { get; set; }

        public int Milliseconds { get; set; }
    }

    public sealed class StopPlayingCommand : PiezoTonePlayerCommand;
}
