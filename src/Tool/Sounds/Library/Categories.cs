using Tool.Art;
using Tool.Sounds.Pictures;

namespace Tool.Sounds.Library;

/// <summary>The sounds that a child can choose for a block, in the order in which they are shown.</summary>
internal static class Categories
{
    public static Category[] All =>
    [
        new("robot", 0, RobotSounds.All, RobotPictures.All),
        new("cat", 100, CatSounds.All, CatPictures.All),
        new("guitar", 200, GuitarSounds.Scale, GuitarPictures.Scale),
        new("chords", 300, GuitarSounds.Chords, GuitarPictures.Chords),
        new("drums", 400, DrumSounds.All, DrumPictures.All),
        new("machines", 500, MachineSounds.All, MachinePictures.All),
        new("vehicles", 600, VehicleSounds.All, VehiclePictures.All),
        new("funny", 700, FunnySounds.All, FunnyPictures.All),
        new("nature", 800, NatureSounds.All, NaturePictures.All),
        new("animals", 900, AnimalSounds.All, AnimalPictures.All),
        new("magic", 1000, MagicSounds.All, MagicPictures.All),
    ];

    public static IEnumerable<ArtFile> Files =>
        All.SelectMany(category => category.Files).Prepend(ArtFile.Json(Category.Library + "/library.json", new { categories = All.Select(category => category.Name) }));
}
