/*
 * Keeps one shared component on an object that outlives scene changes, and starts and stops
 * routines on it. Start and both forms of Stop go through GetDefault, which makes the component on
 * first use and again once it is no longer alive.
 */
using System.Collections;
using Engine.Objects;
using Engine.Routines;
using Pivra;

namespace Modules.Common.Util;

/// <summary>Runs routines for code without an object of its own, across scene changes.</summary>
public sealed class CoroutineRunner : Component
{
    private static readonly ClassWide<CoroutineRunner> Shared = new();

    public static CoroutineRunner GetDefault()
    {
        if (!Shared.Value.IsAlive())
            Shared.Value = Create();
        return Shared.Value;
    }

    public static Routine Start(IEnumerator routine) => GetDefault().StartRoutine(routine);

    /// <summary>
    /// With no runner alive, even a stop creates one.
    /// </summary>
    public static void Stop(Routine? handle) => GetDefault().StopRoutine(handle);

    public static void Stop(IEnumerator? routine) => GetDefault().StopRoutine(routine);

    private static CoroutineRunner Create()
    {
        var home = App.World.CreateObject(typeof(CoroutineRunner).FullName!);
        home.KeepAcrossScenes();
        return home.AddComponent<CoroutineRunner>();
    }
}
