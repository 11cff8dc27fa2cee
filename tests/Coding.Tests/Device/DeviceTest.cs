using Coding.Tests.Ble;
using KivoDeviceSDK;
using Pivra.Ble;
using Pivra.Ble.Messages.Hub;

namespace Coding.Tests.Device;

/// <summary>
/// Base of tests that speak for the hubs themselves, word by word. A simulated hub, which does it by itself, comes with
/// <see cref="HubTest"/>.
/// </summary>
public abstract class DeviceTest : BleTest
{
    protected const byte Hub64 = 0x40;
    protected const byte Hub65 = 0x41;
    protected const byte Hub67 = 0x43;
    protected const byte Hub128 = 0x80;

    private const string Id = "a:B";

    protected DeviceTest() => KivoDeviceManager.Initialize();

    protected static KivoDeviceManager Manager => KivoDeviceManager.Instance!;

    protected KivoDevice Appear(byte systemType = Hub64, string id = Id)
    {
        var data = Convert.ToBase64String([0, systemType, 2, 0]);
        Plugin.Say($"DeviceStateChanged|{id}|Visible|SHVi|{HubUuids.V3_SERVICE}|-50|{data}");
        return Assert.IsType<KivoDevice>(Manager.FindKivoDevice(id));
    }

    protected KivoDevice Connect(byte systemType = Hub64)
    {
        var device = Appear(systemType);
        Plugin.Say($"DeviceConnectionStateChanged|{Id}|Connected|%");
        return device;
    }

    protected void Disconnect() => Plugin.Say($"DeviceConnectionStateChanged|{Id}|Disconnected|%");

    protected void Receive(KivoMessage message) => Receive(message.unparse());

    protected void Receive(params byte[] message) =>
        Plugin.Say($"ReceivedPacket|{Id}{Hub}{Convert.ToBase64String(message)}");

    /// <summary>What the app has sent since it was last asked, the interrogation's questions included.</summary>
    protected List<KivoMessage> TakeSent()
    {
        var sent = Plugin.Commands
            .Select(command => command.Split('|'))
            .Where(fields => fields[0] == "SendPacket")
            .Select(fields => KivoMessage.parse(Convert.FromBase64String(fields[4])))
            .ToList();
        Plugin.Commands.Clear();
        return sent;
    }
}
