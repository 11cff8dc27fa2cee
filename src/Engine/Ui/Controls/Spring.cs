namespace Engine.Ui.Controls;

/// <summary>Draws something back to its place as fast as it can without swinging past it.</summary>
internal static class Spring
{
    /// <param name="distance">From the place of rest.</param>
    /// <param name="velocity">Of that distance, in units a second.</param>
    /// <param name="softness">About the seconds that it takes.</param>
    public static void Run(ref float distance, ref float velocity, float softness, float seconds)
    {
        var stiffness = 2 / MathF.Max(softness, 0.0001f);
        var drive = velocity + stiffness * distance;
        var fading = MathF.Exp(-stiffness * seconds);
        distance = (distance + drive * seconds) * fading;
        velocity = (velocity - stiffness * drive * seconds) * fading;
    }
}
