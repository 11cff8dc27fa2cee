namespace Kivo.Core.Sound;

/// <summary>Puts the audio source beside it under one of the services' sound switches.</summary>
[Needs(typeof(AudioSource))]
public sealed class SoundRegistrator : Component
{
    private ISoundService? service;
    private AudioSource source = null!;

    [Authored]
    public SoundType SoundType { get; set; }

    protected override void OnFirstUpdate()
    {
        (service, source) = (KivoRoot.Instance?.soundService, GetComponent<AudioSource>()!);
        service?.RegisterSource(source, SoundType);
    }

    protected override void OnDestroyed() => service?.UnregisterSource(source, SoundType);
}
