namespace Tool.Films;

/// <summary>How far a move has come, from the share of its time.</summary>
internal static class Easing
{
    private const float Overshoot = 1.9f;

    public static readonly IReadOnlyDictionary<string, Func<float, float>> Named = new Dictionary<string, Func<float, float>>
    {
        ["smooth"] = Smooth,
        ["steady"] = share => share,
        ["fall"] = share => share * share,
        ["brake"] = share => 1 - (1 - share) * (1 - share),
        ["spring"] = share => 1 - WindUp(1 - share),
        ["windup"] = share => WindUp(Smooth(share) * 0.3f + share * 0.7f),
    };

    public static float Smooth(float share) => share * share * (3 - 2 * share);

    /// <summary>There and back, so many times.</summary>
    public static Func<float, float> Swing(int times) => share => MathF.Pow(MathF.Sin(MathF.PI * times * share), 2);

    /// <summary>To both sides of where it is, less and less.</summary>
    public static Func<float, float> Wobble(int times) => share => MathF.Sin(MathF.Tau * times * share) * MathF.Sqrt(1 - share);

    private static float WindUp(float share) => share * share * ((Overshoot + 1) * share - Overshoot);
}
