namespace KivoDeviceSDK;

/// <summary>Which side of the hub shall count as up.</summary>
internal enum JovTiltSensorThreeAxisOrientationConfiguration
{
    Normal = 0,
    Forward = 1,
    Backward = 2,
    Left = 3,
    Right = 4,
    UpsideDown = 5,

    /// <summary>The one that is up now.</summary>
    AutoActualAsNormal = 6,

    Unknown = 7,
}
