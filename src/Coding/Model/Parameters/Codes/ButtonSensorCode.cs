/*
 * Names five button values; Minus is negative, so they need a signed type.
 */
namespace Programming;

internal enum ButtonSensorCode
{
    Minus = -1,
    NothingPressed = 0,
    Plus = 1,
    Power = 2,
    Stop = 127,
}
