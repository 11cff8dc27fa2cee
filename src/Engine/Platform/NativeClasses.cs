namespace Engine.Platform;

/// <summary>
/// The classes of the device's own runtime that the app calls by qualified name. Plain objects stand behind them.
/// </summary>
public sealed class NativeClasses
{
    /// <summary>The engine's own class, with the static field "currentActivity".</summary>
    public const string Player = "engine.Player";

    private readonly Dictionary<string, NativeObject> classes = [];
    private readonly ThreadLocal<bool> isThreadAttached = new();

    public NativeClasses() => Register(Player, new Player());

    public NativeObject this[string qualifiedName] => Find(qualifiedName)
        ?? throw new KeyNotFoundException($"There is no native class '{qualifiedName}'. Register a stand-in for it first.");

    /// <summary>Whether the calling thread, which isn't the main one, has made itself known to the device's runtime.</summary>
    public bool IsThreadAttached => isThreadAttached.Value;

    public NativeObject? Find(string qualifiedName) => classes.GetValueOrDefault(qualifiedName);

    /// <param name="qualifiedName">For example "android.util.Log".</param>
    /// <param name="statics">
    /// Its public methods and properties are the class's static ones, whatever the case of their first letter. A
    /// method "New" makes instances.
    /// </param>
    public void Register(string qualifiedName, object statics) => classes[qualifiedName] = new NativeObject(statics);

    public NativeObject New(string qualifiedName, params object?[] arguments) =>
        this[qualifiedName].Call<NativeObject>("New", arguments);

    /// <summary>
    /// A device's runtime takes calls only from the main thread and from threads attached to it. Stand-ins take them from
    /// any thread, but can ask.
    /// </summary>
    /// <returns>False when the thread was attached already; whoever attached it then detaches it too.</returns>
    public bool AttachThread()
    {
        var isNew = !isThreadAttached.Value;
        isThreadAttached.Value = true;
        return isNew;
    }

    public void DetachThread() => isThreadAttached.Value = false;
}
