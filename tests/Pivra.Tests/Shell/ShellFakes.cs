/*
 * Records requests without carrying them out: ChangeScene notes its goal and leaves both change
 * flags set, and AbortFlow only remembers that it was called.
 */
using Halix;

namespace Pivra.Tests.Shell;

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
