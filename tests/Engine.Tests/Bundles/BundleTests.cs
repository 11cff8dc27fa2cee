/*
 * Tests bundles of assets, which are zip archives read from a file or downloaded. Load writes the
 * archive Pets to the temporary cache and reads it from there, while Download asks for it at Url,
 * where a test puts its own answers. Both only start a request, and the world's next step
 * completes it, so the bundle or error is read after that.
 */
using System.IO.Compression;
using System.Text;
using Engine.Bundles;
using Engine.Drawing;
using Engine.Objects;
using Engine.Resources;
using Engine.Web;

namespace Engine.Tests.Bundles;

public sealed class BundleTests : IDisposable
{
    private const string Url = "https://bundles.example/pets";

    private static readonly byte[] Pets = Zip(
        ("Assets/Pets/Cat.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="4"/>"""),
        ("Assets/Pets/Cat.txt", "purrs"),
        ("Assets/Pets/Wildcat.txt", "hisses"),
        ("Assets/Pets/ant.json", """{"legs": 6, "story": "wildcat", "picture": "cat"}"""));

    private readonly World world = TestWorld.Create();

    /// <summary>
    /// A name matches from the start of a path segment, in any case and with or without the
    /// extension: "at" ends Cat but isn't a whole segment. Cat.svg is found by none, as it holds no
    /// text.
    /// </summary>
    [Theory]
    [InlineData("Cat", "purrs")]
    [InlineData("CAT.TXT", "purrs")]
    [InlineData("pets/wildcat", "hisses")]
    [InlineData("assets/pets/cat.txt", "purrs")]
    [InlineData("at", null)]
    [InlineData("Cat.svg", null)]
    public void AnAssetIsFoundByAnyEndOfItsPath(string name, string? text) => Assert.Equal(text, Load().Load<TextResource>(name)?.Text);

    [Fact]
    public void AnAssetAnswersAsEachOfItsKinds()
    {
        var bundle = Load();

        // Sorted without regard to case; by character codes "ant" would come last.
        Assert.Equal(["ant", "Cat", "Wildcat"], bundle.LoadAll(typeof(TextResource)).Cast<TextResource>().Select(text => text.Name));
        Assert.Equal((8, "Cat"), (bundle.Load<Texture>("cat")!.Width, bundle.Load<Sprite>("cat")!.Name));
        Assert.Same(bundle.Load<Texture>("cat"), bundle.Load<object>("cat"));
        var ant = bundle.Load<Pet>("ant")!;
        // The strings in ant.json are names of other assets in the bundle, and give the same
        // sprite that a direct load does.
        Assert.Equal((6, "hisses", bundle.Load<Sprite>("cat")), (ant.legs, ant.story!.Text, ant.picture));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABundleIsReadOnceUntilItIsUnloaded_WithOrWithoutItsAssets(bool withAssets)
    {
        var bundle = Load();
        var sprite = bundle.Load<Sprite>("cat")!;
        Assert.Same(bundle, Load());

        // Either way the old bundle finds nothing any more and the next Load reads a new one; only
        // the sprite and texture already handed out depend on the argument.
        bundle.Unload(withAssets);
        world.Step();

        Assert.Equal((!withAssets, !withAssets), (sprite.IsAlive(), sprite.Texture.IsAlive()));
        Assert.Null(bundle.Load<Sprite>("cat"));
        Assert.NotNull(Load().Load<Sprite>("cat"));
    }

    [Fact]
    public void ADownloadIsKeptByAddressAndVersion_UnlessItIsBroken()
    {
        // One answer for the broken download and one for each version. A repeated download that
        // asked the web again would find the queue empty.
        var answers = new Queue<byte[]>([[1, 2, 3], Pets, Pets]);
        world.Web.StandInFor("bundles.example", _ => Task.FromResult(new WebAnswer(200, answers.Dequeue())));
        var (first, second) = (new BundleVersion(1), new BundleVersion(1, Hash: 7));

        Assert.NotNull(Download(first).Error);
        Assert.False(world.Bundles.Cache.Has(Url, first));
        Assert.All([first, first, second, second], version => Assert.Equal("pets", Download(version).Bundle!.Name));
        Assert.Empty(answers);

        // Marking one version as used drops the other one of the same address.
        world.Bundles.Cache.MarkAsUsed(Url, second);
        Assert.Equal((false, true), (world.Bundles.Cache.Has(Url, first), world.Bundles.Cache.Has(Url, second)));
    }

    public void Dispose() => world.Dispose();

    private static byte[] Zip(params (string Path, string Text)[] assets)
    {
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create) { Comment = "pets" })
        {
            foreach (var (path, text) in assets)
            {
                using var entry = archive.CreateEntry(path).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }

        // The archive writes its directory when it is disposed, so the bytes are complete only
        // after the block above.
        return bytes.ToArray();
    }

    private AssetBundle Load()
    {
        var path = Path.Combine(world.Folders.TemporaryCache, "pets");
        File.WriteAllBytes(path, Pets);
        var request = world.Bundles.LoadFromFile(path);
        world.Step();
        return request.Bundle!;
    }

    private BundleRequest Download(BundleVersion version)
    {
        var request = world.Bundles.Download(Url, version);
        world.Step();
        return request;
    }

    public sealed class Pet : DataAsset
    {
        public int legs;
        public TextResource? story;
        public Sprite? picture;
    }
}
