using Modules.Common.Input;
using Modules.Common.Manager;

namespace Programming;

/// <summary>Sees to it that pointers reach the coding component, with pinches, and that none does while input is locked.</summary>
public sealed class EventSystemManager : Component, IManager
{
    private InteractionLocker locker = null!;
    private EventSystem usedEventSystem = null!;

    /// <summary>Made when the host has no event system.</summary>
    [Authored]
    public Template EventSystemTemplate { get; set; } = new("EventSystem", home => home.AddComponent<EventSystem>());

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(InteractionLocker), typeof(PlayCanvasView)];

    public void Initialize(IManagerBundle bundle)
    {
        usedEventSystem = World.Input.EventSystem ?? World.FindComponent<EventSystem>()
            ?? World.Instantiate(EventSystemTemplate, Transform).GetComponent<EventSystem>()!;
        if (usedEventSystem.GetComponent<PinchInputModule>() is null)
            usedEventSystem.Object.AddComponent<PinchInputModule>();

        locker = bundle.GetManager<InteractionLocker>();
        locker.InteractionStatusChanged += OnInteractionStatusChanged;
    }

    public void TearDown() => locker.InteractionStatusChanged -= OnInteractionStatusChanged;

    public void OnInteractionStatusChanged(bool isEnabled)
    {
        if (!usedEventSystem.IsAlive())
            return;

        // Switched on anew, it takes over from any that came after it.
        if (isEnabled && World.Input.EventSystem != usedEventSystem)
            usedEventSystem.Enabled = false;
        usedEventSystem.Enabled = isEnabled;
    }
}
