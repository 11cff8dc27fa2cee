using Kivo.Logger;
using Pivra;

namespace Modules.Common.Singletons;

/// <summary>
/// Base of a long-lived component of which there is one: <c>class SceneChanger : SceneSingleton&lt;SceneChanger&gt;</c>.
/// Scenes hold it; it is never made on demand. A second one destroys its object.
/// </summary>
public abstract class SceneSingleton<T> : Component
    where T : SceneSingleton<T>
{
    protected static readonly ILog Logger = LogManager.GetLogger<T>();

    private static readonly ClassWide<T> Registered = new();
    private static readonly ClassWide<bool> IsInitialized = new();

    /// <summary>Null while no loaded scene holds one.</summary>
    public static T Instance
    {
        get
        {
            if (!Registered.Value.IsAlive())
                Registered.Value = App.World.FindComponent<T>();
            InitializeOnce();
            return Registered.Value;
        }
    }

    /// <summary>Once, on the registered instance, at its creation or at the first access if that comes earlier.</summary>
    protected virtual void Init() => Logger.Verbose(Object.Name + " - Init");

    protected override void OnCreated()
    {
        var known = Registered.Value;
        if (known != this && known.IsAlive())
        {
            if (!known.Object.IsCondemnedInHierarchy)
            {
                World.Destroy(Object);
                return;
            }

            IsInitialized.Value = false;
        }

        Registered.Value = (T)this;
        InitializeOnce();
    }

    protected override void OnDestroyed()
    {
        if (Registered.Value != this)
            return;

        Registered.Value = null;
        IsInitialized.Value = false;
    }

    protected override void OnAppQuit() => Registered.Value = null;

    private static void InitializeOnce()
    {
        if (IsInitialized.Value || !Registered.Value.IsAlive())
            return;

        IsInitialized.Value = true;
        Registered.Value.Init();
    }
}
