using Kivo.Logger;
using Pivra.Ble.Events;

namespace Pivra.Ble.Simulation;

/// <summary>A device whose commands go to a simulated adapter of its own. Nobody hears that adapter's answers.</summary>
internal sealed class BleDeviceStub(string id) : AbstractBleDevice(id, new EditorEngineToNative(new NativeToEngine()))
{
    private static readonly ILog Logger = LogManager.GetLogger<BleDeviceStub>();

    protected override void ReportFailedListener(Exception error) => Logger.Error("Exception occurred during callback", error);
}
