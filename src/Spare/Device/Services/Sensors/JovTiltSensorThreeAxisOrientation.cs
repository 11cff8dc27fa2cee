namespace KivoDeviceSDK;

/// <summary>Which side of the hub is up, as <see cref="KivoTiltSensorThreeAxis.Orientation"/> reads.</summary>
public enum JovTiltSensorThreeAxisOrientation
{
    Normal = 0,
    Forward = 1,
    Backward = 2,
    Left = 3,
    Right = 4,
    UpsideDown = 5,
    Unknown = 7,
}
