/*
 * Adds log lines to some of a device's commands and reports, then leaves the work to
 * AbstractBleDevice. BleBridge creates one for each id that appears.
 */
using Kivo.Logger;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Pivra.Ble;

internal sealed class BleDevice(string id, IEngineToNative engineToNative) : AbstractBleDevice(id, engineToNative)
{
    private static readonly ILog Logger = LogManager.GetLogger<BleDevice>();

    public override void SetNoAckParameters(int packetCount, int windowLengthMs)
    {
        Logger.Debug($"SetNoAckParameters({packetCount}, {windowLengthMs})");
        base.SetNoAckParameters(packetCount, windowLengthMs);
    }

    public override void GetWriteMTUSize(string service, string gattChar)
    {
        Logger.Debug("GetWriteMTUSize()");
        base.GetWriteMTUSize(service, gattChar);
    }

    public override void RequestMTUSize(int mtuSize)
    {
        Logger.Debug($"RequestMTUSize({mtuSize})");
        base.RequestMTUSize(mtuSize);
    }

    public override void OnWriteMTUSize(WriteMTUSizeEventArgs args)
    {
        App.World.Log.Log($"BleDevice:OnWriteMTUSize:{args}");
        base.OnWriteMTUSize(args);
    }

    /// <summary>
    /// Not an override: the base class offers only the protected ChangeMTUSize, which stores the
    /// size and raises the event.
    /// </summary>
    public void OnMTUSizeChanged(MtuSizeChangedEventArgs args)
    {
        Logger.Debug($"BleDevice {ID} MTUSizeChanged: {args.MtuSize}");
        ChangeMTUSize(args);
    }

    /// <summary>
    /// Called from the catch in FirePendingEvents, so a listener's exception ends as a log entry
    /// and doesn't reach BleBridge.
    /// </summary>
    protected override void ReportFailedListener(Exception error) =>
        Logger.Error($"Exception occurred during callback: {error.Data}", error);
}
