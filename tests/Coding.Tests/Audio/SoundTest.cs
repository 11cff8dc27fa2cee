using Coding.Tests.Execution;
using Coding.Tests.Framework.Logging;
using Kivo.Logger;
using Pivra.Audio;
using Programming;
using Tests;

namespace Coding.Tests.Audio;

/// <summary>Base of tests that listen to the coding component. A bank of the user's puts tones in the place of two library sounds.</summary>
public abstract class SoundTest : ExecutionTest
{
    /// <summary>Half a second of 400 Hz at a quarter of full scale.</summary>
    protected const float Low = 7;

    /// <summary>Two seconds of 1000 Hz at a quarter of full scale.</summary>
    protected const float High = 8;

    private readonly RecordingAppender log = new() { LevelFilter = LogLevel.WARN };

    protected SoundTest()
    {
        Ear = new Ear(World);
        var bank = AddBank("tones", """{ "StartIndex": 5, "Sounds": { "2": "low", "3": "any/high.ogg" } }""");
        AudioSaveUtility.Save("low", bank, Ear.Tone(400, 0.5));
        AudioSaveUtility.Save("high", bank, Ear.Tone(1000, 2));
        Library.LoadAudioBanks();
        LogManager.AddAppender(log);
    }

    protected static AudioPlaybackEngine Player => AudioPlaybackEngine.Instance!;

    protected static ConfigurableAudioBank Library => (ConfigurableAudioBank)ConfigurableAudioBank.Instance!;

    protected Ear Ear { get; }

    protected IEnumerable<string> Complaints => log.Records.Where(record => record.Level >= LogLevel.WARN).Select(record => record.Text);

    protected string AddBank(string name, string json)
    {
        var folder = Directory.CreateDirectory(Path.Combine(World.Folders.PersistentData, "SoundLibrary", name)).FullName;
        File.WriteAllText(Path.Combine(folder, "soundbank.json"), json);
        return folder;
    }

    protected ProjectFolder NewFolder(string name, SaveStrategy strategy = SaveStrategy.NormalSave) =>
        new(Directory.CreateDirectory(Path.Combine(World.Folders.PersistentData, name)).FullName, strategy);
}
