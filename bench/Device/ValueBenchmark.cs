using Bench.Ble;
using BenchmarkDotNet.Attributes;
using Engine.Objects;
using KivoDeviceSDK;
using Pivra;
using Pivra.Ble;
using Pivra.Ble.Events;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Dynamics;
using static KivoDeviceSDK.KivoModeInformationValueFormatType;

namespace Bench.Device;

/// <summary>
/// A hub's value from the plugin's line to an observer. Four hubs at 100 a second each may take 1 % of a core: aim under
/// 25 µs and 1 KB.
/// </summary>
[MemoryDiagnoser]
public class ValueBenchmark
{
    private const string Hub = "00:16:53:00:00:01";
    private const string Address = $"{Hub}|{HubUuids.V3_SERVICE}|{HubUuids.V3_CHARACTERISTIC}";
    private const int SinglePort = 0;
    private const int CombinedPort = 1;

    private readonly World world = World.CreateStepped();
    private readonly string single = Line(new MessagePortValueSingle(0, SinglePort, [50]));
    private readonly string combined = Line(new MessagePortValueCombined(0, CombinedPort, 0x0300, [50, 0, 1, 0, 0]));
    private NativeBleMessageReceiver receiver = null!;

    [GlobalSetup]
    public void Start()
    {
        world.Platform.NativeClasses.Register("com.pivra.ble.BlePlugin", new SilentPlugin());
        App.Start(world);
        KivoDeviceManager.Initialize();
        receiver = NativeBleMessageReceiverFactory.Create();
        receiver.OnMessageReceived($"DeviceStateChanged|{Hub}|Visible|%|{HubUuids.V3_SERVICE}|-50|AEACAA==");
        receiver.OnMessageReceived($"DeviceConnectionStateChanged|{Hub}|Connected|%");
        var device = (KivoDevice)KivoDeviceManager.Instance!.FindKivoDevice(Hub)!;

        AddMotor(device, SinglePort);
        receiver.OnMessageReceived(Line(new MessagePortInputFormatSingle(0, SinglePort, 1, 1, true)));

        var motor = AddMotor(device, CombinedPort);
        motor.AddCombinedMode(2, 1);
        motor.AddCombinedMode(1, 1);
        motor.ActivateCombinedModes();
        receiver.OnMessageReceived(Line(new MessagePortInputFormatCombined(0, CombinedPort, 0x80, 3)));
    }

    [Benchmark]
    public void Single() => receiver.OnMessageReceived(single);

    [Benchmark]
    public void Combined() => receiver.OnMessageReceived(combined);

    private static string Line(KivoMessage message) => $"ReceivedPacket|{Address}|{Convert.ToBase64String(message.unparse())}";

    private static KivoService AddMotor(KivoDevice device, int port)
    {
        var builder = new KivoService.Builder(
            device, new KivoConnectInfo(port, KivoRevision.Empty, KivoRevision.Empty, IOType.JovIOTypeMotorWithTacho, false, 0, 0));
        builder.SetCoarseModeInfo(3, [0, 1, 2], [0, 2]);
        builder.SetAllowedModeCombinations([[1, 2]], [0b110]);
        for (var mode = 0; mode < 3; mode++)
        {
            var format = mode == 2 ? JovModeInformationValueFormatType32BIT : JovModeInformationValueFormatType8BIT;
            var information = new KivoModeInformation.Builder(mode)
            {
                MaxRaw = 100,
                MaxPct = 100,
                MaxSI = 100,
                ValueFormatDataSetCount = 1,
                ValueFormatDataSetType = format,
                ValueDataLength = format.ByteSize(),
            };
            builder.SetModeInfo(mode, information.Build());
        }

        var service = builder.Build();
        service.RegisterDelegate(new Observer());
        device.AddService(service);
        return service;
    }

    private sealed class Observer : IKivoGeneralServiceDelegate
    {
        public KivoValue? Last { get; private set; }

        public void DidChangeState(IKivoService service, ServiceState oldState, ServiceState newState)
        {
        }

        public void DidUpdateInputFormat(IKivoService service, KivoInputFormat? oldFormat, KivoInputFormat newFormat)
        {
        }

        public void DidUpdateInputFormatCombined(
            IKivoService service, KivoInputFormatCombined? oldFormat, KivoInputFormatCombined? newFormat)
        {
        }

        public void DidUpdateValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue) => Last = newValue;
    }
}
