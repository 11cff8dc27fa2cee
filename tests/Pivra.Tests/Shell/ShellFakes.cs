using Halix;

namespace Pivra.Tests.Shell;

internal sealed class FakeBridge : ZIBHub
{
    public void Open(ActivityData activity)
    {
        CurrentActivityData = activity;
        onCodeViewReady?.Invoke();
    }

    public override void CloseAudioRecorderDialog()
    {
    }
}

/// <summary>Begins a change, and never ends it.</summary>
internal sealed class FakeSceneChanger : SceneChanger
{
    public List<EScene> Asked { get; } = [];

    public override void ChangeScene(EScene to)
    {
        Asked.Add(to);
        IsChanging = ChangeInProgress = true;
    }
}

internal sealed class FakeFlow : StateManager
{
    public bool WasAborted { get; private set; }

    public override void AbortFlow(bool noConnection) => WasAborted = true;
}
