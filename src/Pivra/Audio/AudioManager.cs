using System.Collections;
using Modules.Common.Singletons;
using Programming;

namespace Halix;

/// <summary>The music and the effects of the app around the canvas. Nothing sounds before it has been given collections.</summary>
public sealed class AudioManager : SceneSingleton<AudioManager>
{
    private bool sfxEnabled = true;

    [Authored]
    public AudioController? SfxAudioController { get; set; }

    [Authored]
    public AudioController? MusicAudioController { get; set; }

    /// <summary>Has the groups and snapshots that entries name.</summary>
    [Authored]
    public AudioMixer? MasterMixer { get; set; }

    public bool IsSFXPlaying => SfxAudioController?.IsPlaying ?? false;

    public bool IsMusicPlaying => MusicAudioController?.IsPlaying ?? false;

    public void PlaySfx(EAudioClip clip) => PlaySfx(clip, fade: false);

    public void PlaySfx(EAudioClip clip, bool fade)
    {
        if (sfxEnabled)
            SfxAudioController?.PlayClip(clip, fade);
    }

    /// <summary>One-shots play to their end.</summary>
    public void StopSfx(bool fade = false) => SfxAudioController?.Stop(fade);

    public void ToggleSfxPlayback(bool enable)
    {
        sfxEnabled = enable;
        if (!enable)
            StopSfx();
    }

    /// <summary>Plays the default music of the collection.</summary>
    public void PlayMusic(bool fade = false) => MusicAudioController?.Play(fade);

    public void PlayMusic(EAudioClip clip, bool fade) => MusicAudioController?.PlayClip(clip, fade);

    public void CrossFade(EAudioClip clip) => MusicAudioController?.CrossFade(clip);

    public void StopMusic(bool fade = false) => MusicAudioController?.Stop(fade);

    /// <param name="collectionName">"Lobby" stands for the resources "LobbyMusic" and "LobbySFX".</param>
    public IEnumerator DoChangeSoundCollections(string collectionName)
    {
        foreach (var controller in new[] { MusicAudioController, SfxAudioController }.OfType<AudioController>())
        {
            var resourceName = collectionName + controller.Type;
            AudioCollection? collection = null;
            yield return AudioCollection.Load(World, resourceName, loaded => collection = loaded);
            if (collection is not null)
                controller.ChangeCollection(collection);
            else
                Logger.Error("Failed to load AudioCollection " + resourceName);
        }
    }

    protected override void Init()
    {
        base.Init();
        ClickSounds.ComeFrom(control => control.Sounding());
        if (Transform.Parent is null)
            Object.KeepAcrossScenes();
    }

    protected override void OnFirstUpdate()
    {
        Prefs.onMusicChanged += SetMusicVolume;
        Prefs.onSFXChanged += SetSfxVolume;
        SetMusicVolume(Prefs.GetMusicVolume());
        SetSfxVolume(Prefs.GetSFXVolume());
    }

    protected override void OnDestroyed()
    {
        Prefs.onMusicChanged -= SetMusicVolume;
        Prefs.onSFXChanged -= SetSfxVolume;
        base.OnDestroyed();
    }

    private void SetMusicVolume(float volume) => MusicAudioController?.SetVolume(volume);

    private void SetSfxVolume(float volume) => SfxAudioController?.SetVolume(volume);
}
