/*
 * Checks how sound banks are read from folders, how a project's recordings are stored and read
 * back, and how clips become wav files. The tests write small files by hand, some of them broken,
 * load them through Library, a ConfigurableAudioBank or a ProjectAudioBank, and then look at the
 * clips and the logged complaints. A recording lies under RecordedAudio, either as a folder with
 * audioMeta.json and audioSamples.bytes or as a sound file, and is named by a negative index.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Coding.Tests.Persistence;
using Engine.Objects;
using Engine.Sound;
using Modules.Common.Manager;
using Pivra.Audio;
using Programming;
using Programming.Persistence;
using Tests;

namespace Coding.Tests.Audio;

public sealed class BankTests : SoundTest
{
    /// <summary>
    /// At 100 samples a second, the crop from 0.02 to 0.05 seconds keeps samples 2, 3 and 4; the
    /// end is exclusive.
    /// </summary>
    private const string Meta = """{ "Frequency": 100, "Channels": 1, "ClipBeginTime": 0.02, "ClipEndTime": 0.05 }""";

    /// <summary>
    /// Each value is its own position, so a crop can be read off the result. A sample is a
    /// four-byte float, 40 bytes in all.
    /// </summary>
    private static readonly byte[] TenSamples = MemoryMarshal.AsBytes<float>([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]).ToArray();

    [Fact]
    [MayLog("ConfigurableAudioBank")]
    public void A_later_bank_wins_and_a_broken_one_hurts_no_other()
    {
        AudioSaveUtility.Save("own", AddBank("z", """{ "Sounds": { "7": "own" } }"""), Ear.Tone(400, 1));
        // One key is no number, and the next bank loses its soundbank.json. Sound 7 must still
        // come from the bank z, and sound 8 must keep the clip it had.
        AddBank("zz", """{ "Sounds": { "8": "x", "nine": "y" } }""");
        File.Delete(Path.Combine(AddBank("zzz", ""), "soundbank.json"));

        Library.LoadAudioBanks();

        Assert.Equal(("own", "high"), (Library.GetAudioClip(7)!.Name, Library.GetAudioClip(8)!.Name));
        Assert.Collection(
            Complaints, text => Assert.StartsWith("Could not load sound bank at ", text), text => Assert.StartsWith("Could not read sound bank config for '", text));
    }

    [Theory]
    [InlineData("da-DK", 3)]
    [InlineData("da-GL", 2)]
    [InlineData("fr-FR", 1)]
    [InlineData("de-DE", 1)]
    [MayLog("ConfigurableAudioBank")]
    public void A_sound_comes_from_the_folder_of_the_culture_or_its_language_if_it_can(string culture, int seconds)
    {
        var bank = AddBank("words", """{ "Sounds": { "7": "hello" } }""");
        // The lengths of one, two and three seconds tell which file was used. There is no folder
        // da-GL, so that culture falls back to da; the fr file is broken and de has no folder, so
        // both get the file in the bank's root.
        AudioSaveUtility.Save("hello", bank, Ear.Tone(400, 1));
        AudioSaveUtility.Save("da/hello", bank, Ear.Tone(400, 2));
        AudioSaveUtility.Save("da-DK/hello", bank, Ear.Tone(400, 3));
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(bank, "fr")).FullName, "hello.wav"), "broken");
        File.WriteAllText(Path.Combine(bank, "hello.ogg"), "not looked at");
        var host = World.StartFacade();
        var library = new ConfigurableAudioBank();
        library.Initialize(new ManagerBundle(library.DependencyTypes, _ => (CanvasHandler)CanvasHandler.Instance));
        Assert.Equal(1, library.GetAudioClip(7)!.Length);

        // The sound was already fetched above, so the culture has to take effect on a bank in use.
        host.CurrentCultureInfo = new CultureInfo(culture);

        Assert.Equal(seconds, library.GetAudioClip(7)!.Length);
    }

    [Fact]
    [MayLog("ConfigurableAudioBank")]
    public void Bare_samples_need_their_description_and_are_cropped_by_it()
    {
        var bank = AddBank("z", """{ "Sounds": { "7": "told", "8": "untold" } }""");
        File.WriteAllBytes(Path.Combine(bank, "told.bin"), TenSamples);
        // Has no json beside it, so it gives no clip and the single complaint.
        File.WriteAllBytes(Path.Combine(bank, "untold.bin"), TenSamples);
        File.WriteAllText(Path.Combine(bank, "told.json"), Meta);

        Library.LoadAudioBanks();

        Assert.Equal([2, 3, 4], Library.GetAudioClip(7)!.GetData());
        Assert.Null(Library.GetAudioClip(8));
        Assert.StartsWith("No audio meta found at: ", Assert.Single(Complaints));
    }

    [Fact]
    public void Closing_the_project_frees_the_clips_but_lets_one_that_plays_end_first()
    {
        var (idle, playing) = (Library.GetAudioClip((int)High), Library.GetAudioClip((int)Low));
        var project = new PProject(null, Samples.Copy(World, "StopAtRed", SaveStrategy.NeverSave), new PProgram(), null, null);
        CanvasHandler.Instance.LoadProject(project, null, new DefaultPersistence(), null, PaletteLevel.LevelNotSet);

        // Closing first stops all that plays, so this one begins after that.
        ProjectLifespan.RegisterCanvasOnLifespanChanged((_, _) => Player.PlayAudioClip(new() { audioClip = playing, useResourceScope = true }));
        CanvasHandler.Instance.ExitProject(null);

        // The playing clip is heard for its full half second although the project is closed. A
        // whole second has been listened to by the next check, so both clips must be freed by
        // then.
        Assert.Equal(0.5, Ear.Listen(1).Duration, 0.005);
        Assert.Equal((false, false), (idle.IsAlive(), playing.IsAlive()));
    }

    [Theory]
    [InlineData(SaveStrategy.NormalSave, true)]
    [InlineData(SaveStrategy.NeverSave, false)]
    public void A_stored_recording_comes_back_with_its_crop_and_its_filter(SaveStrategy strategy, bool isSaved)
    {
        var folder = NewFolder("project", strategy);
        var bank = new ProjectAudioBank(folder);
        // Begin and end are equal, so nothing is left between them. The crop still comes back as a
        // clip of about 0.01 seconds, while the raw clip keeps its full second.
        bank.StoreAudioClip(bank.DefaultSoundIndex, Ear.Tone(400, 1), beginTime: 0.3f, endTime: 0.3f, "Monster");

        bank.SaveAudioFiles();
        var again = new ProjectAudioBank(folder);

        Assert.Equal(isSaved, folder.DirectoryExists("RecordedAudio"));
        // With NeverSave nothing was written, so there is nothing to compare.
        if (!isSaved)
            return;
        Assert.Equal(("Monster", "2026-01-01T12:00:00"), (again.GetAudioInfo(-1)!.FilterName, again.GetAudioInfo(-1)!.creationDate));
        Assert.Equal(1, again.GetRawAudioClip(-1)!.Length);
        Assert.Equal(0.01, again.GetAudioClip(-1)!.Length, 0.0001);
    }

    [Theory]
    [InlineData("-2/any.WAV")]
    [InlineData("-2")]
    public void A_sound_file_is_a_recording_that_is_played_whole_and_never_replaced(string name)
    {
        var folder = NewFolder("project");
        Write(folder, "-2", Meta, TenSamples);
        // One case puts the sound file inside the folder -2, the other beside it. Raw samples
        // exist under the same index, and the length of two seconds shows that the sound file wins
        // over them.
        AudioSaveUtility.Save(name, Path.Combine(folder.DebugName, "RecordedAudio"), Ear.Tone(400, 2));
        var bank = new ProjectAudioBank(folder);

        // Neither the new clip nor the changed end may take effect: the file still plays for two
        // seconds, and the stored samples stay as they were.
        bank.StoreAudioClip(-2, Ear.Tone(400, 1), 0, 1, null);
        bank.GetAudioInfo(-2)!.ClipEndTime = 0.5f;
        bank.SaveAudioFiles();

        Assert.Equal(2, bank.GetAudioClip(-2)!.Length);
        Assert.Equal(TenSamples, folder.LoadBinaryData("RecordedAudio/-2/audioSamples.bytes", isRequired: true));
    }

    [Fact]
    [MayLog("CustomAudioBank")]
    public void Recordings_that_cannot_be_read_are_skipped_and_their_files_stay()
    {
        var folder = NewFolder("project");
        // An end far beyond the samples is no error: the crop runs from sample 2 to the last one.
        Write(folder, "-1", Meta.Replace("0.05", "1e9"), TenSamples);
        // Seven bytes are no whole number of four-byte samples. With the empty description, the
        // cut one, the folder name that is no number and the ogg file that breaks off, this makes
        // the five complaints.
        Write(folder, "-2", Meta, TenSamples[..7]);
        Write(folder, "-3", "{}", TenSamples);
        Write(folder, "-4", "{ cut", TenSamples);
        Write(folder, "first", Meta, TenSamples);
        folder.SaveText("RecordedAudio/-5.ogg", "OggS and no more");

        var bank = new ProjectAudioBank(folder);
        // Saving after a failed load must not write over the unreadable files, as the last check
        // shows.
        bank.SaveAudioFiles();

        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9], bank.GetAudioClip(-1)!.GetData());
        Assert.All([-2, -3, -4, -5], index => Assert.Null(bank.GetAudioClip(index)));
        Assert.Equal(5, Complaints.Count());
        Assert.Contains("Invalid folder name on audio folder: first", Complaints);
        Assert.Equal("{ cut", folder.LoadText("RecordedAudio/-4/audioMeta.json", isRequired: true));
    }

    [Fact]
    public void A_recording_in_the_root_of_a_folder_is_refused()
    {
        var folder = NewFolder("project");
        folder.SaveText("audioMeta.json", Meta);

        // Unlike a broken recording, which is logged and skipped, this stops the bank from being
        // made.
        Assert.Throws<InvalidDataException>(() => new ProjectAudioBank(folder));
    }

    [Fact]
    public void A_wav_file_is_written_byte_for_byte_with_what_is_too_loud_clamped()
    {
        var clip = AudioClip.Create("", frames: 3, channels: 2, frequency: 22_050);
        clip.SetData([1, -1, 0.5f, -0.5f, 1.5f, -7]);
        // The test does not make this folder, so Save has to.
        var folder = Path.Combine(World.Folders.PersistentData, "new", "folder");

        AudioSaveUtility.Save("-1", folder, clip);

        // Numbers are little-endian. Three frames of two 16-bit channels are 12 bytes of data, so
        // the size after RIFF is 36 + 12 = 48, or 30 in hex; 22050 frames of 4 bytes make 88200
        // bytes a second. Samples are scaled by 32767 and cut towards zero: 0.5 gives 16383,
        // stored as FF3F. 1.5 and -7 end up like 1 and -1.
        Assert.Equal(
            "52494646" + "30000000" + "57415645" + "666D7420" + "10000000" + "0100" + "0200" + "22560000" + "88580100" + "0400" + "1000"
            + "64617461" + "0C000000" + "FF7F" + "0180" + "FF3F" + "01C0" + "FF7F" + "0180",
            Convert.ToHexString(File.ReadAllBytes(Path.Combine(folder, "-1.wav"))));
    }

    /// <summary>
    /// Takes the description and the bytes unchecked, so that tests can store broken recordings.
    /// </summary>
    private static void Write(ProjectFolder folder, string name, string meta, byte[] samples)
    {
        folder.EnsureFolderExists("RecordedAudio/" + name);
        folder.SaveText($"RecordedAudio/{name}/audioMeta.json", meta);
        folder.SaveBinaryData($"RecordedAudio/{name}/audioSamples.bytes", samples);
    }
}
