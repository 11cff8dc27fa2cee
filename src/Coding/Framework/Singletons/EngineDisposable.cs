using System.Collections;
using Pivra;

namespace Modules.Common.Singletons;

/// <summary>Base of plain objects that clean up among engine objects, which has to wait for the end of the frame.</summary>
public abstract class EngineDisposable : IDisposable
{
    public virtual void Dispose()
    {
        var home = App.World.CreateObject("Dispose");
        home.KeepAcrossScenes();
        home.AddComponent<Disposer>().StartRoutine(DisposeAtEndOfFrame(home));
    }

    protected abstract void EngineDispose();

    private IEnumerator DisposeAtEndOfFrame(EngineObject home)
    {
        yield return Pause.EndOfFrame;
        try
        {
            EngineDispose();
        }
        finally
        {
            home.World.Destroy(home);
        }
    }

    private sealed class Disposer : Component;
}
