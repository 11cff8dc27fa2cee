namespace StandIns.Hubs.Motors;

/// <summary>What a motor does when its run is over, numbered as the app sends it.</summary>
internal enum EndState : byte
{
    Coast = 0,
    Hold = 126,
    Brake = 127,
}
