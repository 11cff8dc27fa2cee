using Engine.Files;

namespace Engine.Tests.Files;

public sealed class SafeFileTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_write_that_is_cut_off_leaves_the_old_file_whole()
    {
        var path = folder.Write("project.json", "old");

        Assert.Throws<IOException>(() => SafeFile.Write(path, file =>
        {
            file.Write("ne"u8);
            file.Flush();
            throw new IOException("No space left on device");
        }));

        Assert.Equal("old", File.ReadAllText(path));
        Assert.Equal([path], Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void What_a_crash_left_behind_does_not_get_into_the_next_write()
    {
        var path = folder.Write("project.json", "old");
        folder.Write("project.json.new", "a longer text that was cut off in the mid");

        SafeFile.Write(path, "new");

        Assert.Equal("new", File.ReadAllText(path));
        Assert.Equal([path], Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void What_somebody_looks_into_for_a_moment_is_replaced_and_moved_and_deleted_all_the_same()
    {
        var path = folder.Write("project/data.json", "old");
        var (before, after) = (Path.GetDirectoryName(path)!, Path.Combine(folder.Path, "moved"));

        WhileOpen(path, () => SafeFile.Write(path, "new"));
        WhileOpen(path, () => SafeFile.MoveFolder(before, after));
        path = Path.Combine(after, "data.json");
        Assert.Equal("new", File.ReadAllText(path));

        WhileOpen(path, () => SafeFile.DeleteFolder(after));
        Assert.Empty(Directory.GetFileSystemEntries(folder.Path));
    }

    private static void WhileOpen(string path, Action step)
    {
        using var isDone = new ManualResetEventSlim();
        var file = File.OpenRead(path);
        var looking = Task.Run(() =>
        {
            isDone.Wait(TimeSpan.FromMilliseconds(50));
            file.Dispose();
        });

        step();
        isDone.Set();
        looking.Wait();
    }
}
