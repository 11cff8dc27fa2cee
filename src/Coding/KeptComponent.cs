namespace Pivra;

/// <summary>
/// The one component of its class for the whole app, on an object of its own that outlives scenes. It is made when it
/// is first asked for, and anew when it was destroyed.
/// </summary>
public sealed class KeptComponent<T>(string objectName)
    where T : Component, new()
{
    private readonly ClassWide<T> instance = new();

    public T Get() => instance.Value.IsAlive() ? instance.Value : instance.Value = Make();

    private T Make()
    {
        var home = App.World.CreateObject(objectName);
        home.KeepAcrossScenes();
        return home.AddComponent<T>();
    }
}
