/*
 * Gathers one mixer group's sound for a block, runs the effects over it and adds the result to an
 * output. For each block, sources first add to the span from Input, which wakes a sleeping bus,
 * and RunInto comes after them. Samples are stereo pairs, so a block has half as many frames as
 * floats.
 */
namespace Engine.Sound.Mixing;

/// <summary>What a group does to its sound. It sleeps while nothing comes in and nothing rings on.</summary>
internal sealed class Bus(AudioMixerGroup group)
{
    private const float Inaudible = 1e-4f;

    private float[]? sum;
    private Ramp gain;
    private bool hasInput;
    private int quietFrames;

    public AudioMixerGroup Group => group;

    public PitchShift PitchShift { get; } = new();

    public Distortion Distortion { get; } = new();

    public Echo Echo { get; } = new();

    public bool IsAwake { get; private set; }

    /// <summary>Where this block's sound is added up.</summary>
    public Span<float> Input(int length)
    {
        if (!IsAwake)
            Wake();
        hasInput = true;
        return (sum ??= new float[2 * Mix.BlockFrames]).AsSpan(0, length);
    }

    public void RunInto(Span<float> output)
    {
        var block = sum.AsSpan(0, output.Length);
        PitchShift.Run(block);
        Distortion.Run(block);
        Echo.Run(block);

        // The gain moves a little with each frame, as a sudden step would click.
        var (level, change) = gain.Towards(group.Gain, block.Length / 2);
        for (var i = 0; i < block.Length; i += 2)
        {
            level += change;
            output[i] += level * block[i];
            output[i + 1] += level * block[i + 1];
        }

        quietFrames = hasInput || IsAudible(block) ? 0 : quietFrames + block.Length / 2;
        // The effects may still hold sound that hasn't come out. If they held 3,000 frames
        // together, blocks of 512 would keep the bus awake for five quiet ones (2,560) and let it
        // sleep after the sixth (3,072).
        IsAwake = quietFrames <= PitchShift.HeldFrames + Echo.HeldFrames;
        hasInput = false;
        // Input hands out this same array to add to, so leftovers would sound again.
        block.Clear();
    }

    private static bool IsAudible(ReadOnlySpan<float> block)
    {
        foreach (var sample in block)
        {
            if (Math.Abs(sample) > Inaudible)
                return true;
        }

        return false;
    }

    private void Wake()
    {
        IsAwake = true;
        // No ramp here: it would start from the gain of before the sleep.
        gain.JumpTo(group.Gain);
        PitchShift.Wake();
        Distortion.Wake();
        Echo.Wake();
    }
}
