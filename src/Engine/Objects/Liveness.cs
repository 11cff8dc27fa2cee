using System.Diagnostics.CodeAnalysis;

namespace Engine.Objects;

public static class Liveness
{
    /// <summary>False for null and for what has been destroyed; still true for what only waits to be destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this Destroyable? thing) => thing is { Stage: not LifeStage.Gone };
}
