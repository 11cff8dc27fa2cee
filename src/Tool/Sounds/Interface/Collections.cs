using Tool.Art;
using Tool.Sounds.Music;

namespace Tool.Sounds.Interface;

/// <summary>The music and effects of the app around the blocks. Each is named after its value of <c>EAudioClip</c>.</summary>
internal static class Collections
{
    public const string EffectsFolder = "Sounds/Effects";
    public const string MusicFolder = "Sounds/Music";

    public static Sound[] Effects => [.. MenuSounds.Handling, .. MenuSounds.Signals, .. RewardSounds.All, .. LobbySounds.Answers, .. LobbySounds.Fidgets, .. LobbySounds.Arms, MenuSounds.Waiting];

    public static Sound[] Music =>
    [
        new("MenuBackgroundMusic1", MorningTune.Piece) { Tuning = "C3 C4 E4 G4 A4 C5" },
        new("MenuBackgroundMusic2", BoxWaltz.Piece) { Tuning = "F2 F4 A4 D5 F5 A5" },
        new("MenuBackgroundMusic3", EveningSong.Piece) { Tuning = "G3 C4 E4 G5 B5" },
    ];

    public static IEnumerable<ArtFile> Files =>
    [
        Collection("LobbyMusic", Music[0].Name, Music.Select(piece => Entry(MusicFolder, "Music", piece, oneShot: false, volume: 0.5m))),
        Collection("LobbySFX", "None",
        [
            .. MenuSounds.Handling.Select(sound => Effect(sound, pitchSpread: 0.04m)),
            .. MenuSounds.Signals.Concat(RewardSounds.All).Concat(LobbySounds.Answers).Select(sound => Effect(sound)),
            .. LobbySounds.Fidgets.Select(sound => Effect(sound, volume: 0.6m)),
            .. LobbySounds.Arms.Select(sound => Effect(sound, volume: 0.15m, pitchSpread: 0.04m)),
            Entry(EffectsFolder, "SFX", MenuSounds.Waiting, oneShot: false, volume: 0.6m),
        ]),
    ];

    private static ArtFile Collection(string name, string defaultClip, IEnumerable<object> entries) =>
        ArtFile.Json($"resources/{name}.json", new { _defaultClip = defaultClip, _playOnAwake = false, _fadeIn = true, _audioEntries = entries });

    private static object Effect(Sound sound, decimal volume = 1, decimal pitchSpread = 0) => Entry(EffectsFolder, "SFX", sound, oneShot: true, volume, pitchSpread);

    private static object Entry(string folder, string mixer, Sound sound, bool oneShot, decimal volume = 1, decimal pitchSpread = 0) => new
    {
        _clipType = sound.Name,
        _volume = volume,
        _isOneShot = oneShot,
        _isLoopable = !oneShot,
        _randomPitch = pitchSpread > 0,
        _pitchFrom = 1 - pitchSpread,
        _pitchTo = 1 + pitchSpread,
        _mixer = mixer,
        _clips = new[] { $"{folder}/{sound.Name}" },
    };
}
