/*
 * Checks that preferences, plain or protected, survive from one store to the next and that trouble
 * with their files loses as little as possible. Each test works in its own temporary folder, and
 * opening a second store on that folder plays the part of the next run. Most rules are checked for
 * both kinds of store through the isProtected parameter.
 */
using System.Globalization;
using System.Text;
using Engine.Files;
using Engine.Objects;
using Engine.Preferences;

namespace Engine.Tests.Preferences;

public sealed class PreferenceStoreTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Values_come_back_in_the_next_run_whatever_the_culture(bool isProtected)
    {
        // German writes 0.1 with a comma, so a file written by the current culture would not read
        // back correctly under the invariant one.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        var first = Open(isProtected);
        first.SetInt("level", -3);
        first.SetFloat("volume", 0.1f);
        first.SetString("name", "Zoë \"Z\"\n");
        first.SetString("gone", "");
        first.DeleteKey("gone");
        first.Save();

        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var second = Open(isProtected);

        Assert.Equal(-3, second.GetInt("level"));
        Assert.Equal(0.1f, second.GetFloat("volume"));
        Assert.Equal("Zoë \"Z\"\n", second.GetString("name"));
        Assert.False(second.HasKey("gone"));
        Assert.Equal(7, second.GetInt("gone", 7));
    }

    [Fact]
    public void Secrets_are_readable_for_nobody_but_the_user()
    {
        var secrets = Open(isProtected: true);
        secrets.SetString("session", "token-1234");
        secrets.Save();

        foreach (var file in Directory.GetFiles(folder.Path, "*", SearchOption.AllDirectories))
        {
            // Latin-1 turns each byte into one character, so the plain token would be found in a
            // binary file too.
            Assert.DoesNotContain("token-1234", Encoding.Latin1.GetString(File.ReadAllBytes(file)));
            // Unix file modes can't be read on Windows.
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_damaged_file_counts_as_none_and_is_kept_aside(bool isProtected)
    {
        var store = Open(isProtected);
        store.SetInt("level", 1);
        store.Save();
        // Leaves out the key, so that the stored values themselves are damaged.
        var file = Directory.GetFiles(folder.Path, "p*", SearchOption.AllDirectories).Single(path => !path.EndsWith(".key"));
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^1]);

        Assert.False(Open(isProtected).HasKey("level"));
        Assert.True(File.Exists(file + ".unreadable"));
    }

    [Theory]
    [InlineData(false, "preferences.json")]
    [InlineData(true, "protected.key")]
    public void A_file_that_is_refused_for_a_moment_is_read_later_and_never_written_over(bool isProtected, string refused)
    {
        var first = Open(isProtected);
        first.SetString("kept", "old");
        first.SetString("changed", "old");
        first.SetString("deleted", "old");
        first.Save();

        var store = Open(isProtected);
        // FileShare.None refuses other openings until the block ends.
        using (File.Open(Directory.GetFiles(folder.Path, refused, SearchOption.AllDirectories).Single(), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            store.SetString("changed", "new");
            store.DeleteKey("deleted");
            // Changes made meanwhile are readable, but the old values are not known yet.
            Assert.Equal(("new", false), (store.GetString("changed"), store.HasKey("kept")));
            // Saving now would write a file without "kept", so it has to throw.
            Assert.Throws<IOException>(store.Save);
        }

        store.Save();
        var next = Open(isProtected);
        // Once the file is free, Save joins the old values with the waiting changes: "kept"
        // returns, "changed" is new and the deletion holds.
        Assert.Equal(("old", "new", false), (next.GetString("kept"), next.GetString("changed"), next.HasKey("deleted")));
    }

    [Fact]
    public void What_cannot_be_saved_keeps_neither_the_rest_nor_the_world_from_its_end()
    {
        using var world = TestWorld.Create(new WorldSetup { Folders = Folders.Under(folder.Path) });
        world.Preferences.SetInt("level", 1);
        world.Secrets.SetInt("session", 1);
        // A folder in the file's place makes saving the plain preferences fail, while the secrets
        // can still be written.
        Directory.CreateDirectory(Path.Combine(world.Folders.PersistentData, "preferences.json"));

        world.RaiseQuit();
        Assert.Single(world.TakeErrors());
        Assert.True(Open(isProtected: true).HasKey("session"));
    }

    private PreferenceStore Open(bool isProtected)
    {
        var folders = Folders.Under(folder.Path);
        return isProtected ? PreferenceStore.ProtectedIn(folders) : PreferenceStore.In(folders);
    }
}
