using System.Collections;
using Pivra;

namespace Halix;

/// <summary>Something asked of the <see cref="AssetBundleManager"/>. A routine yields it to wait; a failure ends it too.</summary>
public abstract class AssetBundleLoadOperation : IEnumerator
{
    public abstract bool IsDone { get; }

    /// <summary>Why it has brought nothing, if it has failed.</summary>
    public string? Error { get; private set; }

    public object? Current => null;

    public bool MoveNext() => !IsDone;

    public void Reset()
    {
    }

    /// <returns>Whether it wants to be called in the next frame too.</returns>
    public virtual bool Update() => false;

    protected void Fail(string error) => App.World.Log.Error(Error = error);
}
