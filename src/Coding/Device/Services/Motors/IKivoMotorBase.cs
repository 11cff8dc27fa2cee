namespace KivoDeviceSDK;

/// <summary>Any motor. Its operations make commands; nothing happens until one is sent.</summary>
public interface IKivoMotorBase : IKivoService
{
    /// <param name="power">In percent; below 0 the motor turns the other way.</param>
    KivoServiceCommand SetPowerCommand(int power);

    KivoServiceCommand BrakeCommand();

    KivoServiceCommand DriftCommand();
}
