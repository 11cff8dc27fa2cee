namespace Halix;

/// <summary>Lets events of the interface play an <see cref="EAudioClip"/> by its name or its number. What it doesn't know, it ignores.</summary>
public sealed class AudioTrigger : Component
{
    public void PlaySFX(string? AudioIdentifier)
    {
        if (Enum.TryParse(AudioIdentifier, out EAudioClip clip))
            AudioManager.Instance?.PlaySfx(clip);
    }

    public void PlayMusic(string? AudioIdentifier)
    {
        if (Enum.TryParse(AudioIdentifier, out EAudioClip clip))
            AudioManager.Instance?.PlayMusic(clip, fade: false);
    }
}
