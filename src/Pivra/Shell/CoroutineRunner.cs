using System.Collections;
using Modules.Common.Singletons;
using Pivra;

namespace Halix;

/// <summary>Runs routines for the shell's classes that have no object of their own. They run on across scene changes.</summary>
public sealed class CoroutineRunner : SceneSingleton<CoroutineRunner>
{
    /// <summary>The one that a scene holds, or else a new one.</summary>
    public static CoroutineRunner GetOrCreate() => Instance ?? App.World.CreateObject(nameof(CoroutineRunner)).AddComponent<CoroutineRunner>();

    public Routine RunCoroutine(IEnumerator routine) => StartRoutine(routine);

    protected override void Init()
    {
        base.Init();
        Object.KeepAcrossScenes();
    }
}
