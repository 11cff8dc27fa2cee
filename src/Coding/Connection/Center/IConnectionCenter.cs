using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;

namespace Modules.ConnectionCenter;

/// <summary>Leads from permissions to a connected hub with the newest firmware.</summary>
public interface IConnectionCenter : IDisposable
{
    event Action<IAccessState>? OnAccessUpdated;

    event Action<ConnectionCenterEvent>? OnEvent;

    IConnectionCenterConfiguration Configuration { get; }

    bool HasActiveView { get; }

    /// <summary>Ends auto-connect, the overview and the scan. Priming, the check and an upgrade go on.</summary>
    /// <param name="onClose">Called when both views have gone.</param>
    void CloseAllViews(Action? onClose);

    /// <summary>A new list of the hubs that are connected and read out.</summary>
    List<IKivoDevice> IsConnectedTo();

    IDeviceAddressLookup GetDeviceAddressLookup();

    /// <summary>Begins with the permissions. While it scans or connects, opens the overview unless the rule wants to auto-connect.</summary>
    void Start();
}
