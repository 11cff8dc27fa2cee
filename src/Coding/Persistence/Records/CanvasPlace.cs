using System.Numerics;

namespace Programming.Persistence;

/// <summary>Places in a file may come from strangers. From nowhere, or from very far off, neither a block nor the camera comes back.</summary>
internal static class CanvasPlace
{
    private const float FarthestOff = 1_000_000;

    public static bool IsInReach(Vector2 place) => IsInReach(place.X) && IsInReach(place.Y);

    public static bool IsInReach(float number) => MathF.Abs(number) <= FarthestOff;
}
