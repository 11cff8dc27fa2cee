namespace Programming;

/// <summary>Which way up the hub is built in.</summary>
internal enum HubTiltOrientationConfigCode : sbyte
{
    Normal = 0,
    Forward = 1,
    Backward = 2,
    Left = 3,
    Right = 4,
    UpsideDown = 5,
    AutoActualAsNormal = 6,
}
