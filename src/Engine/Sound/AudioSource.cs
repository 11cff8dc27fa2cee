using Engine.Objects;
using Engine.Sound.Mixing;

namespace Engine.Sound;

/// <summary>Plays one clip at a time. What is set while it plays is heard at once; switched off, it stops.</summary>
public sealed class AudioSource : Component
{
    private Voice? voice;

    /// <summary>Another clip stops the one that plays.</summary>
    [Authored]
    public AudioClip? Clip
    {
        get;
        set
        {
            if (field != value)
                Stop();
            field = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    [Authored]
    public float Volume
    {
        get;
        set => Change(ref field, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    } = 1;

    /// <summary>How fast it plays: 2 is an octave higher and half as long.</summary>
    [Authored]
    public float Pitch
    {
        get;
        set => Change(ref field, float.IsNaN(value) ? 1 : Math.Clamp(value, 0, 8));
    } = 1;

    [Authored]
    public bool Loop
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A muted source still takes its time.</summary>
    [Authored]
    public bool Mute
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Without one it passes all mixers by.</summary>
    [Authored]
    public AudioMixerGroup? OutputGroup
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>From the call that starts it until it has ended, also during a delay.</summary>
    public bool IsPlaying => voice is { IsOver: false } && Clip.IsAlive();

    /// <inheritdoc cref="Voice.IsForeground"/>
    internal bool IsForeground { get; set; }

    /// <summary>Starts the clip from its beginning. Does nothing without one, or while it is switched off.</summary>
    public void Play() => PlayDelayed(0);

    /// <inheritdoc cref="Play"/>
    public void PlayDelayed(float seconds)
    {
        Stop();
        if (!Clip.IsAlive() || !IsActiveAndEnabled)
            return;

        voice = new Voice(Clip, seconds) { IsForeground = IsForeground };
        voice.Follow(this);
        World.Sound.Start(voice);
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnDestroyed() => Stop();

    private void Change<T>(ref T setting, T value)
    {
        setting = value;
        voice?.Follow(this);
    }
}
