using Engine.Objects;
using Engine.Windows;
using KivoDeviceSDK;
using StandIns;

namespace Tool.Hubs;

/// <summary>A simulated hub in a window of its own, to which the app connects. Make it before the app's coding component.</summary>
internal sealed class HubAtHand : IDisposable
{
    private readonly WindowSystem system = new("Pivra");
    private readonly WorldWindow window;

    public HubAtHand(World app)
    {
        window = new SimulatedKit(app).SwitchOnInWindow(system);
        KivoDeviceManager.Initialize();
        Manager.Scan();
    }

    public bool IsClosed => window.IsClosed;

    public bool IsReady => Manager.Devices is [{ State: DeviceState.InterrogationFinished }];

    private static KivoDeviceManager Manager => KivoDeviceManager.Instance!;

    public void RunFrame()
    {
        system.ReadEvents();
        if (!IsClosed)
            window.RunFrame();
        if (Manager.Devices is [{ State: DeviceState.DisconnectedAdvertising } hub])
            Manager.ConnectToDevice(hub);
    }

    public void Dispose() => system.Dispose();
}
