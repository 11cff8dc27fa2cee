using Modules.Common.Json;
using Newtonsoft.Json;
using Pivra;

namespace Halix;

/// <summary>How one <see cref="EAudioClip"/> is played, and with which of its clips.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AudioClipEntry
{
    private readonly List<int> _randomListIndex = [];
    private int _lastPlayedIndex = -1;

    [JsonProperty("_verificationState")]
    public EAudioVerificationState VerificationState { get; init; }

    [JsonProperty("_clipType")]
    public EAudioClip ClipType { get; init; }

    [JsonProperty("_volume")]
    public float Volume { get; init; } = 1;

    /// <summary>In seconds.</summary>
    [JsonProperty("_delay")]
    public float Delay { get; init; }

    /// <summary>Whether it plays beside the current sound instead of taking its place.</summary>
    [JsonProperty("_isOneShot")]
    public bool IsOneShot { get; init; }

    [JsonProperty("_isLoopable")]
    public bool IsLoopable { get; init; }

    [JsonProperty("_randomPitch")]
    public bool RandomPitch { get; init; }

    [JsonProperty("_pitchFrom")]
    public float PitchFrom { get; init; } = 1;

    [JsonProperty("_pitchTo")]
    public float PitchTo { get; init; } = 1;

    /// <summary>The name of a group of the master mixer.</summary>
    [JsonProperty("_mixer")]
    public string? Mixer { get; init; }

    /// <summary>Whether its clips are drawn, each once in a round, instead of taking turns.</summary>
    [JsonProperty("_random")]
    public bool Random { get; init; }

    /// <summary>The name of a snapshot of the master mixer.</summary>
    [JsonProperty("_snapshot")]
    public string? Snapshot { get; init; }

    /// <summary>In seconds.</summary>
    [JsonProperty("_transitionSpeed")]
    public float SnapshotTransitionSpeed { get; init; }

    public IReadOnlyList<AudioClip> Clips { get; private set; } = [];

    /// <summary>Where its clips lie among the resources.</summary>
    [JsonProperty("_clips"), NoNullItems]
    internal List<string> ClipPaths { get; init; } = [];

    /// <summary>The clip to play next; none when it has none.</summary>
    public AudioClip? GetClip() => Clips switch
    {
        [] => null,
        [var only] => only,
        _ => Clips[Random ? Draw() : _lastPlayedIndex = _lastPlayedIndex < Clips.Count - 1 ? _lastPlayedIndex + 1 : 0],
    };

    public float GetPitch() => RandomPitch ? float.Lerp(PitchFrom, PitchTo, App.World.Random.NextSingle()) : 1;

    public bool ContainsClip(AudioClip? clip) => clip is not null && Clips.Contains(clip);

    public void PopulateClips(IEnumerable<AudioClip> clips)
    {
        Clips = [.. clips];
        _randomListIndex.Clear();
    }

    private int Draw()
    {
        if (_randomListIndex.Count == 0)
            _randomListIndex.AddRange(Enumerable.Range(0, Clips.Count));
        var drawn = _randomListIndex[App.World.Random.Next(_randomListIndex.Count)];
        _randomListIndex.Remove(drawn);
        return drawn;
    }
}
