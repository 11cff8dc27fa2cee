namespace Kivo.Core.Sound;

/// <summary>The two switches of the services' own sounds. The app's sounds have others.</summary>
public interface ISoundService
{
    event Action<bool>? MusicEnabledChanged;

    event Action<bool>? SfxEnabledChanged;

    bool MusicEnabled { get; set; }

    bool SfxEnabled { get; set; }

    /// <summary>From now on the source is muted while its switch is off.</summary>
    void RegisterSource(AudioSource audioSource, SoundType soundType);

    void UnregisterSource(AudioSource audioSource, SoundType soundType);

    /// <summary>Mutes and unmutes all sources anew.</summary>
    void ProcessState();
}
