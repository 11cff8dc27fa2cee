/*
 * Decides how hub connections bear on running programs. MayRun, installed by Listen, refuses a
 * start when a hub is required and none is ready. Device and sensor changes arrive in
 * OnDeviceStateUpdated and OnHardwareChanged, which reset the calibration and, unless the host has
 * asked to continue, stop a project that isn't at rest.
 */
using KivoDeviceSDK;
using Pivra.Ble.Permissions;
using Pivra.Connection;

namespace Programming;

/// <summary>The rules that tie runs to hubs.</summary>
public sealed partial class ZIBInterface
{
    public event Action? OnExecuteRequestWithoutRequiredConnection;

    public bool ExecutionRequiresHubConnection { get; set; }

    public bool ContinueExecutionOnDeviceOrServiceDisconnect { get; set; }

    public bool CalibrateOnConnect { get; set; }

    /// <summary>
    /// The wrapper lets the host pass null when it doesn't care about the outcome.
    /// </summary>
    public void Calibrate(Action<bool>? completionAction) => ExecutionManager.Instance.Calibrate(success => completionAction?.Invoke(success));

    public bool OpenHardwareConnectionDialog(Action? onDialogClose)
    {
        // On false nothing has been opened and onDialogClose is not handed on. The cause is either
        // an interaction that can't be interrupted or the lack of a dialog factory.
        if (!InteractionLifespan.CurrentInteractionIsInterruptable || HardwareDialogFactory.Instance is not { } dialogs)
            return false;

        InteractionLifespan.SetInteraction(new HardwareDialogLifeSpan(dialogs, DeviceConnection, onDialogClose));
        return true;
    }

    public void CloseHardwareConnectionDialog() => InteractionLifespan.End<HardwareDialogLifeSpan>();

    public INativeReporter GetNativePermissionReporter() => NativePermissionsManager.GetNativeReporter!;

    public INativeRequester GetNativePermissionRequester() => NativePermissionsManager.GetNativeRequester!;

    /// <summary>The gate before every start of the program, of a strip or of a trigger.</summary>
    private bool MayRun()
    {
        // One hub that has finished interrogation is enough, but a hub in its boot loader doesn't
        // count.
        if (!ExecutionRequiresHubConnection
            || DeviceConnection.DeviceManager.DevicesInState(DeviceState.InterrogationFinished, includeBootLoaderDevices: false).Count > 0)
            return true;

        OnExecuteRequestWithoutRequiredConnection?.Invoke();
        return false;
    }

    private void OnDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
        // Any other state passes null, so the settings don't go on showing a hub that has left.
        DevelopmentSettings.Instance.PopulateHardwareInfo(newState is DeviceState.Interrogating or DeviceState.InterrogationFinished ? device.DeviceInfo : null);
        if (newState == DeviceState.InterrogationFinished)
        {
            // The old calibration state is reset before Calibrate, which would otherwise have its
            // own result wiped.
            ExecutionManager.Instance.ResetCalibrationState();
            ExecutionEngine.Instance.ResetHardware();
            if (CalibrateOnConnect && !device.IsBootLoader)
                Calibrate(null);
        }
        else if (oldState == DeviceState.InterrogationFinished && newState is DeviceState.DisconnectedAdvertising or DeviceState.DisconnectedNotAdvertising)
        {
            // Reached only from a finished interrogation, as the or joins the two states within
            // the pattern. A hub lost while still interrogating interrupts nothing.
            ExecutionManager.Instance.ResetCalibrationState();
            InterruptRestlessProgram();
        }
    }

    /// <summary>A motor or sensor was plugged in or pulled out.</summary>
    private void OnHardwareChanged()
    {
        InterruptRestlessProgram();
        ExecutionManager.Instance.ResetCalibrationState();
    }

    private void InterruptRestlessProgram()
    {
        // Also returns when no project is open. Any flag counts as unrest, so active triggers
        // alone (2) are enough for a stop, even with no strip running.
        if (ContinueExecutionOnDeviceOrServiceDisconnect || ActiveProjectHandle is not { CurrentUnrest: not Unrest.None } project)
            return;

        // In this order, since a stop silences all that plays.
        project.StopExecutionFromWithin();
        InteractionAudioBank.Instance?.PlayNow("Interrupt");
    }
}
