using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Keeps the one <see cref="InputBlocker"/>, for whatever a tap beside it is to close.</summary>
public sealed class InputBlockerManager : Component, IManager
{
    private static readonly ClassWide<InputBlockerManager> Registered = new();
    private static readonly Template BlockerTemplate = new(nameof(InputBlocker), home => home.Area(Color.Clear).Stretch().TakingHits().With<InputBlocker>());

    private InputBlocker? activeInputBlocker;

    public static InputBlockerManager Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    /// <summary>One that leaves the manager's alone, for what may come over anything else. Its maker destroys it.</summary>
    /// <param name="onCloseCallback">Without it no tap takes the blocker away.</param>
    public static InputBlocker MakeBlocker(Transform toBlockFor, Action? onCloseCallback, bool attachToRoot)
    {
        var blocker = toBlockFor.World.Instantiate(BlockerTemplate, toBlockFor).GetComponent<InputBlocker>()!;
        blocker.Initialize(onCloseCallback, toBlockFor, destroyAfterCallback: onCloseCallback is not null, attachToRoot);
        return blocker;
    }

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown() => RemoveInputBlocker();

    /// <summary>The one that was there goes without its callback.</summary>
    /// <param name="setAsFirst">Whether it lies behind the other children of its parent, or before them.</param>
    public void CreateInputBlocker(Transform toBlockFor, Action? onCloseCallback, bool setAsFirst, bool attachToRoot)
    {
        RemoveInputBlocker();
        activeInputBlocker = MakeBlocker(toBlockFor, onCloseCallback, attachToRoot);
        if (!setAsFirst)
            activeInputBlocker.Transform.SetAsLastSibling();
    }

    public void RemoveInputBlocker()
    {
        World.Destroy(activeInputBlocker?.Object);
        activeInputBlocker = null;
    }
}
