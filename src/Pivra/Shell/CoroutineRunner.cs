using System.Collections;
using Modules.Common.Singletons;

namespace Halix;

/// <summary>Runs routines for the shell's classes that have no object of their own. They run on across scene changes.</summary>
public sealed class CoroutineRunner : SceneSingleton<CoroutineRunner>
{
    public Routine RunCoroutine(IEnumerator routine) => StartRoutine(routine);

    protected override void Init()
    {
        base.Init();
        Object.KeepAcrossScenes();
    }
}
