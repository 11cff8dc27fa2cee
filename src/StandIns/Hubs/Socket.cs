namespace StandIns.Hubs;

/// <summary>Where on a hub something is plugged in or built in. Its number in messages depends on the hub.</summary>
public enum Socket
{
    A,
    B,
    C,
    D,
    Light,
    TiltSensor,
    Voltage,
    Current,
    Programs,
    Accelerometer,
    OrientationSensor,
}
