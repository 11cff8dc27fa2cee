using System.Collections;
using Engine.Routines;

namespace Engine.Objects;

/// <summary>
/// Behaviour or data on an <see cref="EngineObject"/>. Override the hooks that are needed: an update hook that isn't
/// overridden costs nothing per frame.
/// </summary>
public abstract class Component : Destroyable
{
    private EngineObject? owner;
    private bool enabled = true;

    public EngineObject Object => owner ?? throw new InvalidOperationException(
        $"{GetType().Name} isn't on an object yet. Make components with EngineObject.AddComponent, and use the object from OnCreated on.");

    public World World => Object.World;

    public Transform Transform => Object.Transform;

    /// <summary>A disabled component gets no update hooks; its operations can still be called.</summary>
    [Authored]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (owner != null)
                World.Hooks.EnabledChanged(this);
        }
    }

    /// <summary>Whether it is enabled on an object that is active with all its parents.</summary>
    public bool IsActiveAndEnabled => enabled && Object.ActiveInHierarchy;

    internal ComponentKind Kind { get; private set; } = null!;

    internal bool IsCreated { get; set; }

    /// <summary>True from its enabled hook to its disabled one.</summary>
    internal virtual bool IsRunning { get; set; }

    internal bool HasStarted { get; set; }

    /// <summary>The lists of <see cref="HookRunner"/> that still hold it.</summary>
    internal HookFlags ListedFor { get; set; }

    internal List<Routine>? Routines { get; set; }

    internal virtual void AttachTo(EngineObject newOwner, ComponentKind kind)
    {
        owner = newOwner;
        Kind = kind;
    }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    /// <summary>Starts the routine and runs it up to its first pause. It ends with its object's activity.</summary>
    public Routine StartRoutine(IEnumerator steps) => World.Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => World.Routines.Stop(routine);

    public void StopRoutine(IEnumerator? steps) => World.Routines.Stop(this, steps);

    public void StopAllRoutines() => World.Routines.StopAll(this);

    /// <summary>Once, when it is added, or at its object's first activation.</summary>
    protected internal virtual void OnCreated()
    {
    }

    protected internal virtual void OnEnabled()
    {
    }

    /// <summary>Once, before the first update.</summary>
    protected internal virtual void OnFirstUpdate()
    {
    }

    protected internal virtual void OnUpdate()
    {
    }

    /// <summary>After all updates, routines and animators of the frame.</summary>
    protected internal virtual void OnLateUpdate()
    {
    }

    protected internal virtual void OnDisabled()
    {
    }

    /// <summary>Runs only where <see cref="OnCreated"/> has run.</summary>
    protected internal virtual void OnDestroyed()
    {
    }

    /// <summary>
    /// The screen has another size or density: whoever has measured it measures again. At the start of the frame, when
    /// canvases and layouts have followed already. What isn't running then measures when it is enabled.
    /// </summary>
    protected internal virtual void OnScreenChanged()
    {
    }

    protected internal virtual void OnAppFocus(bool hasFocus)
    {
    }

    protected internal virtual void OnAppPaused(bool isPaused)
    {
    }

    protected internal virtual void OnAppQuit()
    {
    }
}
