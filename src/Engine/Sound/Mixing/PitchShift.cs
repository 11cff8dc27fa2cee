/*
 * Changes a group's pitch by setting how fast a SplicingShifter rereads recent sound.
 */
namespace Engine.Sound.Mixing;

/// <summary>Its setting is in semitones.</summary>
internal sealed class PitchShift : GroupEffect<SplicingShifter>
{
    protected override int LongestHold => SplicingShifter.Memory;

    /// <summary>
    /// 12 gives 2 and -12 gives 0.5, the limits of Speed.
    /// </summary>
    protected override void Apply(SplicingShifter running, float value) => running.Speed = Math.Pow(2, value / 12);
}
