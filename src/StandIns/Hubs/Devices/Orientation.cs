namespace StandIns.Hubs.Devices;

/// <summary>Which side of a hub looks down.</summary>
public enum Orientation
{
    Normal,
    Forward,
    Backward,
    Left,
    Right,
    UpsideDown,
}
