using Tool.Art;
using Tool.Sounds.Interface;
using Tool.Sounds.Library;

namespace Tool.Sounds;

/// <summary>Everything that is heard here.</summary>
internal static class Repertoire
{
    /// <summary>What a child's program plays is loudest; what answers every touch of a block is softest.</summary>
    public static SoundGroup[] Groups =>
    [
        new("resources/Sounds/Interaction", Level: -25, MostTreble: 0.05, BlockSounds.All),
        new("resources/" + Collections.EffectsFolder, Level: -22, MostTreble: 0.1, Collections.Effects),
        new("resources/" + Collections.MusicFolder, Level: -23, MostTreble: 0.01, Collections.Music),
        .. Categories.All.Select(category => new SoundGroup(category.Folder, Level: -16, MostTreble: 0.5, category.Sounds)),
    ];

    /// <summary>The lists by which the app finds the sounds, and their pictures.</summary>
    public static IEnumerable<ArtFile> OtherFiles => [.. Collections.Files, .. Categories.Files];
}
