using System.Collections;

namespace Halix;

/// <summary>A pooled source. It switches itself off when its sound has ended.</summary>
[Needs(typeof(AudioSource))]
public sealed class CAudioSource : Component, PoolableObject
{
    public Action? onFinishedPlaying;

    private Routine? fade;

    public AudioSource Source => field ??= GetComponent<AudioSource>()!;

    public AudioClipEntry? CurrentEntry { get; private set; }

    private static AudioMixer? MasterMixer => AudioManager.Instance?.MasterMixer;

    public void PlayEntry(AudioClipEntry? entry, float volume)
    {
        CurrentEntry = entry;
        if (entry is null)
            return;

        Source.Clip = entry.GetClip();
        Source.Volume = volume;
        Source.Pitch = entry.GetPitch();
        Source.Loop = entry.IsLoopable;
        if (!string.IsNullOrEmpty(entry.Mixer) && MasterMixer?.FindMatchingGroups(entry.Mixer) is [var group, ..])
            Source.OutputGroup = group;
        Source.PlayDelayed(entry.Delay);
        TransitionSnapshot(entry);
    }

    public void TransitionSnapshot(AudioClipEntry entry)
    {
        if (entry.Snapshot is { } name && MasterMixer is { } mixer && mixer.FindSnapshot(name) is { } snapshot)
            mixer.TransitionTo(snapshot, entry.SnapshotTransitionSpeed);
    }

    /// <summary>A fade belongs to its source: it takes the place of the one under way, and ends with the sound.</summary>
    public void RunFade(IEnumerator steps)
    {
        StopRoutine(fade);
        fade = StartRoutine(steps);
    }

    public bool IsAvailable() => !Object.ActiveSelf && !Source.IsPlaying;

    public void Activate() => Object.SetActive(true);

    public void Deactivate()
    {
        Source.Stop();
        Source.Clip = null;
        Source.OutputGroup = null;
        Source.Volume = 1;
        Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (Source.IsPlaying)
            return;

        Deactivate();
        onFinishedPlaying?.Invoke();
    }
}
