using Tool.Art;

namespace Tool.Sounds.Library;

/// <summary>A bank of the sound library. Programs store a sound by its number, so a category only grows at its end.</summary>
/// <param name="Pictures">One by the name of each sound, and one named "category".</param>
internal sealed record Category(string Name, int FirstNumber, Sound[] Sounds, (string Name, string Ink, Figure Figure)[] Pictures)
{
    public const string Library = "streaming/ZIB/SoundLibrary";

    public string Folder => $"{Library}/{Name}";

    public IEnumerable<ArtFile> Files =>
    [
        ArtFile.Json(Folder + "/soundbank.json", new { StartIndex = FirstNumber, Sounds = Sounds.Index().ToDictionary(sound => sound.Index, sound => sound.Item.Name) }),
        PictureOf("category"),
        .. Sounds.Select(sound => PictureOf(sound.Name)),
    ];

    private ArtFile PictureOf(string name) => Array.Find(Pictures, picture => picture.Name == name) is (_, var ink, { } figure)
        ? ArtFile.InPixels(Folder, new Picture(name, figure) { Ink = ink })
        : throw new FormatException($"\"{name}\" needs a picture among those of \"{Name}\".");
}
