namespace Programming;

/// <summary>How the value of an effect, from 0 to 1, becomes that of the mixer.</summary>
/// <param name="name">That of the mixer's value, without the channel's number.</param>
/// <param name="destinationValue">Nothing reads it.</param>
/// <param name="motion">Bends the value before it is eased from <paramref name="min"/> to <paramref name="max"/>.</param>
/// <param name="dontUseSmoothing">Whether the value goes to the mixer as it is.</param>
internal readonly record struct EffectParameter(
    string name, float min = 0, float max = 1, float destinationValue = 0, Curve? motion = null, bool dontUseSmoothing = false)
{
    public float OutputFor(float value)
    {
        if (dontUseSmoothing)
            return value;

        var t = Math.Clamp(motion?.At(value) ?? value, 0, 1);
        return float.Lerp(min, max, t * t * (3 - 2 * t));
    }
}
