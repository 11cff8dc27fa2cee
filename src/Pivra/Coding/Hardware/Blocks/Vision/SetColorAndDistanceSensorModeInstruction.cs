/*
 * Finds the vision sensor from the first parameter and sends it an input format with the mode from
 * the second.
 */
using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Chooses what the colour and distance sensor on a port reports.</summary>
public sealed class SetColorAndDistanceSensorModeInstruction : SimpleInstruction
{
    private static readonly ILog Logger = LogManager.GetLogger<SetColorAndDistanceSensorModeInstruction>();

    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        // With no service there, or one of another kind, the block does nothing.
        if (KivoDeviceServiceLocator.GetService(parameters[0].IntValue(scope)).Service is not KivoVisionSensor sensor)
            return;

        // Limits the mode to a byte's range: -1 becomes 0 and 300 becomes 255.
        var mode = Math.Clamp(parameters[1].IntValue(scope), 0, byte.MaxValue);
        // Keeps the sensor's present unit, or its default one while no format is set.
        var unit = (sensor.InputFormat ?? sensor.DefaultInputFormat).Unit;
        var format = new KivoInputFormat(sensor.ConnectInfo.PortID, sensor.ioType, mode, deltaInterval: 1, unit, notificationsEnabled: true);
        Logger.Debug("Sending new input format: " + format);
        sensor.UpdateInputFormat(format);
    }
}
