namespace Engine.Animation;

/// <summary>What must hold for an animator to go over to another state.</summary>
/// <param name="Parameter">None asks for the end of the present state.</param>
public readonly record struct Condition(string? Parameter, float Above, float Below = float.PositiveInfinity)
{
    private const float Half = 0.5f;

    /// <summary>Whether the present state has been played to its end.</summary>
    public static Condition Ended { get; } = new(null, 0);

    public static Condition Is(string parameter) => new(parameter, Half);

    public static Condition IsNot(string parameter) => new(parameter, float.NegativeInfinity, Half);
}
