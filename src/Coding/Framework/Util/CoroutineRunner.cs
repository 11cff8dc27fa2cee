using System.Collections;
using Pivra;

namespace Modules.Common.Util;

/// <summary>Runs routines for code without an object of its own, across scene changes.</summary>
internal sealed class CoroutineRunner : Component
{
    private static readonly KeptComponent<CoroutineRunner> Shared = new(typeof(CoroutineRunner).FullName!);

    public static CoroutineRunner GetDefault() => Shared.Get();

    public static Routine Start(IEnumerator routine) => GetDefault().StartRoutine(routine);

    public static void Stop(Routine? handle) => GetDefault().StopRoutine(handle);

    public static void Stop(IEnumerator? routine) => GetDefault().StopRoutine(routine);
}
