using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

/// <summary>Each request is answered once, at once where the answer is known. After disposal none is.</summary>
internal interface IConnectionHandler : IDisposable
{
    /// <summary>Answers true when the hub has been read out.</summary>
    void RequestConnectToDevice(IKivoDevice device, Action<bool>? onComplete);

    /// <summary>Switches a hub off, and answers true when it has gone.</summary>
    void RequestDisconnectFromDevice(IKivoDevice device, Action<bool>? onComplete);

    /// <summary>Answers with the hub that has this one's id when it is back from a restart, or with none at the time-out.</summary>
    void AwaitRestartedDevice(IKivoDevice device, Action<IKivoDevice?> onComplete);

    /// <summary>In seconds; also for what is waiting already.</summary>
    void SetTimeout(float timeout);
}
