namespace KivoDeviceSDK;

/// <summary>What a motor does at the end of a run.</summary>
public enum MotorWithTachoEndState
{
    Drifting = 0,
    Holding = 126,
    Braking = 127,
}
