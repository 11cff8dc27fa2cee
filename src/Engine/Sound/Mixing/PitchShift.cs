using NAudio.Effects;

namespace Engine.Sound.Mixing;

/// <summary>Its setting is the factor of all frequencies.</summary>
internal sealed class PitchShift() : GroupEffect<PitchShiftEffect>(neutral: 1)
{
    /// <summary>Shorter windows make low notes rough, longer ones smear drums.</summary>
    private const int Window = 2048;

    protected override int LongestHold => 2 * Window;

    protected override void Prepare(PitchShiftEffect made) => made.FftSize = Window;

    protected override void Apply(PitchShiftEffect running, float value) => running.PitchSemitones = 12 * MathF.Log2(value);
}
