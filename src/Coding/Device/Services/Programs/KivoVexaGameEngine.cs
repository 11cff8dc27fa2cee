namespace KivoDeviceSDK;

/// <summary>A game that runs in the hub and sets challenges.</summary>
internal sealed class KivoVexaGameEngine(KivoService.Builder builder)
    : ObservedService<KivoVexaGameEngine, IKivoVexaGameEngineDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, engine, oldValue, newValue) => observer.DidUpdateChallenges(engine, oldValue, newValue),
        static (observer, engine, oldValue, newValue) => observer.DidUpdateVersions(engine, oldValue, newValue),
        static (observer, engine, oldValue, newValue) => observer.DidUpdateEvents(engine, oldValue, newValue),
    ];

    public override string ServiceName => "Vexa Game Engine";

    public KivoValue? Assets => ValueForMode((int)KivoVexaGameEngineMode.VERS);

    protected override int DefaultModeNumber => (int)KivoVexaGameEngineMode.VERS;

    protected override void HandleUnobservedMode(int mode) => WarnOfUnknownMode(mode);

    public abstract class GameEngineCommand : KivoServiceCommand
    {
        public override IReadOnlyList<IOType> SupportedIOTypes => IOTypes.VexaServices;
    }

    public sealed class SetChallengesCommand : GameEngineCommand
    {
        public ushort ID { get; set; }

        public ushort Status { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode(
            (byte)KivoVexaGameEngineMode.CHAL, new PayloadBuilder(4).PutUInt16(ID).PutUInt16(Status).GetBytes());
    }
}
