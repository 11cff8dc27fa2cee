/*
 * Holds the way to the device layer and brings the outputs of all hubs to rest. ResetAllOutputs
 * sends the resets at once and leaves the commands that let motors coast to the routine
 * DelayedDrift. HandleExecutionStatusChanged, which Initialize registers with the engine, stops
 * that routine when a program runs. They share delayedDrift, the routine that is still waiting.
 * Initialize has to run before Instance and DeviceManager are of use.
 */
using System.Collections;
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The coding component's way to the hubs. Brings all their outputs back to rest when a program stops.</summary>
public sealed class BluetoothDeviceManager : Component, IManager
{
    private const double SecondsToCoast = 1;

    private static readonly ILog Logger = LogManager.GetLogger<BluetoothDeviceManager>();
    private static readonly ClassWide<BluetoothDeviceManager?> Registered = new();

    /// <summary>
    /// Kept so that another reset or a starting program can stop the wait.
    /// </summary>
    private Routine? delayedDrift;

    /// <summary>None until it has been initialised.</summary>
    public static BluetoothDeviceManager? Instance => Registered.Value;

    /// <summary>
    /// Initialize takes the engine from the bundle, so it is named here as a dependency.
    /// </summary>
    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(ExecutionEngine)];

    /// <summary>None where the device layer doesn't run.</summary>
    public IKivoDeviceManager? DeviceManager { get; private set; }

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        DeviceManager = KivoDeviceManager.Instance;
        Logger.Debug("KivoDeviceManager = " + DeviceManager);
        bundle.GetManager<ExecutionEngine>().RegisterExecutionStatusChangedAction(HandleExecutionStatusChanged);
    }

    public void TearDown() => ExecutionEngine.Instance.UnregisterExecutionStatusChangedAction(HandleExecutionStatusChanged);

    /// <summary>Brakes all motors, and lets most of them coast after a second, unless a program has started by then.</summary>
    public void ResetAllOutputs()
    {
        // Collected during the loop and sent together later, so that one pause serves all motors.
        var drifts = new List<(IKivoService, KivoServiceCommand)>();
        foreach (var service in KivoDeviceServiceLocator.Hubs.SelectMany(hub => hub.Services))
        {
            var (reset, drift) = ResetCommands(service);
            if (reset is not null)
            {
                // Else what the program has sent last would start a motor again.
                reset.GoesFirst = true;
                service.SendCommand(reset);
            }

            if (drift is not null)
                drifts.Add((service, drift));
        }

        LastingSetUps.TakeBack();
        // An earlier routine must not live on, or its commands would end the new braking before
        // its second is over.
        StopRoutine(delayedDrift);
        delayedDrift = drifts.Count > 0 ? StartRoutine(DelayedDrift(drifts)) : null;
    }

    /// <summary>
    /// The first row that fits wins, so the motors that stay braked, with no drift command, have to
    /// come before the other motor rows. Lights and the canvas need only a reset, and a service
    /// that fits no row is left alone.
    /// </summary>
    private static (KivoServiceCommand? Reset, KivoServiceCommand? Drift) ResetCommands(IKivoService service) => service switch
    {
        KivoSingleMotorWithTacho { ioType: IOType.JovIOTypeInternalMotorWithTacho } or KivoSkarvelMotor => (new KivoTachoMotorCommon.BrakeCommand(), null),
        KivoMotorWithTacho => (new KivoTachoMotorCommon.BrakeCommand(), new KivoTachoMotorCommon.DriftCommand()),
        KivoMotor => (new KivoMotor.BrakeCommand(), new KivoMotor.DriftCommand()),
        KivoRGBLight => (new KivoRGBLight.SetDefaultColorCommand(), null),
        KivoVisionSensor => (new KivoVisionSensor.SetDefaultColorCommand(), null),
        KivoSingleColorLight => (new KivoSingleColorLight.SetPercentCommand { Percentage = 0 }, null),
        KivoPivraVM => (new KivoPivraVM.SelectCanvasCommand { CanvasId = 0 }, null),
        _ => (null, null),
    };

    private IEnumerator DelayedDrift(List<(IKivoService Service, KivoServiceCommand Command)> drifts)
    {
        yield return Pause.Seconds(SecondsToCoast);
        foreach (var (service, command) in drifts)
            service.SendCommand(command);
        // The wait is over, so there is nothing left to stop.
        delayedDrift = null;
    }

    private void HandleExecutionStatusChanged(Execution execution, bool anythingIsRunning)
    {
        // Only running programs matter here: a drift command still waiting would take the power
        // from a motor that the program has just started. When nothing runs any more, the drift
        // goes ahead.
        if (!anythingIsRunning)
            return;

        StopRoutine(delayedDrift);
        delayedDrift = null;
    }
}
