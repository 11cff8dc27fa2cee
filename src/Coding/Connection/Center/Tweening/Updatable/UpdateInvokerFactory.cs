using Pivra;

namespace Modules.ConnectionCenter.Tweening.Updatable;

internal static class UpdateInvokerFactory
{
    private static readonly ClassWide<IUpdateInvoker> Shared = new(GetRuntimeUpdater);

    /// <summary>The one that steps all tweens. It is made when the first tween is.</summary>
    public static IUpdateInvoker GetDefault() => Shared.Value;

    public static IUpdateInvoker GetRuntimeUpdater()
    {
        var home = App.World.CreateObject("RuntimeUpdater");
        home.KeepAcrossScenes();
        return home.AddComponent<RuntimeUpdateInvoker>();
    }
}
