using Programming;

namespace Pivra;

/// <summary>
/// The one app of this process. Its classes keep much of their state class-wide; all of that finds its world here and
/// starts afresh with the next app: see <see cref="ClassWide{T}"/>.
/// </summary>
public static class App
{
    private static World? world;

    /// <summary>The app is over. Class-wide state that is more than a value clears itself on this.</summary>
    public static event Action? Ended;

    public static World World => world ?? throw new InvalidOperationException("No app is running: call App.Start with its world first.");

    /// <summary>The local time on the app's clock; on the machine's while no app is running.</summary>
    public static DateTime Now => world?.Clock.Now ?? DateTime.Now;

    /// <param name="blueprints">Whose scenes can be loaded by name.</param>
    public static void Start(World newWorld, params Blueprints[] blueprints)
    {
        End();
        world = newWorld;
        newWorld.Web.UserAgent = "Pivra/" + newWorld.Platform.AppVersion;
        LayerManager.NameLayers(newWorld.Layers);
        foreach (var (name, build) in blueprints.SelectMany(list => list.Scenes))
            newWorld.Scenes.Register(name, build);
    }

    public static void End()
    {
        Ended?.Invoke();
        world = null;
    }
}
