/*
 * Keeps the music and effects switches as two bits of one stored number and mutes the registered
 * sources to match. Both setters go through Set, which stores the new state, mutes or unmutes the
 * sources and only then tells the listeners.
 */
namespace Kivo.Core.Sound;

/// <summary>Both switches are off until the user turns them on.</summary>
public sealed class SoundService(ISettingsStorage settingsStorage) : ISoundService
{
    public const string PlayerPrefsSoundKey = "SoundServiceState";

    private readonly List<(AudioSource Source, SoundType Type)> sources = [];
    /// <summary>
    /// 1 is music, 2 is effects and 3 is both. A number outside 0 to 3, such as 7, counts as both
    /// off.
    /// </summary>
    private Switches on = settingsStorage.GetInt(PlayerPrefsSoundKey) is >= 0 and <= 3 and var stored ? (Switches)stored : 0;

    public event Action<bool>? MusicEnabledChanged;

    public event Action<bool>? SfxEnabledChanged;

    /// <summary>As they are stored.</summary>
    [Flags]
    private enum Switches
    {
        Music = 1,
        Sfx = 2,
    }

    public bool MusicEnabled
    {
        get => on.HasFlag(Switches.Music);
        set => Set(Switches.Music, value, MusicEnabledChanged);
    }

    public bool SfxEnabled
    {
        get => on.HasFlag(Switches.Sfx);
        set => Set(Switches.Sfx, value, SfxEnabledChanged);
    }

    public void RegisterSource(AudioSource audioSource, SoundType soundType)
    {
        // An undefined type would otherwise be treated as effects by Apply.
        if (!Enum.IsDefined(soundType))
            return;

        sources.Add((audioSource, soundType));
        Apply(audioSource, soundType);
    }

    /// <summary>
    /// Takes out one entry, and only if the type is the one it was registered with. The source
    /// keeps its present mute state.
    /// </summary>
    public void UnregisterSource(AudioSource audioSource, SoundType soundType) => sources.Remove((audioSource, soundType));

    public void ProcessState()
    {
        foreach (var (source, type) in sources)
            Apply(source, type);
    }

    private void Apply(AudioSource source, SoundType type) => source.Mute = !(type == SoundType.Music ? MusicEnabled : SfxEnabled);

    private void Set(Switches which, bool value, Action<bool>? changed)
    {
        // Setting the same value again neither writes nor raises the event.
        if (on.HasFlag(which) == value)
            return;

        // The bit is known to differ, so flipping it sets the value: 3 with effects turned off
        // becomes 1, music alone.
        on ^= which;
        settingsStorage.SetInt(PlayerPrefsSoundKey, (int)on);
        ProcessState();
        changed?.Invoke(value);
    }
}
