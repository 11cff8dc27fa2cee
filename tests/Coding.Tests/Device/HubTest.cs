using Coding.Tests.Framework.Logging;
using Engine.Resources;
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble;
using Pivra.Ble.Messages.Hub;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;

namespace Coding.Tests.Device;

/// <summary>Base of tests with a simulated hub, which answers within 0.1 s.</summary>
public abstract class HubTest : AppTest
{
    private readonly RecordingAppender log = new();

    /// <param name="resources"><see cref="Shipped.Load()"/> where the test needs what ships with the app.</param>
    protected HubTest(HubModel? model = null, ResourceLibrary? resources = null)
        : base(resources)
    {
        Hub = new SimulatedHub(model ?? HubModel.Hub64, "02:00:00:00:00:01");
        LogManager.RootLevel = LogLevel.DEBUG;
        LogManager.AddAppender(log);
        Hub.State.Radio.Delay = 0.04;
        Plugin = new BlePlugin(World, new Phone()) { Peripherals = { Hub } };
        Plugin.CommandTaken += line =>
        {
            if (line.Split('|') is ["SendPacket", _, HubUuids.V3_SERVICE, _, var data, ..])
                Sent.Add(KivoMessage.parse(Convert.FromBase64String(data)));
        };
        KivoDeviceManager.Initialize();
        KivoDeviceManager.Instance!.Scan();
    }

    protected SimulatedHub Hub { get; }

    protected BlePlugin Plugin { get; }

    /// <summary>What the app has sent to the hub.</summary>
    protected List<KivoMessage> Sent { get; } = [];

    protected IEnumerable<string> Logged(LogLevel level) =>
        log.Records.Where(record => record.Level == level).Select(record => record.Text);

    /// <summary>Scans until the hub shows itself as such a device.</summary>
    protected T Find<T>()
        where T : AbstractKivoDevice
    {
        var manager = KivoDeviceManager.Instance!;
        Assert.True(World.StepUntil(() => manager.Devices is [T]));
        return (T)manager.Devices[0];
    }

    /// <returns>How many seconds it took to become ready.</returns>
    protected double Connect(AbstractKivoDevice device)
    {
        device.Connect();
        Assert.True(World.StepUntil(() => device.State == DeviceState.Interrogating));
        var start = World.Clock.Time;
        Assert.True(World.StepUntil(() => device.State == DeviceState.InterrogationFinished));
        return World.Clock.Time - start;
    }

    protected void Disconnect(AbstractKivoDevice device)
    {
        device.Disconnect();
        Assert.True(World.StepUntil(() => device.State == DeviceState.DisconnectedAdvertising));
    }
}
