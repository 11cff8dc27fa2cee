/*
 * Checks how preferences become text, are enciphered, and survive restarts, failed writes and
 * unreadable files. Some tests use EntryLine or Stowlist directly, the others go through Prefs and
 * then look at the files themselves. All work in the persistent data folder of the World. Restart
 * starts the app again on that same World without saving first, so a getter called afterwards
 * shows what had reached the disk.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine.Objects;
using Halix;

namespace Pivra.Tests.Lobby;

public class PreferenceFileTests : AppTest
{
    private string Enciphered => PathOf("AdvancedStowlist.txt");

    /// <summary>
    /// A backslash marks a separator that belongs to the text. In "a ; b" the semicolon gets one
    /// because " ; " parts entries, and in "c : d" the colon does because " : " parts key, value
    /// and type. A backslash itself is doubled, and an empty value leaves two spaces between its
    /// colons.
    /// </summary>
    [Theory]
    [InlineData("a ; b", "c : d", @"a \; b : c \: d : System.String")]
    [InlineData(@"C:\", @"\;\\", @"C\:\\ : \\\;\\\\ : System.String")]
    [InlineData("empty", "", "empty :  : System.String")]
    [InlineData("flag", true, "flag : True : System.Boolean")]
    [InlineData("int", -5, "int : -5 : System.Int32")]
    [InlineData("long", 5_000_000_000, "long : 5000000000 : System.Int64")]
    [InlineData("float", 0.25f, "float : 0.25 : System.Single")]
    public void AnEntryIsWrittenInItsFormAndReadBack_WhateverTheCulture(string key, object value, string line)
    {
        // German writes a decimal comma, so a float formatted by the current culture would give
        // "0,25" instead of the expected "0.25".
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");

        Assert.Equal(line, EntryLine.Write([new(key, value)]));
        // The second entry proves that reading finds the end of the first, even after escaped
        // separators or an empty value, and that the closing line break does no harm.
        Assert.Equal([new(key, value), new("next", 1)], EntryLine.Read(line + " ; next : 1 : System.Int32\r\n", World.Log));
    }

    [Fact]
    public void EntriesThatMakeNoSenseCostNoOther()
    {
        // The first entry has no type, the second a type that isn't supported, and the third a
        // value that is no number. The last has one part too many and still counts as 2. The
        // unsupported type is the one that logs an error.
        var entries = EntryLine.Read("short : 1 ; odd : 1 : System.Char ; bad : x : System.Int32 ; long : 2 : System.Int32 : more", World.Log);

        Assert.Equal([new("long", 2)], entries);
        Assert.Equal("Unsupported type: System.Char", Assert.Single(World.Log.Errors).Text);
        World.Log.ClearErrors();
    }

    [Fact]
    public void ThePlainFileIsTakenOverIntoTheEncipheredOne()
    {
        // The plain file holds a decimal comma, which is read as 0.5 and written back with a
        // point.
        File.WriteAllText(PathOf("Stowlist.txt"), "Music : 0,5 : System.Single\r\n");

        Assert.Equal(0.5f, Prefs.GetMusicVolume());
        Assert.Equal(1, Prefs.GetSFXVolume());
        Assert.True(Prefs.GetIsFirstTimeOpen());
        Prefs.Save();

        using var cipher = DES.Create();
        // The bytes of the key file serve as both key and initialisation vector, so there must be
        // eight of them, the block size of DES.
        cipher.Key = File.ReadAllBytes(PathOf("Stowlist.key"));
        var line = Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(File.ReadAllText(Enciphered)), iv: cipher.Key));
        // The first-open flag is in the file although it was just read here, while the sound
        // volume, read the same way, has left no entry.
        Assert.Equal("Music : 0.5 : System.Single ; FirstOpen_ : True : System.Boolean", line);
        Assert.False(File.Exists(PathOf("Stowlist.txt")));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(PathOf("Stowlist.key")));
    }

    [Fact]
    public void OnlyWhatWasFlushedOutlivesTheApp()
    {
        Prefs.SetHasEverConnected(true);
        Prefs.SetLastLoggedInAs("Jürgen");
        // This setter keeps its value in memory, so after the restart the getter is back at true.
        // The two values set before it are on disk by now.
        Prefs.SetIsPortalCurtainDown(false);

        Restart();

        Assert.Equal((true, "Jürgen", true), (Prefs.GetHasEverConnected(), Prefs.GetLastLoggedInAs(), Prefs.GetIsPortalCurtainDown()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLatestValuesAreOnASlowDiskWhenTheAppHasEnded(bool isLastAwaited)
    {
        // A second world on the same folders can be disposed here while the World of the test
        // lives on.
        var live = new World(new WorldSetup { Folders = World.Folders });
        var store = Load();
        // The job sleeps for 50 ms, so that the older value can still be waiting for the disk when
        // the latest is set.
        live.SaveAside(() => Thread.Sleep(50));
        store.Set("key", "older");
        store.FlushAside(live);
        store.Set("key", "latest");
        if (isLastAwaited)
            Assert.True(store.Flush());
        else
            store.FlushAside(live);

        // Disposing has to wait for the pending saves, because the next line reads the file at
        // once through a new Stowlist that knows nothing of the old one's memory.
        live.Dispose();
        Assert.Equal("latest", Load().Peek("key"));

        Stowlist Load() => new(new StowlistFile(World.Folders.PersistentData, World.Log), World.Log);
    }

    [Fact]
    public void AWriteThatIsCutOffLeavesTheOldValues()
    {
        Prefs.SetLastLoggedInAs("before");
        // A directory in the place of the ".new" file makes the write fail before the real file is
        // touched. The new name then lives in memory alone.
        Directory.CreateDirectory(Enciphered + ".new");

        Prefs.SetLastLoggedInAs("after");
        Assert.Equal("after", Prefs.GetLastLoggedInAs());

        Directory.Delete(Enciphered + ".new");
        // A half-written ".new" file left behind must not be taken for the real one at the next
        // start.
        File.WriteAllText(Enciphered + ".new", "half a fi");
        Restart();
        Assert.Equal("before", Prefs.GetLastLoggedInAs());
    }

    [Theory]
    [InlineData("AdvancedStowlist.txt")]
    [InlineData("Stowlist.key")]
    public void AFileThatCannotBeReadIsSetAside(string damaged)
    {
        Prefs.SetLastLoggedInAs("a name that is long enough for several blocks");
        File.WriteAllText(PathOf(damaged), "?");
        // Read after the damage: in the first case this is "?", in the second the intact cipher
        // text whose key is lost. Either way it is the enciphered file that ends up under
        // ".unreadable".
        var unreadable = File.ReadAllText(Enciphered);

        Restart();
        Assert.Equal("", Prefs.GetLastLoggedInAs());
        Prefs.SetAutoSync(false);

        Restart();
        Assert.False(Prefs.GetAutoSync());
        Assert.Equal(unreadable, File.ReadAllText(Enciphered + ".unreadable"));
    }

    [Theory]
    [InlineData("AdvancedStowlist.txt")]
    [InlineData("Stowlist.key")]
    public void AFileThatIsRefusedForAMomentCountsAsSoonAsItCanBeRead(string refused)
    {
        Prefs.SetLanguageCulture("fr-FR");
        // FileShare.None refuses the file to others until the block ends. Meanwhile the getters
        // give defaults, and saving reports false instead of replacing what can't be read.
        using (File.Open(PathOf(refused), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Restart();
            Assert.True(Prefs.GetIsFirstTimeOpen());
            Prefs.SetLanguageCulture("en-US");
            Prefs.SetIsFirstTimeOpen(false);
            Prefs.SetHasEverConnected(true);
            Assert.False(Prefs.TrySave());
        }

        // Once the file can be read, its "fr-FR" wins over the "en-US" set in the meantime, while
        // the other two values set then are kept and saved.
        Assert.Equal(("fr-FR", true), (Prefs.GetLanguageCulture(""), Prefs.GetHasEverConnected()));
        Assert.True(Prefs.TrySave());
        Restart();
        Assert.Equal(("fr-FR", true, false), (Prefs.GetLanguageCulture(""), Prefs.GetHasEverConnected(), Prefs.GetIsFirstTimeOpen()));
    }

    [Theory]
    [InlineData("5 : System.Int32", "0.0.0")]
    [InlineData("-1 : System.Int32", "0.0.0")]
    [InlineData("1.2.3 : System.String", "1.2.3")]
    public void TheInstalledVersionOutlivesItsOlderForms(string stored, string version)
    {
        // An older entry of type Int32 gives 0.0.0 whatever its number, and a string is parsed as
        // the version.
        File.WriteAllText(PathOf("Stowlist.txt"), "Installed_Version_ : " + stored);

        Assert.Equal(version, Prefs.GetInstalledVersion().ToString());
    }

    [Fact]
    public void AVolumeIsClampedBeforeAnybodyHearsOfIt()
    {
        var heard = new List<float>();
        // The handler notes both its argument and the getter's answer. Two zeros for -3 mean that
        // the value was clamped and stored before the event was raised.
        Prefs.onMusicChanged += volume => heard.AddRange(volume, Prefs.GetMusicVolume());

        Prefs.SetMusicVolume(-3);
        Prefs.SetSFXVolume(7);

        Assert.Equal([0, 0], heard);
        Assert.Equal(1, Prefs.GetSFXVolume());
    }

    [Fact]
    public void ANewVersionAsksForConsentAgain()
    {
        Prefs.SetPrivacyPolicyAccepted();
        Assert.True(Prefs.GetPrivacyPolicyAccepted());

        // Consent belongs to the version it was given for, so changing the version alone makes it
        // void.
        World.Platform = World.Platform with { AppVersion = "9.0.0" };

        Assert.False(Prefs.GetPrivacyPolicyAccepted());
    }

    [Fact]
    public void ASceneRecordIsStampedAndCanBeCleared()
    {
        Prefs.SetPersistenceInfo(EScene.Lobby, new SceneInfo());
        Restart();

        Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$", Prefs.GetPersistenceInfo<SceneInfo>(EScene.Lobby)!.Time);
        Assert.Null(Prefs.GetPersistenceInfo<SceneInfo>(EScene.Start));
        Prefs.SetPersistenceInfo(EScene.Lobby, null);
        Assert.Null(Prefs.GetPersistenceInfo<SceneInfo>(EScene.Lobby));
    }

    private string PathOf(string name) => Path.Combine(World.Folders.PersistentData, name);

    private void Restart() => App.Start(World, AppResources.ListBlueprints());
}
