using NAudio.Effects;

namespace Engine.Sound.Mixing;

/// <summary>An effect with one setting. At 0 it takes neither time nor memory; it comes and goes without a click.</summary>
internal abstract class GroupEffect<TEffect>
    where TEffect : AudioEffect, new()
{
    private TEffect? effect;
    private volatile float setting;
    private float lastSetting;
    private Ramp share;
    private bool isOn;
    private int framesToWarmUp;

    /// <summary>Set on the main thread, which also takes the time to make the effect.</summary>
    public float Setting
    {
        get => setting;
        set
        {
            if (value != 0)
                effect ??= Make();
            setting = value;
        }
    }

    /// <summary>How long it may be silent and still have something to say.</summary>
    public int HeldFrames => isOn ? LongestHold : 0;

    protected virtual int LongestHold => 0;

    /// <summary>Whether the changed sound comes on top of the plain one, instead of taking its place.</summary>
    protected virtual bool AddsToInput => false;

    /// <summary>After a silence there is nothing to fade from.</summary>
    public void Wake()
    {
        var now = setting;
        if (now == 0)
            isOn = false;
        else if (!isOn)
            SwitchOn();
        framesToWarmUp = 0;
        share.JumpTo(isOn ? ShareAt(now) : 0);
    }

    public void Run(Span<float> block)
    {
        var now = setting;
        if (now != 0)
        {
            if (!isOn)
                SwitchOn();
            lastSetting = now;
        }

        if (!isOn)
            return;

        Span<float> changed = stackalloc float[block.Length];
        block.CopyTo(changed);
        Apply(effect!, lastSetting);
        effect!.Process(changed);

        var frames = block.Length / 2;
        Blend(block, changed, share.Towards(now == 0 || framesToWarmUp > 0 ? 0 : ShareAt(now), frames));
        framesToWarmUp = Math.Max(0, framesToWarmUp - frames);
        isOn = now != 0;
    }

    protected virtual void Prepare(TEffect made)
    {
    }

    protected abstract void Apply(TEffect running, float value);

    /// <summary>How much of the changed sound is heard.</summary>
    protected virtual float ShareAt(float value) => 1;

    private void Blend(Span<float> block, ReadOnlySpan<float> changed, (float Level, float Change) ramp)
    {
        var (level, replaces) = (ramp.Level, AddsToInput ? 0 : 1);
        for (var i = 0; i < block.Length; i++)
        {
            level += ramp.Change / 2;
            block[i] += level * (changed[i] - replaces * block[i]);
        }
    }

    private TEffect Make()
    {
        var made = new TEffect { Mix = 1 };
        Prepare(made);
        made.Configure(Mix.Format);
        return made;
    }

    private void SwitchOn()
    {
        isOn = true;
        effect!.Reset();
        framesToWarmUp = effect.LatencySamples;
    }
}
