namespace KivoDeviceSDK;

public enum JovVisionSensorMode
{
    Color = 0,
    Detect = 1,
    Count = 2,
    Reflection = 3,
    Ambient = 4,
    ColorIndexOut = 5,
    RGBRaw = 6,
    IRTx = 7,

    /// <summary>Colour, distance and reflection together.</summary>
    Spec1 = 8,

    Debug = 9,
    Calib = 10,
}
