using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Chooses what the colour and distance sensor on a port reports. It takes its time, or a loop would send more than the radio can carry.</summary>
internal sealed class SetColorAndDistanceSensorModeInstruction : IInstructionInterpreter
{
    private static readonly ILog Logger = LogManager.GetLogger<SetColorAndDistanceSensorModeInstruction>();

    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var arguments = new BlockArguments(instruction.Parameters, thread.Scope);
        if (KivoDeviceServiceLocator.GetService(arguments.Whole(0)).Service is not KivoVisionSensor sensor)
        {
            completionAction();
            return;
        }

        var mode = Math.Clamp(arguments.Whole(1), 0, byte.MaxValue);
        var unit = (sensor.InputFormat ?? sensor.DefaultInputFormat).Unit;
        var format = new KivoInputFormat(sensor.ConnectInfo.PortID, sensor.ioType, mode, deltaInterval: 1, unit, notificationsEnabled: true);
        Logger.Debug("Sending new input format: " + format);
        sensor.UpdateInputFormat(format);
        var setUp = sensor.NewestSetUp;
        thread.Scope.Environment.Dispatcher.DispatchAction(completionAction, thread, () => sensor.IsSetUp(setUp));
    }
}
