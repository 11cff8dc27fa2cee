/*
 * Creates one listener over the engine's keyboard, publishes it through a static holder and drives
 * it with an Update in each frame. The InteractionLocker's status event switches its hearing on
 * and off.
 */
using Modules.Common.Manager;
using Pivra;

namespace Modules.Common.Input;

/// <summary>Keeps the shared keyboard listener, which is deaf while interaction is locked.</summary>
public sealed class KeyboardInputManager : Component, IManager
{
    private static readonly ClassWide<IKeyboardInputListener> Listener = new();

    private InteractionLocker locker = null!;

    /// <summary>The listener, not the manager.</summary>
    public static IKeyboardInputListener Instance => Listener.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(InteractionLocker)];

    public void Initialize(IManagerBundle bundle)
    {
        locker = bundle.GetManager<InteractionLocker>();
        Listener.Value = new KeyboardInputListener(new EngineInputBroker(World.Input.Keyboard));
        locker.InteractionStatusChanged += Listener.Value.OnListeningStatusChanged;
    }

    public void TearDown()
    {
        // Must come before the holder is emptied, since the handler to remove belongs to the
        // listener in it.
        locker.InteractionStatusChanged -= Listener.Value.OnListeningStatusChanged;
        Listener.Value = null;
    }

    public IKeyboardInputListener GetListener() => Listener.Value;

    /// <summary>
    /// The holder is empty before Initialize and after TearDown; nothing is updated then.
    /// </summary>
    protected override void OnUpdate() => Listener.Value?.Update();
}
