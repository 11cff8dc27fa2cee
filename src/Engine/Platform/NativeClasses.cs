namespace Engine.Platform;

/// <summary>
/// The classes of the device's own runtime that the app calls by qualified name. Plain objects stand behind them.
/// </summary>
public sealed class NativeClasses
{
    private readonly Dictionary<string, NativeObject> classes = [];

    public NativeObject this[string qualifiedName] => classes.TryGetValue(qualifiedName, out var found)
        ? found
        : throw new KeyNotFoundException($"There is no native class '{qualifiedName}'. Register a stand-in for it first.");

    /// <param name="qualifiedName">For example "android.util.Log".</param>
    /// <param name="statics">
    /// Its public methods and properties are the class's static ones, whatever the case of their first letter. A
    /// method "New" makes instances.
    /// </param>
    public void Register(string qualifiedName, object statics) => classes[qualifiedName] = new NativeObject(statics);

    public NativeObject New(string qualifiedName, params object?[] arguments) =>
        this[qualifiedName].Call<NativeObject>("New", arguments);
}
