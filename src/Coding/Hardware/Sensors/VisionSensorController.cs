using KivoDeviceSDK;
using Modules.Common.Manager;

namespace Programming;

/// <summary>
/// Switches the mode of the colour and distance sensor for whoever needs another one, and tells them when the sensor
/// reports in it.
/// </summary>
public sealed class VisionSensorController()
    : ServiceController<VisionSensorController, KivoVisionSensor>("Cannot send IR message - no vision sensor service or command found"),
        ISensorControllerObserver
{
    private readonly Dictionary<VisionSensorMode, Action> listeners = [];

    /// <summary>The modes by the sensor's own numbers.</summary>
    public enum VisionSensorMode
    {
        COLOR = 0,
        DETECT = 1,
        COUNT = 2,
        REFL = 3,
        AMB = 4,
        COLOUT = 5,
        RAWRGB = 6,
        IRTX = 7,
        SPEC1 = 8,
        DEBUG = 9,
        CALIB = 10,
    }

    public override IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SensorController), typeof(BluetoothDeviceManager)];

    /// <summary>As of the sensor's last reading.</summary>
    public VisionSensorMode CurrentMode { get; private set; } = VisionSensorMode.COLOR;

    public override void Initialize(IManagerBundle bundle)
    {
        base.Initialize(bundle);
        ObserveSensor();
    }

    public void DidUpdateSensorValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue)
    {
        if (service.ioType != IOType.JovIOTypeVisionSensor)
            return;

        if (service.InputFormat is { } format)
            CurrentMode = (VisionSensorMode)format.Mode;
        if (listeners.Remove(CurrentMode, out var listener))
            listener();
    }

    /// <param name="onModeChanged">Called at once where there is no sensor, or when it is in that mode already.</param>
    public void ChangeMode(VisionSensorMode newMode, Action? onModeChanged)
    {
        if (newMode == CurrentMode)
        {
            onModeChanged?.Invoke();
            return;
        }

        if (onModeChanged is not null)
            listeners[newMode] = listeners.GetValueOrDefault(newMode) + onModeChanged;
        ObserveSensor();
        if (KivoDeviceServiceLocator.FindService(IOType.JovIOTypeVisionSensor) is not { } sensor)
        {
            onModeChanged?.Invoke();
            return;
        }

        var current = sensor.InputFormat ?? sensor.DefaultInputFormat;
        var format = new KivoInputFormat(
            sensor.ConnectInfo.PortID, sensor.ioType, (int)newMode, current.DeltaInterval, current.Unit, current.NotificationsEnabled);
        Logger.Debug("Sending new input format: " + format);
        sensor.UpdateInputFormat(format);
    }

    public void SendCommandAndHandleCancelAction(
        KivoServiceCommand? command, KivoVisionSensor? visionSensorService, CompletionActionFactory completionActionFun) =>
        Send(command, visionSensorService, completionActionFun);

    protected override void Cancel(KivoServiceCommand command, KivoVisionSensor sensor) =>
        sensor.SendCommand(new KivoSingleColorLight.SetPercentCommand { Percentage = 0 });

    /// <summary>Refused while the open program doesn't read the sensor, which it may do later.</summary>
    private void ObserveSensor() => SensorController.Instance.AddObserver(this, IOType.JovIOTypeVisionSensor);
}
