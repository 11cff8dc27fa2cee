using System.Collections;

namespace Halix;

/// <summary>Plays the entries of a collection: one current sound, and any number of one-shots beside it.</summary>
/// <remarks>It updates before its sources, so that it sees a sound that has ended before the source clears itself.</remarks>
[UpdateOrder(-1)]
public class AudioController : Component
{
    private const int PoolSize = 10;

    /// <summary>In seconds. What answers a tap is shorter.</summary>
    private const double LongestPreloaded = 0.6;

    private Pool<CAudioSource>? _sourcePool;
    private AudioCollection? _collection;
    private CAudioSource? _current;
    private CAudioSource? _fading;
    private float _volume = 1;

    [Authored]
    public EAudioType Type { get; set; }

    /// <summary>In seconds.</summary>
    [Authored]
    public float StandardFadeDuration { get; set; } = 1;

    [Authored]
    public Template SourceTemplate { get; set; } = null!;

    /// <summary>Of the current sound, or of the one that fades out when there is none.</summary>
    public bool IsPlaying => (_current ?? _fading)?.Source.IsPlaying ?? false;

    /// <summary>Plays the collection's default clip.</summary>
    public void Play(bool fade = false)
    {
        if (_collection is not null)
            PlayClip(_collection.DefaultClip, fade);
    }

    public virtual void PlayClip(EAudioClip clip) => PlayClip(clip, fade: false);

    /// <summary>Does nothing when the collection has no such entry.</summary>
    public void PlayClip(EAudioClip clip, bool fade)
    {
        if (_collection?.GetAllEntries().FirstOrDefault(entry => entry.ClipType == clip) is not { } found)
            return;

        var source = DoPlayClip(found);
        if (fade)
            source.RunFade(FadeIn(source, found, StandardFadeDuration));
    }

    public void CrossFade(EAudioClip to)
    {
        if (EntryOfCurrentClip() is not null)
            Stop(fade: true);
        PlayClip(to, fade: true);
    }

    public void Stop(bool fade = false) => Stop(fade, StandardFadeDuration);

    public void Stop(bool fade, float fadeDuration)
    {
        if (_current is not { } source)
            return;

        _current = null;
        if (fade)
            (_fading = source).RunFade(FadeOut(source, fadeDuration));
        else
            GiveBack(source);
    }

    /// <summary>One-shots and what fades out keep the volume they have.</summary>
    public void SetVolume(float volume)
    {
        _volume = volume;
        if (_current is { Source.Clip: not null, CurrentEntry: { } playing })
            _current.Source.Volume = GetVolume(EntryOfCurrentClip() ?? playing);
    }

    public float GetVolume(AudioClipEntry entry) => GetVolume(entry.Volume);

    public float GetVolume(float clipVolume) => _volume * clipVolume;

    /// <summary>The current sound goes on, unless the new collection starts one of its own.</summary>
    public virtual void ChangeCollection(AudioCollection collection)
    {
        foreach (var clip in _collection?.GetAllEntries().SelectMany(entry => entry.Clips) ?? [])
            clip.Unload();

        _collection = collection;
        if (Type == EAudioType.SFX)
            World.Sound.Preload(collection.GetAllEntries().SelectMany(entry => entry.Clips), LongestPreloaded);
        if (collection.PlayOnAwake)
            Play(collection.FadeIn);
    }

    protected override void OnFirstUpdate() => _sourcePool ??= MakePool();

    protected override void OnUpdate()
    {
        if (_current is not null && !IsPlaying && EntryOfCurrentClip() is { IsLoopable: true } entry)
            DoPlayClip(entry);
    }

    /// <returns>The source on which the entry sounds.</returns>
    private CAudioSource DoPlayClip(AudioClipEntry entry)
    {
        if (_current is { CurrentEntry: { } playing, Source.IsPlaying: true } && !string.IsNullOrEmpty(entry.Snapshot) && entry.Clips.IsEqual(playing.Clips))
        {
            _current.TransitionSnapshot(entry);
            return _current;
        }

        if (!entry.IsOneShot)
            _current?.Source.Stop();
        var source = (_sourcePool ??= MakePool()).Get()!;
        if (!entry.IsOneShot)
            _current = source;
        source.PlayEntry(entry, GetVolume(entry));
        return source;
    }

    private AudioClipEntry? EntryOfCurrentClip() =>
        _collection?.GetAllEntries().FirstOrDefault(entry => entry.ContainsClip(_current?.Source.Clip));

    private IEnumerator FadeIn(CAudioSource source, AudioClipEntry entry, float duration)
    {
        for (var progress = 0f; progress < 1;)
        {
            progress = duration > 0 ? Math.Min(1, progress + World.Clock.Delta / duration) : 1;
            source.Source.Volume = GetVolume(entry) * progress;
            yield return null;
        }
    }

    private IEnumerator FadeOut(CAudioSource source, float duration)
    {
        var start = source.Source.Volume;
        for (var progress = 0f; progress <= 1 && duration > 0;)
        {
            progress += World.Clock.Delta / duration;
            source.Source.Volume = start * (1 - Math.Min(progress, 1));
            yield return null;
        }

        source.Source.Clip = null;
    }

    private Pool<CAudioSource> MakePool()
    {
        var pool = new Pool<CAudioSource>();
        pool.PopulatePool(PoolSize, MakeSource);
        return pool;
    }

    private CAudioSource MakeSource()
    {
        var source = World.Instantiate(SourceTemplate, Transform).GetComponent<CAudioSource>()!;
        source.onFinishedPlaying = () => GiveBack(source);
        source.Deactivate();
        return source;
    }

    /// <summary>It may play something else next, which nothing meant for the old sound must reach.</summary>
    private void GiveBack(CAudioSource source)
    {
        _sourcePool!.Return(source);
        if (_current == source)
            _current = null;
        if (_fading == source)
            _fading = null;
    }
}
