using System.Numerics;
using Engine.Objects;
using Engine.Ui;

namespace Engine.Input.Events;

/// <summary>
/// Brings pointers and keys to objects as events. A world has one at a time: that which was enabled last. Switched
/// off, it ends the presses and drags in progress.
/// </summary>
[Needs(typeof(PointerInputModule))]
public sealed class EventSystem : Component
{
    private readonly List<PointerEventData> pointers = [];
    private readonly List<Hit> hits = [];
    private bool isStepping;
    private bool mustEndAll;

    /// <summary>How many pixels a pressed pointer moves before it drags.</summary>
    [Authored]
    public float DragThreshold { get; set; } = 10;

    /// <summary>The object that keys act on.</summary>
    public EngineObject? Selected
    {
        get => field.IsAlive() ? field : null;
        private set;
    }

    private PointerSteps Steps => field ??= new PointerSteps(this);

    public void Select(EngineObject? selected)
    {
        var left = Selected;
        if (selected == left)
            return;

        Selected = selected;
        EventKinds.Deselect.Send(left, new EventData(this));
        if (Selected == selected)
            EventKinds.Select.Send(selected, new EventData(this));
    }

    /// <summary>Ends the presses and drags in progress, but none that comes later. Called by a handler, it does so after that pointer's turn.</summary>
    public void EndPresses()
    {
        if (isStepping)
            mustEndAll = true;
        else
            EndAll();
    }

    internal void RunFrame()
    {
        pointers.RemoveAll(static pointer => pointer.IsGone);
        if (IsActiveAndEnabled)
            FindModule()?.Process();
    }

    internal Hit? FindHit(Vector2 screenPoint)
    {
        hits.Clear();
        World.Views.FindHits(screenPoint, hits);
        return hits.Count > 0 ? hits[0] : null;
    }

    internal PointerEventData PointerOf(int id, Vector2 position)
    {
        foreach (var known in pointers)
        {
            if (known.PointerId == id)
                return known;
        }

        var pointer = new PointerEventData(this) { PointerId = id, Position = position };
        pointers.Add(pointer);
        return pointer;
    }

    /// <summary>Something that covers the world has got a click. What it leaves behind is spared the rest of a double click.</summary>
    internal void MissClick(Vector2 position) => Steps.MissClick(position);

    /// <summary>Gives a pointer its turn in this frame.</summary>
    internal void Step(PointerEventData pointer, in PointerReading reading)
    {
        if (!IsActiveAndEnabled)
            return;

        isStepping = true;
        try
        {
            Steps.Run(pointer, reading);
        }
        finally
        {
            isStepping = false;
        }

        if (mustEndAll)
            EndAll();
    }

    protected internal override void OnEnabled()
    {
        if (World.Input.EventSystem is { } before && before != this)
            before.OnDisabled();
        World.Input.EventSystem = this;
    }

    protected internal override void OnDisabled() => EndPresses();

    protected internal override void OnDestroyed()
    {
        if (World.Input.EventSystem == this)
            World.Input.EventSystem = World.FindComponents<EventSystem>().Find(other => other != this && other.Enabled);
    }

    private void EndAll()
    {
        mustEndAll = false;
        foreach (var pointer in pointers.ToArray())
            Steps.Cancel(pointer);
        pointers.Clear();
    }

    /// <summary>A module that was added later stands in for those before it.</summary>
    private PointerInputModule? FindModule()
    {
        for (var i = Object.AllComponents.Count - 1; i >= 0; i--)
        {
            if (Object.AllComponents[i] is PointerInputModule { Enabled: true, IsCondemned: false } module)
                return module;
        }

        return null;
    }
}
