/*
 * Turns reporting on and off for one device. Start and End both ask HasCombinedModes which of two
 * ways applies: a set of modes that is added and then activated together, or a single input
 * format. SensorController calls them as devices connect and as the program's needs change.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using static KivoDeviceSDK.IOType;

namespace Programming;

/// <summary>Asks hubs to report what a device measures. Some devices report several modes together.</summary>
internal static class SensorSubscription
{
    /// <summary>
    /// Used for combined modes only; a single mode takes its interval from the service's default
    /// format.
    /// </summary>
    private const int DeltaInterval = 1;

    private static readonly ILog Logger = LogManager.GetLogger<SensorController>();

    public static void Start(IKivoService service)
    {
        if (!HasCombinedModes(service))
        {
            service.UpdateInputFormat(service.DefaultInputFormat);
            return;
        }

        // All modes are added before the activation below, which puts them into effect together.
        foreach (var mode in CombinedModes(service.ioType))
            service.AddCombinedMode(mode, DeltaInterval);
        Logger.Debug("Activating combined modes for motors.");
        service.ActivateCombinedModes();
    }

    public static void End(IKivoService service)
    {
        if (HasCombinedModes(service))
        {
            service.ResetCombinedModesConfiguration();
            return;
        }

        // Switching the notifications off is what ends the reporting; the format still has to name
        // the port and kind.
        service.UpdateInputFormat(new KivoInputFormat(
            service.ConnectInfo.PortID,
            service.ioType,
            mode: 0,
            deltaInterval: 0,
            KivoInputFormat.InputFormatUnit.JovInputFormatUnitSI,
            notificationsEnabled: false));
    }

    /// <summary>
    /// Start and End must share this test, or a device could be ended in another way than it was
    /// started.
    /// </summary>
    private static bool HasCombinedModes(IKivoService service) =>
        service is IKivoTachoMotor or IKivoBaseVM || service.ioType == JovIOTypeInternalTiltSensorThreeAxis;

    /// <summary>
    /// Reached only for devices with combined modes. Motors with an absolute position are matched
    /// before the last case, which would give them speed and position only.
    /// </summary>
    private static int[] CombinedModes(IOType ioType) => ioType switch
    {
        JovIOTypeInternalTiltSensorThreeAxis =>
        [
            (int)JovTiltSensorThreeAxisMode.Orientation,
            (int)JovTiltSensorThreeAxisMode.Angle,
            (int)JovTiltSensorThreeAxisMode.Impact,
            (int)JovTiltSensorThreeAxisMode.Acceleration,
        ],
        JovIOTypePivraVM => [(int)KivoPivraVM.Mode.Status, (int)KivoPivraVM.Mode.Canvas, (int)KivoPivraVM.Mode.Variable],
        _ when IOTypes.AbsolutePositionMotors.Contains(ioType) =>
            [(int)SkarvelMotorMode.AbsolutePosition, (int)SkarvelMotorMode.Speed, (int)SkarvelMotorMode.Position],
        _ => [(int)MotorWithTachoMode.Speed, (int)MotorWithTachoMode.Position],
    };
}
