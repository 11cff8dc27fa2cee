namespace Engine.Animation;

/// <param name="Length">In seconds.</param>
/// <param name="NormalizedTime">1 at the end of the state's clip; it goes on from there.</param>
public readonly record struct StateInfo(string Name, float Length, float NormalizedTime);
