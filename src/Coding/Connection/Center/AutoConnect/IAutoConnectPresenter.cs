using KivoDeviceSDK;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

internal interface IAutoConnectPresenter : IConnectionCenterPresenter, IHubSpriteConsumer
{
    /// <summary>What the last run chose.</summary>
    IKivoDevice? FoundDevice { get; }

    bool IsAutoConnectRunning { get; }

    /// <summary>Ends with Connect for the first allowed hub that calls, or with Stop at the time-out. A deactivation ends it with neither.</summary>
    void AutoConnect(IKivoDeviceManager deviceManager, IReadOnlyList<DeviceType> allowedDevices, Action<Command>? exitCommand);

    /// <summary>Headless, it does the same without being seen.</summary>
    void SetHeadLessMode(bool isHeadless);

    void SetTimeout(float timeout);
}
