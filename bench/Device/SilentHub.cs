/*
 * Plays a connected hub for benchmarks by handing text lines to the app's message receiver in the
 * place of a real plugin. The constructor registers the silent plugin, starts the app and the
 * device manager, and then creates the receiver. Connect comes next, since it announces the device
 * that Device looks up and AddMotor builds on. From then on Say passes in any line, and Line makes
 * one from a hub message.
 */
using Bench.Ble;
using Engine.Objects;
using KivoDeviceSDK;
using Pivra;
using Pivra.Ble;
using Pivra.Ble.Events;
using Pivra.Ble.Messages.Hub;
using static KivoDeviceSDK.KivoModeInformationValueFormatType;

namespace Bench.Device;

/// <summary>A connected hub that says only what a benchmark lets it say, and the app that it is connected to.</summary>
internal sealed class SilentHub
{
    private const string Id = "00:16:53:00:00:01";
    /// <summary>
    /// Has to carry the same id that Connect announces, so that packets belong to that device.
    /// </summary>
    private const string Address = $"{Id}|{HubUuids.V3_SERVICE}|{HubUuids.V3_CHARACTERISTIC}";

    private readonly NativeBleMessageReceiver receiver;

    public SilentHub(World world)
    {
        world.Platform.NativeClasses.Register("com.pivra.ble.BlePlugin", Plugin);
        App.Start(world);
        KivoDeviceManager.Initialize();
        receiver = NativeBleMessageReceiverFactory.Create();
    }

    public SilentPlugin Plugin { get; } = new();

    public KivoDevice Device => (KivoDevice)KivoDeviceManager.Instance!.FindKivoDevice(Id)!;

    /// <summary>
    /// The line is text whose fields are parted by bars, so the message's bytes go in as Base64,
    /// which contains no bar.
    /// </summary>
    public static string Line(KivoMessage message) => $"ReceivedPacket|{Address}|{Convert.ToBase64String(message.unparse())}";

    public void Connect()
    {
        Say($"DeviceStateChanged|{Id}|Visible|%|{HubUuids.V3_SERVICE}|-50|AEACAA==");
        Say($"DeviceConnectionStateChanged|{Id}|Connected|%");
    }

    public void Say(string line) => receiver.OnMessageReceived(line);

    /// <summary>One that reports its speed and its position, together or each by itself.</summary>
    public KivoService AddMotor(int port)
    {
        var builder = new KivoService.Builder(
            Device, new KivoConnectInfo(port, KivoRevision.Empty, KivoRevision.Empty, IOType.JovIOTypeMotorWithTacho, false, 0, 0));
        builder.SetCoarseModeInfo(3, [0, 1, 2], [0, 2]);
        // The mask 0b110 has bits 1 and 2 set, which agrees with the one combination listed, modes
        // 1 and 2.
        builder.SetAllowedModeCombinations([[1, 2]], [0b110]);
        for (var mode = 0; mode < 3; mode++)
        {
            // Modes 0 and 1 have 8-bit values and mode 2 has 32-bit ones, so a combined value of
            // modes 1 and 2 takes five bytes.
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
        Device.AddService(service);
        return service;
    }
}
