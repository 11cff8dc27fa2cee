using System.Collections;
using Kivo.Logger;
using Modules.Common.Json;
using Newtonsoft.Json;

namespace Halix;

/// <summary>The music or the effects of a part of the app: a JSON text among the resources.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AudioCollection
{
    private static readonly ILog Logger = LogManager.GetLogger<AudioCollection>();

    [JsonProperty, NoNullItems]
    private readonly List<AudioClipEntry> _audioEntries = [];

    [JsonProperty("_defaultClip")]
    public EAudioClip DefaultClip { get; init; }

    /// <summary>Whether the default clip starts as soon as a controller gets the collection.</summary>
    [JsonProperty("_playOnAwake")]
    public bool PlayOnAwake { get; init; }

    [JsonProperty("_fadeIn")]
    public bool FadeIn { get; init; }

    /// <summary>A routine that holds up no frame. It gives none when the text is missing or can't be read. No sound is read yet.</summary>
    public static IEnumerator Load(World world, string path, Action<AudioCollection?> whenLoaded)
    {
        var file = world.Resources.Load<TextResource>(path);
        var parsing = world.RunInBackground(() => file is null ? null : Parse(file));
        yield return parsing;
        whenLoaded(WithClips(world.Resources, path, () => parsing.Result));
    }

    public IReadOnlyList<AudioClipEntry> GetAllEntries() => _audioEntries;

    public EAudioVerificationState GetLowestVerificationStateInEntries() =>
        _audioEntries.Count == 0 ? EAudioVerificationState.Unverified : _audioEntries.Min(entry => entry.VerificationState);

    private static AudioCollection? Parse(TextResource file) => PivraJsonParser.Parser.DeserializeJson<AudioCollection>(file.Text);

    private static AudioCollection? WithClips(ResourceLibrary resources, string path, Func<AudioCollection?> parsed)
    {
        try
        {
            var collection = parsed();
            foreach (var entry in collection?._audioEntries ?? [])
                entry.PopulateClips(entry.ClipPaths.Select(clip => LoadClip(resources, clip)).OfType<AudioClip>());
            return collection;
        }
        catch (JsonException error)
        {
            Logger.Warn($"{path} is no audio collection: {error.Message}");
            return null;
        }
    }

    private static AudioClip? LoadClip(ResourceLibrary resources, string path)
    {
        var clip = resources.Load<AudioClip>(path);
        if (clip is null)
            Logger.Warn($"An audio collection names the sound {path}, which isn't among the resources.");
        return clip;
    }
}
