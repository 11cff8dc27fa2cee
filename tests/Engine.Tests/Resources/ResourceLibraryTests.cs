/*
 * Checks how resources are found by path, type and folder. The constructor fills a temporary
 * folder with files that are easily confused and adds it to the library; a small Picture kind,
 * registered for .png, stands beside the texts.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Resources;

namespace Engine.Tests.Resources;

public sealed class ResourceLibraryTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly ResourceLibrary library = new();

    public ResourceLibraryTests()
    {
        // This and the next file share one path once the extension is left off, so only the
        // requested type can tell them apart.
        folder.Write("Programming/Palette.json", "{}");
        folder.Write("Programming/Palette.png", "pixels");
        folder.Write("Programming/More/Deep.txt", "deep");
        // Begins with the same letters as "Programming", which would fool a search that compares
        // prefixes without the slash.
        folder.Write("Programming2/Other.txt", "other");
        library.Kinds.Add(file => new Picture(file.ReadText()), ".png");
        library.AddFolder(folder.Path);
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("Programming/Palette", "{}")]
    [InlineData("Programming/Palette.json", "{}")]
    [InlineData("programming/Palette", null)]
    [InlineData("Programming", null)]
    public void A_text_is_found_by_its_path_without_extension(string path, string? text) =>
        Assert.Equal(text, library.Load<TextResource>(path)?.Text);

    [Fact]
    public void The_type_chooses_among_resources_of_one_path()
    {
        Assert.Equal("pixels", library.Load<Picture>("Programming/Palette")?.Pixels);
        // Loading twice gives the same object, not an equal one.
        Assert.Same(library.Load<Picture>("Programming/Palette"), library.Load<Picture>("Programming/Palette"));
    }

    [Fact]
    public void A_folder_gives_all_below_it_and_nothing_of_its_neighbours()
    {
        library.Add("Programming/Built", new TextResource("Built", "by code"));

        // Sorted by path: Built, More/Deep, Palette. Resources added by code are listed among the
        // files.
        Assert.Equal(["by code", "deep", "{}"], library.LoadAll<TextResource>("Programming").Select(text => text.Text));
        Assert.Equal("by code", library.LoadFirst<TextResource>("Programming/Built")?.Text);
        // The empty path takes in everything: the three above and Other.txt, but not the picture.
        Assert.Equal(4, library.LoadAll<TextResource>("").Count);
    }

    [Fact]
    public void A_drawing_says_which_border_its_sprite_keeps()
    {
        folder.Write("Pictures/Card.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="64" height="48" data-border="8 7 6 5"/>""");
        // Paths count from the folder that was added, so here the name is "Card" alone.
        library.AddFolder(Path.Combine(folder.Path, "Pictures"));

        var sprite = library.Load<Sprite>("Card")!;
        Assert.Equal((new Border(8, 7, 6, 5), new Vector2(64, 48), "Card"), (sprite.Border, sprite.Part.Size, sprite.Name));
    }

    private sealed record Picture(string Pixels);
}
