using Pivra;

namespace Programming;

/// <summary>Makes the coding component, of which an app has one.</summary>
public static class ZIBFactory
{
    /// <param name="persistence">Makes the folders of new projects.</param>
    /// <param name="onInitializeComplete">Gets the facade some frames later, when it can be used.</param>
    public static void CreateZIB(IPersistence persistence, Action<IZIBInterface>? onInitializeComplete, Action<MessageType, string>? onZIBMessage)
    {
        var world = App.World;
        var facade = world.CreateObject(nameof(ZIBInterface)).AddComponent<ZIBInterface>();
        facade.Object.KeepAcrossScenes();
        facade.StartRoutine(facade.Initialize(persistence, onInitializeComplete, onZIBMessage));
        if (!world.Scenes.IsLoaded(ZIBInterface.CodingComponentSceneName))
            world.Scenes.LoadInBackground(ZIBInterface.CodingComponentSceneName);
    }
}
