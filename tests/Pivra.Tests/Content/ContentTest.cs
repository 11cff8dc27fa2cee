extern alias Packing;

using Engine.Files;
using Engine.Objects;
using Kivo.Logger;
using Coding.Tests.Framework.Logging;

namespace Pivra.Tests.Content;

/// <summary>Base of tests whose app ships with content of their own, packed as the build packs it.</summary>
public abstract class ContentTest : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("content-").FullName;

    protected ContentTest()
    {
        World = NewWorld();
        Source("bundles/uifreeplayicons/Star.svg", Drawing(8));
    }

    protected World World { get; private set; }

    private protected RecordingAppender Logged { get; private set; } = null!;

    protected string Streaming => Path.Combine(home, "streaming");

    public void Dispose()
    {
        World.Dispose();
        App.End();
        Directory.Delete(home, recursive: true);
        Assert.Empty(World.Log.Errors);
    }

    protected static string Drawing(int width) => $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="4"/>""";

    /// <returns>Its path.</returns>
    protected string Source(string path, string text)
    {
        SafeFile.Write(path = Path.Combine(home, "sources", path), text);
        return path;
    }

    protected void Pack(string languageRemoteUrl = "", int languageVersion = 1) => Packing::Packer.Packing.Run(Path.Combine(home, "sources"), Streaming, languageRemoteUrl, languageVersion);

    /// <summary>Starts the content, and steps until that has done all that it does by itself.</summary>
    protected void Start()
    {
        ContentRoot.Start(World);
        World.Step(30);
    }

    /// <summary>A new app on the same folders.</summary>
    protected void Restart()
    {
        World.Dispose();
        Assert.Empty(World.Log.Errors);
        World = NewWorld();
    }

    private World NewWorld()
    {
        var world = World.CreateStepped(new WorldSetup
        {
            Resources = AppResources.Load(),
            Folders = new Folders(Path.Combine(home, "data"), Path.Combine(home, "cache"), Streaming),
        });
        App.Start(world, AppResources.ListBlueprints());
        LogManager.AddAppender(Logged = new RecordingAppender());
        return world;
    }
}
