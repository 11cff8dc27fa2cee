using System.Text;
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>What is read out of a device that has just connected. It ends by itself, complete or not.</summary>
internal abstract class ConnectInterrogation
{
    private readonly Action onComplete;

    protected ConnectInterrogation(Action onComplete)
    {
        this.onComplete = onComplete;
        Timer = new ConnectInterrogationTimer(KivoDeviceManager.Instance!, () => AreServicesFullyKnown, Finish);
    }

    public bool IsInterrogating => Timer != null;

    /// <summary>What it makes of the state of its connected device.</summary>
    public DeviceState DeviceState => IsInterrogating ? DeviceState.Interrogating : DeviceState.InterrogationFinished;

    /// <summary>None once the read-out is over; what comes later is still taken, but there is no haste.</summary>
    protected ConnectInterrogationTimer? Timer { get; private set; }

    protected ILog Logger => LogManager.GetLogger(GetType());

    protected abstract bool AreServicesFullyKnown { get; }

    public void DidDisconnect() => Timer?.Cancel();

    protected abstract void ReportMissing(StringBuilder sb);

    private void Finish(bool success)
    {
        Timer = null;
        if (!success)
        {
            var report = new StringBuilder();
            ReportMissing(report);
            Logger.Debug(report);
        }

        onComplete();
    }
}
