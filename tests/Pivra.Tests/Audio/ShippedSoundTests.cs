/*
 * Guards the sounds that ship with the app: the numbers, names, pictures and recordings of the
 * sound library, the sounds that sample programs play, and the clips of the lobby collections. The
 * library and the samples are read straight from their files with Json and Bytes, and
 * PathsByNumber joins the library's categories into one table. The lobby collections go through
 * the app's own loader in EntriesOf, which needs the running world of the base class.
 */
using Coding.Tests.Persistence;
using Engine.Drawing;
using Engine.Files;
using Engine.Sound;
using Halix;
using Newtonsoft.Json.Linq;

namespace Pivra.Tests.Audio;

public class ShippedSoundTests() : AppTest(AppResources.Load())
{
    private static readonly string Library = Folders.Shipped("streaming/ZIB/SoundLibrary");

    /// <summary>
    /// A sound's number is the start index of its bank plus its key there: with start 100, key 2
    /// becomes 102. ToDictionary throws on a number used twice, so banks that overlap fail the
    /// tests that read this table. The files are read again at each access.
    /// </summary>
    private static Dictionary<int, string> PathsByNumber =>
        (from category in Json(Library, "library.json")["categories"]!.Values<string>()
         let bank = Json(Library, category, "soundbank.json")
         from sound in bank["Sounds"]!.ToObject<Dictionary<int, string>>()!
         select ((int)bank["StartIndex"]! + sound.Key, $"{category}/{sound.Value}")).ToDictionary();

    /// <summary>
    /// The order of the names matters: each stands for the first number plus its place. Moving a
    /// name would accept that stored programs play a different sound.
    /// </summary>
    [Theory]
    [InlineData("robot", 0, "hello yes no question laugh uh-oh thinking hooray wake-up sleep")]
    [InlineData("cat", 100, "meow kitten hungry happy purr hiss angry eating drinking snoring")]
    [InlineData("guitar", 200, "do re mi fa sol la ti high-do")]
    [InlineData("chords", 300, "c-major d-minor e-minor f-major g-major a-minor rock riff slide solo")]
    [InlineData("drums", 400, "bass-drum snare hi-hat tom cymbal cowbell clap maracas bongos drum-roll")]
    [InlineData("machines", 500, "gears conveyor stamp steam drill saw hammer alarm ding clock")]
    [InlineData("vehicles", 600, "horn engine race-car brakes truck reversing siren train helicopter rocket")]
    [InlineData("funny", 700, "boing pop whistle-up whistle-down raspberry squeak burp hiccup sneeze wah-wah")]
    [InlineData("nature", 800, "wind rain thunder waves drop fire bubbles ice snow storm")]
    [InlineData("animals", 900, "dog bird frog owl cow sheep duck bee dragon wings")]
    [InlineData("magic", 1000, "wand fanfare treasure laser harp ghost gong lullaby")]
    public void The_numbers_that_programs_store_keep_their_sounds_and_pictures(string category, int firstNumber, string names)
    {
        var paths = PathsByNumber;

        Assert.NotNull(Texture.Decode(Bytes($"{category}/category.png")));
        foreach (var (place, name) in names.Split(' ').Index())
        {
            // For the cat, "hungry" has place 2, so number 102 must lead to "cat/hungry".
            Assert.Equal($"{category}/{name}", paths[firstNumber + place]);
            Assert.NotNull(Texture.Decode(Bytes($"{category}/{name}.png")));
            Assert.InRange(AudioClip.Decode(Bytes($"{category}/{name}.ogg")).Length, 0.1f, 5);
        }
    }

    [Theory]
    [MemberData(nameof(Samples.Names), MemberType = typeof(Samples))]
    public void A_sample_plays_only_sounds_of_the_library(string sample)
    {
        // Descendants also reaches blocks nested inside others. An object without an operation
        // yields null and is passed over, and a sample without sounds passes.
        var numbers = Json(Folders.Shipped("samples"), sample, "program.json").Descendants().OfType<JObject>()
            .Where(block => (string?)block["operation"] is "PlaySound" or "PlaySoundWithEffects")
            .Select(block => (int)block["literalParams"]![0]!);

        Assert.Empty(numbers.Except(PathsByNumber.Keys));
    }

    [Fact]
    public void Every_clip_of_the_app_has_a_sound_in_the_lobby_collections()
    {
        List<AudioClipEntry> entries = [.. EntriesOf("LobbyMusic"), .. EntriesOf("LobbySFX")];

        // Both sides are in ascending order, so a missing clip, one that is listed twice, in
        // either collection or across both, and an entry for None all break the equality.
        Assert.Equal(Enum.GetValues<EAudioClip>().Where(clip => clip != EAudioClip.None), entries.Select(entry => entry.ClipType).Order());
        Assert.All(entries, entry => Assert.True(Assert.Single(entry.Clips).Length > 0));
    }

    private static JObject Json(params string[] path) => JObject.Parse(File.ReadAllText(Path.Combine(path)));

    private static byte[] Bytes(string path) => File.ReadAllBytes(Path.Combine(Library, path));

    /// <summary>
    /// The loader runs as a routine and hands over its result in a callback, so the world has to
    /// step until entries arrive. If none do, the list comes back empty and the caller's comparison
    /// fails.
    /// </summary>
    private List<AudioClipEntry> EntriesOf(string collection)
    {
        List<AudioClipEntry> entries = [];
        World.Runner.StartRoutine(AudioCollection.Load(World, collection, loaded => entries.AddRange(loaded!.GetAllEntries())));
        World.StepUntil(() => entries.Count > 0);
        return entries;
    }
}
