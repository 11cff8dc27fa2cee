using System.Numerics;
using Pivra;

namespace Kivo.Nodra;

public static partial class Utilities
{
    /// <summary>In pixels, from shares of the screen.</summary>
    public static Rect RelScreenRect(Rect rect) => RelAddTwoRects(new Rect(Vector2.Zero, App.World.Screen.Size), rect);

    /// <param name="r2">In shares of the first.</param>
    public static Rect RelAddTwoRects(Rect r1, Rect r2) => new(r1.PointAt(r2.Position), r1.Size * r2.Size);

    /// <summary>A pointer's place as the developers' panels count: from the top.</summary>
    public static Vector2 InputToScreen(Vector2 input) => input with { Y = App.World.Screen.Size.Y - input.Y };

    /// <summary>Whether they lie no further apart than a share of the first one's length.</summary>
    public static bool ApproxVectorsMagnitudePercent(Vector3 vectorOne, Vector3 vectorTwo, float dif) =>
        Vector3.DistanceSquared(vectorOne, vectorTwo) <= (vectorOne * dif).LengthSquared();

    public static bool ApproxVectors(Vector3 vectorOne, Vector3 vectorTwo, float dotThreshhold, float displacementThreshold) =>
        Vector3.Dot(DirectionOf(vectorOne), DirectionOf(vectorTwo)) >= dotThreshhold
        && Vector3.LessThanOrEqualAll(Vector3.Abs(vectorOne - vectorTwo), new Vector3(displacementThreshold));

    /// <summary>A moment of the game clock, between x and y seconds from now.</summary>
    public static double RandomTimeFromVector2(Vector2 randomValues) => App.World.Clock.Time + float.Lerp(randomValues.X, randomValues.Y, App.World.Random.NextSingle());

    /// <summary>The first and the last element come half as often as the others.</summary>
    public static T RandomFromList<T>(IReadOnlyList<T> list) => list[(int)Math.Round(App.World.Random.NextDouble() * (list.Count - 1))];

    public static T? HashSetFirstElement<T>(HashSet<T> set) => set.FirstOrDefault();

    private static Vector3 DirectionOf(Vector3 vector) => vector == Vector3.Zero ? vector : Vector3.Normalize(vector);
}
