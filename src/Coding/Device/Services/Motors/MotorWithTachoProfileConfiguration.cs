namespace KivoDeviceSDK;

/// <summary>Whether a run uses the motor's times for speeding up (at its start) and slowing down (at its end).</summary>
public enum MotorWithTachoProfileConfiguration
{
    None = 0,
    Start = 1,
    End = 2,
    Both = 3,
}
