/*
 * Numbers the hub's six orientations like the first six of HubTiltOrientationConfigCode.
 */
namespace Programming;

internal enum HubTiltOrientationCode : sbyte
{
    Normal = 0,
    Forward = 1,
    Backward = 2,
    Left = 3,
    Right = 4,
    UpsideDown = 5,
}
