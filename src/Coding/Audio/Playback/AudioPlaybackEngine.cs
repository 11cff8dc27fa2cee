using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>
/// Plays all sounds of the coding component: those of blocks, of the canvas, and previews. Done callbacks run only in its
/// update, so whoever gets one may start and stop sounds from it.
/// </summary>
public sealed class AudioPlaybackEngine : Component, IManager
{
    /// <summary>The channel of the effect blocks that name none.</summary>
    public const int LegacyAudioChannel = -1;

    private const int SourcesKept = 15;

    /// <summary>A loop that doesn't wait for its sounds could start thousands a second, and nobody would tell so many apart.</summary>
    private const int MostOfProgram = 64;

    private static readonly ILog Logger = LogManager.GetLogger<AudioPlaybackEngine>();
    private static readonly ClassWide<AudioPlaybackEngine?> Registered = new();
    private static readonly ClassWide<float> Amplification = new(() => 10);

    private readonly List<AudioSource> audioSourceRepo = [];
    private readonly Stack<AudioSource> idleSources = [];
    private readonly List<AudioJob> audioJobs = [];
    private readonly List<AudioJob> doneJobs = [];
    private readonly List<AudioSource> unMutedAudioSources = [];
    private GlobalFilters globalFilters = null!;
    private UserRecordedSoundFilters userRecordedSoundFilters = null!;

    /// <summary>None until it has been initialised.</summary>
    public static AudioPlaybackEngine? Instance => Registered.Value;

    /// <summary>The factor for recordings that are played on a channel.</summary>
    public static float UserSoundAmplification
    {
        get => Amplification.Value;
        set => Amplification.Value = value;
    }

    /// <summary>All channels end in it.</summary>
    [Authored]
    public AudioMixerGroup FilteredSoundMixerGroup { get; set; } = null!;

    public IReadOnlyList<Type>? DependencyTypes => null;

    /// <summary>The user's, from 0 to 1. Sounds that are playing follow it.</summary>
    public float BlockSoundVolume
    {
        get;
        set
        {
            field = value;
            FollowVolume(AudioPlaybackCategory.Block);
        }
    } = 1;

    /// <summary>What the open project's program makes of the user's, from 0 to 1. It outlasts a run.</summary>
    public float ProgramSoundVolume
    {
        get;
        set
        {
            field = value;
            FollowVolume(AudioPlaybackCategory.Block);
        }
    } = 1;

    /// <summary>From 0 to 1. Previews start with it, but don't follow it.</summary>
    public float InteractionSoundVolume
    {
        get;
        set
        {
            field = value;
            FollowVolume(AudioPlaybackCategory.Interaction);
        }
    } = 1;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        globalFilters = GetComponent<GlobalFilters>()!;
        userRecordedSoundFilters = GetComponent<UserRecordedSoundFilters>()!;
        UseNoEffectsOnAllchannels();
    }

    public void TearDown()
    {
    }

    public AudioJob PlayAudioClip(AudioPlaybackOptions options)
    {
        var source = TakeIdleSource();
        source.Clip = options.audioClip;
        source.Pitch = 1;
        source.Loop = options.loop;
        Route(source, options);

        var job = new AudioJob(options, source);
        source.Volume = VolumeOf(job);
        source.Play();
        audioJobs.Add(job);
        if (options.muteOtherAudioClips)
        {
            unMutedAudioSources.Add(source);
            globalFilters.MuteAudioMixers();
        }

        return job;
    }

    /// <summary>Their done callbacks still run.</summary>
    public void StopAudioClips(Predicate<AudioJob> predicate)
    {
        foreach (var job in audioJobs.FindAll(predicate))
            job.StopPlayback(cancelDoneCallback: false);
    }

    /// <inheritdoc cref="StopAudioClips"/>
    public void StopAllAudioClips() => StopAudioClips(static _ => true);

    /// <param name="name">"Echo", "Distortion" or "Pitch" with a value from 0 to 1, or "Volume" with decibels.</param>
    public void UseEffect(string name, float value, int channel)
    {
        if (globalFilters.GetMixerGroupForChannel(channel) is not null)
            globalFilters.SetFilterState(name, value, channel);
    }

    /// <summary>The channel's volume stays.</summary>
    public void UseNoEffect(int channel)
    {
        if (globalFilters.GetMixerGroupForChannel(channel) is not null)
            globalFilters.UseDefaults(channel);
    }

    /// <inheritdoc cref="UseNoEffect"/>
    public void UseNoEffectsOnAllchannels() => globalFilters.UseNoEffectOnAllChannels();

    /// <summary>The next project's program begins with all volumes as the user has them.</summary>
    public void ForgetProgramVolumes()
    {
        ProgramSoundVolume = 1;
        globalFilters.UseFullVolumeOnAllChannels();
    }

    /// <inheritdoc cref="UserRecordedSoundFilters.GetPitch"/>
    public float GetPitch(string? filterName) => userRecordedSoundFilters.GetPitch(filterName);

    public void SetUserRecordedSoundFilter(AudioSource source, string? filterName) =>
        userRecordedSoundFilters.SetFilterProperties(source, filterName, globalFilters.DefaultMixerGroup);

    /// <summary>Sends all its sound into a group of the host's mixer.</summary>
    /// <exception cref="ArgumentException">The group is one of its own.</exception>
    public void SetProgramSoundDestination(AudioMixerGroup? mixerGroup) => FilteredSoundMixerGroup.Mixer.OutputGroup = mixerGroup;

    protected override void OnUpdate()
    {
        foreach (var job in audioJobs)
        {
            if (job.IsDone)
                doneJobs.Add(job);
        }

        foreach (var job in doneJobs)
            Finish(job);
        doneJobs.Clear();
    }

    /// <summary>A source that has fallen silent still belongs to its job until that is finished.</summary>
    private AudioSource TakeIdleSource()
    {
        audioSourceRepo.RemoveAll(static source => source.IsCondemned);
        while (idleSources.TryPop(out var idle))
        {
            if (!idle.IsCondemned)
                return idle;
        }

        if (audioSourceRepo.Count >= MostOfProgram && audioJobs.Find(static job => job.MayGiveWay) is { } oldest)
            return oldest.GiveUpSource();

        audioSourceRepo.Add(Object.AddComponent<AudioSource>());
        return audioSourceRepo[^1];
    }

    private void Route(AudioSource source, AudioPlaybackOptions options)
    {
        if (options is { filterChannel: not null, serializedAudioClip: { } recording })
        {
            if (options.audioClip.IsAlive())
                AudioUtils.AmplifySound(options.audioClip, UserSoundAmplification);
            SetUserRecordedSoundFilter(source, recording.FilterName);
        }
        else if (options.filterChannel is { } channel)
        {
            source.OutputGroup = globalFilters.GetMixerGroupForChannel(channel);
        }
        else
        {
            // What mutes the others passes the mixer by, whose master is about to be silenced.
            source.OutputGroup = options.muteOtherAudioClips ? null : globalFilters.NoFxMixerGroup;
        }
    }

    private void Finish(AudioJob job)
    {
        try
        {
            job.OnDonePlayingClip?.Invoke();
        }
        catch (Exception error)
        {
            Logger.Error("The done callback of a sound failed", error);
        }

        audioJobs.Remove(job);
        job.Dispose();
        if (job.HasGivenSourceBack)
            return;

        job.GiveUpSource();
        job.AudioSource.Clip = null;
        if (unMutedAudioSources.Remove(job.AudioSource) && unMutedAudioSources.Count == 0)
            globalFilters.UnmuteAudioMixers();
        if (audioSourceRepo.Count > SourcesKept && audioSourceRepo.Remove(job.AudioSource))
            World.Destroy(job.AudioSource);
        else
            idleSources.Push(job.AudioSource);
    }

    private float VolumeOf(AudioJob job) => job switch
    {
        { AudioPlaybackCategory: not AudioPlaybackCategory.Block } => InteractionSoundVolume,
        { IsOfProgram: true } => BlockSoundVolume * ProgramSoundVolume,
        _ => BlockSoundVolume,
    };

    private void FollowVolume(AudioPlaybackCategory category)
    {
        foreach (var job in audioJobs)
        {
            if (job.AudioPlaybackCategory == category && !job.HasGivenSourceBack)
                job.AudioSource.Volume = VolumeOf(job);
        }
    }
}
