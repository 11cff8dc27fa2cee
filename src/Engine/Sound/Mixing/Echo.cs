using NAudio.Effects;

namespace Engine.Sound.Mixing;

/// <summary>The higher its setting, the louder the first repeat and the more follow.</summary>
internal sealed class Echo : GroupEffect<DelayEffect>
{
    protected override int LongestHold => (int)(1.1f * Seconds * SoundSystem.SampleRate);

    protected override bool AddsToInput => true;

    /// <summary>From one repeat to the next.</summary>
    public float Seconds { get; set; } = 0.25f;

    protected override void Prepare(DelayEffect made) => (made.DelayMs, made.Damping) = (1000 * Seconds, 0.2f);

    protected override void Apply(DelayEffect running, float value) => (running.DelayMs, running.Feedback) = (1000 * Seconds, 0.6f * value);

    protected override float ShareAt(float value) => 0.7f * value;
}
