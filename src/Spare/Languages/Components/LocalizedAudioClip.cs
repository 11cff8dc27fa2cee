namespace Tovmark.Localization;

public sealed class LocalizedAudioClip : LocalizedListener
{
    /// <summary>Unless another is set, the one on its own object.</summary>
    [Authored]
    public AudioSource AudioSource { get => field ??= GetComponent<AudioSource>()!; set; }

    public void Play() => AudioSource.Play();

    public void Stop() => AudioSource.Stop();

    protected override void OnLocalizedAudioClipUpdated(AudioClip? clip)
    {
        Stop();
        AudioSource.Clip = clip;
    }
}
