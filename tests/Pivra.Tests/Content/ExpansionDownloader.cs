using Engine.Objects;
using Engine.Routines;

namespace Pivra.Tests.Content;

/// <summary>Stands in for the store's helper that fetches an app's expansion file. Our own build has no such file.</summary>
public sealed class ExpansionDownloader
{
    private const string ClassName = "com.pivra.expansion.Downloader";

    private readonly World world;
    private string? mainFile;

    public ExpansionDownloader(World world)
    {
        this.world = world;
        world.Platform.NativeClasses.Register(ClassName, this);
    }

    /// <summary>Without it there is no place for the file, and no fetch comes to an end.</summary>
    public bool HasStorage { get; set; } = true;

    /// <summary>What the store delivers. None makes it report a file that it hasn't written.</summary>
    public byte[]? Delivery { get; set; } = [];

    public double SecondsToFetch { get; set; } = 2;

    public int Fetches { get; private set; }

    public string? GetExpansionFilePath() => HasStorage ? Path.Combine(world.Folders.TemporaryCache, "obb") : null;

    public string? GetMainOBBPath() => mainFile;

    public void FetchOBB()
    {
        Fetches++;
        world.Runner.StartRoutine(Deliver());
    }

    private System.Collections.IEnumerator Deliver()
    {
        yield return Pause.Seconds(SecondsToFetch);
        if (GetExpansionFilePath() is not { } folder)
            yield break;

        mainFile = Path.Combine(Directory.CreateDirectory(folder).FullName, "main.obb");
        if (Delivery is not null)
            File.WriteAllBytes(mainFile, Delivery);
    }
}
