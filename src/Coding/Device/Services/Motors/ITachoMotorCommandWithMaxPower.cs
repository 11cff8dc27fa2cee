namespace KivoDeviceSDK;

/// <summary>A command in which the motor may use only a part of its power.</summary>
internal interface ITachoMotorCommandWithMaxPower
{
    /// <param name="maxPower">In percent.</param>
    void SetMaxPower(int maxPower);
}
