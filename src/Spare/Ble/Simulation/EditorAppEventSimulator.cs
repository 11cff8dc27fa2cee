using Pivra.Ble.Commands;

namespace Pivra.Ble.Simulation;

/// <summary>Disconnects every device when the app quits, as a phone would.</summary>
public sealed class EditorAppEventSimulator : Component
{
    private IEngineToNative? engineToNative;
    private IBleBridge? bleBridge;

    public void Setup(IEngineToNative engineToNative, IBleBridge bleBridge)
    {
        this.engineToNative = engineToNative;
        this.bleBridge = bleBridge;
    }

    protected override void OnAppQuit()
    {
        foreach (var device in bleBridge?.Devices ?? [])
            engineToNative?.DisconnectFromDevice(device.ID);
    }
}
