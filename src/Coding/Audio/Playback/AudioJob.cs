namespace Programming;

/// <summary>One sound that the <see cref="AudioPlaybackEngine"/> plays. It may be kept and stopped long after its end.</summary>
public sealed class AudioJob : IDisposable
{
    private readonly SingletonResourceScope? resourceScope;
    private bool cancelled;

    internal AudioJob(AudioPlaybackOptions options, AudioSource source)
    {
        FilterChannel = options.filterChannel;
        OnDonePlayingClip = options.OnDonePlayingSounds;
        AudioSource = source;
        AudioPlaybackCategory = options.AudioPlaybackCategory;
        IsOfProgram = options.isOfProgram;
        if (options is { useResourceScope: true, audioClip: { } clip })
            resourceScope = new SingletonResourceScope(clip, isEngineResource: false);
    }

    public int? FilterChannel { get; }

    /// <summary>Its own only until <see cref="AudioSourceHasBeenDisposed"/>.</summary>
    public AudioSource AudioSource { get; }

    public AudioPlaybackCategory AudioPlaybackCategory { get; }

    public bool IsDone => cancelled || AudioSourceHasBeenDisposed || !AudioSource.IsPlaying;

    /// <summary>Whether the source has been destroyed, or has gone back to the pool, where it plays other sounds.</summary>
    public bool AudioSourceHasBeenDisposed => HasGivenSourceBack || !AudioSource.IsAlive();

    /// <inheritdoc cref="AudioPlaybackOptions.isOfProgram"/>
    internal bool IsOfProgram { get; }

    internal bool HasGivenSourceBack { get; private set; }

    /// <summary>Whether its source may play another sound when there are too many.</summary>
    internal bool MayGiveWay => !HasGivenSourceBack && IsOfProgram && AudioPlaybackCategory == AudioPlaybackCategory.Block;

    internal Action? OnDonePlayingClip { get; private set; }

    /// <param name="cancelDoneCallback">Otherwise the done callback runs at the engine's next update.</param>
    public void StopPlayback(bool cancelDoneCallback)
    {
        if (!AudioSourceHasBeenDisposed)
        {
            AudioSource.Volume = 0;
            AudioSource.Stop();
        }

        Dispose();
        cancelled = true;
        if (cancelDoneCallback)
            OnDonePlayingClip = null;
    }

    /// <summary>Gives up the clip.</summary>
    public void Dispose() => resourceScope?.Dispose();

    /// <summary>Ends the sound, so that the source can play another.</summary>
    internal AudioSource GiveUpSource()
    {
        StopPlayback(cancelDoneCallback: false);
        HasGivenSourceBack = true;
        return AudioSource;
    }
}
