using Kivo.Logger;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>
/// An IO device of a hub: what it is, what it last reported and the commands that are under way to it. The classes of
/// the known kinds derive from it; a kind that the app doesn't know is a plain one.
/// </summary>
public partial class KivoService : IKivoService
{
    private static readonly ILog Logger = LogManager.GetLogger<KivoService>();

    private readonly ServiceCommandTracker commandTracker;
    private IKivoServiceDelegate[] observers = [];

    protected internal KivoService(Builder builder)
    {
        Device = builder.KivoDevice;
        ConnectInfo = builder.ConnectInfo;
        ModeInformation = builder.BuildModeInformation();
        commandTracker = new ServiceCommandTracker(ServiceDidBecomeReadyForNextCommand);
    }

    public event Action? OnReadyForNextCommand;

    public event Action<int>? OnSendBufferFull;

    public virtual string ServiceName => "Undefined";

    public KivoDevice Device { get; }

    IKivoDevice IKivoService.Device => Device;

    public KivoConnectInfo ConnectInfo { get; }

    public IOType ioType => ConnectInfo.Type;

    public bool IsInternalService => ConnectInfo.IsInternal;

    public KivoAttachedIOModeInformation ModeInformation { get; }

    public ServiceState State { get; private set; } = ServiceState.Disconnected;

    /// <summary>Those of the moment: whoever comes or goes while they are told doesn't matter.</summary>
    protected ReadOnlySpan<IKivoServiceDelegate> Observers => observers;

    private uint PortID => (uint)ConnectInfo.PortID;

    public KivoModeInformation? modeInformationForModeNo(int modeNumber) =>
        ModeInformation.ModeInformationForModeNumber(modeNumber);

    public KivoModeInformation? modeInformationForModeName(string modeName) =>
        ModeInformation.ModeInformationForName(modeName);

    /// <summary>Each observer is told once, however often it registers.</summary>
    public void RegisterDelegate(IKivoServiceDelegate observer)
    {
        if (!observers.Contains(observer))
            observers = [.. observers, observer];
    }

    public void UnregisterDelegate(IKivoServiceDelegate observer) =>
        observers = [.. observers.Where(other => other != observer)];

    public void DidChangeState(ServiceState newState)
    {
        if (newState == State)
            return;

        var oldState = State;
        State = newState;
        ResetCommandQueue();
        foreach (var observer in observers)
            (observer as IKivoGeneralServiceDelegate)?.DidChangeState(this, oldState, newState);
    }

    public void SendReadValueRequest() =>
        SendMessage(new MessagePortInformationRequest(KivoDevice.HubID, PortID, PortInformationType.VALUE));

    /// <summary>No hub knows behaviours.</summary>
    public void ActivateBehaviorNumber(int behavior)
    {
    }

    /// <inheritdoc cref="ActivateBehaviorNumber"/>
    public void DeactivateActiveBehavior()
    {
    }

    /// <summary>Takes what the hub says of the port, other than its single values and the ends of its commands.</summary>
    public void HandleMessage(MessagePortDynamicsRelated message) => message.visitWith(this, Void.Instance);

    private void SendMessage(KivoMessage message, PacketDroppingInfo? packetDroppingInfo = null) =>
        Device.SendMessage(message, packetDroppingInfo);
}
