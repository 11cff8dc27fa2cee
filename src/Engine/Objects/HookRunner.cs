/*
 * Decides when component hooks run and passes them through Call, which logs an exception so that
 * the caller carries on. During Build, added things are only gathered in built and builtLoose;
 * when the outermost Build ends, WakeBuilt collects them and Wake creates and then enables them.
 * Enable enters a running component in the hook lists that RunFirstUpdates, RunUpdates and
 * RunLateUpdates walk. Disable only clears IsRunning and tells the lists, which drop the component
 * before their next run. Hooks may build, switch or destroy things, so Create and Enable test the
 * component's state again.
 */
namespace Engine.Objects;

/// <summary>
/// Calls the components' hooks in their order. A component is created, then enabled, then gets its first update;
/// when many are made together, each of these steps is done for all before the next begins.
/// </summary>
internal sealed class HookRunner
{
    private static readonly Action<Component> Created = component => component.OnCreated();
    private static readonly Action<Component> Enabled = component => component.OnEnabled();
    private static readonly Action<Component> Disabled = component => component.OnDisabled();
    private static readonly Action<Component> Destroyed = component => component.OnDestroyed();

    private readonly World world;
    private readonly HookList firstUpdates;
    private readonly HookList updates;
    private readonly HookList lateUpdates;
    private readonly Action<Component> firstUpdate;
    private readonly Action<Component> update;
    private readonly Action<Component> lateUpdate;
    private readonly List<EngineObject> built = [];
    /// <summary>
    /// Components to wake after the build whose objects were not made in it.
    /// </summary>
    private readonly List<Component> builtLoose = [];
    private int buildDepth;

    /// <summary>Spares a list for each thing that is built. Hooks that build more get one of their own.</summary>
    private List<Component>? idle = [];

    public HookRunner(World world)
    {
        this.world = world;
        firstUpdates = new HookList(this, HookFlags.FirstUpdate);
        updates = new HookList(this, HookFlags.Update);
        lateUpdates = new HookList(this, HookFlags.LateUpdate);
        firstUpdate = FirstUpdate;
        // A component enabled after RunFirstUpdates is already listed here, so it is passed over
        // until its first update has run.
        update = component =>
        {
            if (component.HasStarted)
                component.OnUpdate();
        };
        lateUpdate = component =>
        {
            if (component.HasStarted)
                component.OnLateUpdate();
        };
    }

    public bool IsBuilding => buildDepth > 0;

    /// <summary>Changes when objects that already stood in the tree have changed their order.</summary>
    public int TreeVersion { get; private set; }

    /// <summary>
    /// Drains rather than walks once, so a component enabled by another's first update still gets
    /// its own in this call.
    /// </summary>
    public void RunFirstUpdates() => firstUpdates.Drain(firstUpdate);

    public void RunUpdates() => updates.Run(update);

    public void RunLateUpdates() => lateUpdates.Run(lateUpdate);

    /// <summary>Makes a whole tree before any of its hooks runs; then wakes it. When making fails, nothing is left of it.</summary>
    public void Build(Action make)
    {
        // The counts mark where this build began, so a failing nested build takes back only its
        // own share and leaves the outer one's.
        var (builtBefore, looseBefore) = (built.Count, builtLoose.Count);
        buildDepth++;
        try
        {
            make();
        }
        catch
        {
            Discard(builtBefore, looseBefore);
            throw;
        }
        finally
        {
            // Lowered before waking, so hooks that build something start an outermost build of
            // their own.
            buildDepth--;
        }

        if (buildDepth == 0)
            WakeBuilt();
    }

    public void Added(EngineObject made)
    {
        if (!IsBuilding)
            return;
        made.IsInBuild = true;
        built.Add(made);
    }

    public void Added(Component component)
    {
        if (IsBuilding)
        {
            // Components on objects of this build are found later by walking the tree; only those
            // on older objects must be listed.
            if (!component.Object.IsInBuild)
                builtLoose.Add(component);
            return;
        }

        if (!component.Object.ActiveInHierarchy)
            return;
        Create(component);
        Enable(component);
    }

    /// <summary>
    /// A new number no longer matches what the hook lists were sorted for, so they sort again
    /// before their next run.
    /// </summary>
    public void TreeChanged() => TreeVersion++;

    public void EnabledChanged(Component component)
    {
        if (component.Enabled)
            Enable(component);
        else
            Disable(component);
    }

    public void ActivityChanged(EngineObject changed)
    {
        // ActiveInHierarchy is stored, not computed. A switched-on object below an inactive parent
        // gives true && false, so it stays inactive and no hook runs; a root depends on its own
        // switch alone.
        var isActive = changed.ActiveSelf && (changed.Parent?.ActiveInHierarchy ?? true);
        if (isActive == changed.ActiveInHierarchy)
            return;

        var affected = new List<Component>();
        SpreadActivity(changed, isActive, affected);
        // Waking waits for the end of the build, while putting to sleep happens at once. Objects
        // in the build are left out because Collect will reach them.
        if (IsBuilding && isActive)
        {
            builtLoose.AddRange(affected.Where(component => !component.Object.IsInBuild));
            return;
        }

        if (isActive)
            Wake(affected);
        else
            PutToSleep(affected);
    }

    /// <summary>The last hooks of everything in a tree, while all of it still answers.</summary>
    public void TakeLeave(List<Component> leaving)
    {
        foreach (var component in leaving)
            Disable(component);
        foreach (var component in leaving)
        {
            world.Routines.StopAll(component);
            // Only what was created gets the destroyed hook; a component that was never active
            // leaves silently.
            if (component.IsCreated)
                Call(Destroyed, component);
        }

        // The last hooks may have started others.
        foreach (var component in leaving)
            world.Routines.StopAll(component);
    }

    /// <summary>An exception in one hook ends that call only.</summary>
    public void Call(Action<Component> hook, Component component)
    {
        try
        {
            hook(component);
        }
        catch (Exception error)
        {
            world.Log.Write(error);
        }
    }

    private static void SpreadActivity(EngineObject place, bool isActive, List<Component> affected)
    {
        place.ActiveInHierarchy = isActive;
        affected.AddRange(place.AllComponents);
        foreach (var child in place.Transform.Children)
        {
            // A child switched off itself was inactive before and stays so, and with it all below
            // it.
            if (child.Object.ActiveSelf)
                SpreadActivity(child.Object, isActive, affected);
        }
    }

    private static void Collect(EngineObject place, List<Component> found)
    {
        // The mark is cleared on inactive objects too; their components are created when
        // ActivityChanged first finds them active.
        place.IsInBuild = false;
        if (place.ActiveInHierarchy)
            found.AddRange(place.AllComponents);
        foreach (var child in place.Transform.Children)
            Collect(child.Object, found);
    }

    private void WakeBuilt()
    {
        if (built.Count == 0 && builtLoose.Count == 0)
            return;

        var woken = idle ?? [];
        idle = null;
        foreach (var made in built)
        {
            // Starts only at the tops of built trees. With a new parent and child, collecting the
            // parent clears both marks, so the child is skipped at its own turn; if the child
            // comes first, its marked parent holds it back.
            if (made.IsInBuild && made.Parent is not { IsInBuild: true })
                Collect(made, woken);
        }

        woken.AddRange(builtLoose);
        // Emptied before waking, because the hooks may build again and fill both lists anew.
        built.Clear();
        builtLoose.Clear();
        Wake(woken);
        woken.Clear();
        idle = woken;
    }

    /// <summary>Takes back what has been made since there was this much.</summary>
    private void Discard(int builtBefore, int looseBefore)
    {
        // If 3 objects stood in the list before and 5 do now, those at 3 and 4 are destroyed and
        // then dropped.
        for (var i = builtBefore; i < built.Count; i++)
            world.DestroyNow(built[i]);
        built.RemoveRange(builtBefore, built.Count - builtBefore);
        builtLoose.RemoveRange(looseBefore, builtLoose.Count - looseBefore);
    }

    private void Wake(List<Component> woken)
    {
        foreach (var component in woken)
            Create(component);
        foreach (var component in woken)
            Enable(component);
    }

    /// <summary>Passes over what a hook has woken again meanwhile.</summary>
    private void PutToSleep(List<Component> asleep)
    {
        foreach (var component in asleep)
        {
            if (!component.Object.ActiveInHierarchy)
                Disable(component);
        }

        // Stopping comes after all disabled hooks, so routines those hooks started are ended as
        // well.
        foreach (var component in asleep)
        {
            if (!component.Object.ActiveInHierarchy)
                world.Routines.StopAll(component);
        }
    }

    private void Create(Component component)
    {
        if (component.IsCreated || !component.IsAlive() || !component.Object.ActiveInHierarchy)
            return;
        // Set before the call, so a hook that leads back here can't run twice, and one that throws
        // still counts as created.
        component.IsCreated = true;
        Call(Created, component);
    }

    private void Enable(Component component)
    {
        // A component that Create passed over is not enabled either, which keeps the created hook
        // ahead of the enabled one.
        if (component.IsRunning || !component.IsCreated || !component.IsAlive() || !component.IsActiveAndEnabled)
            return;

        // Running and listed before the hook is called, so a hook that switches its own component
        // off goes through Disable in full.
        component.IsRunning = true;
        var kind = component.Kind;
        if (kind.HasAnyUpdate && !component.HasStarted)
            firstUpdates.Add(component);
        if (kind.HasUpdate)
            updates.Add(component);
        if (kind.HasLateUpdate)
            lateUpdates.Add(component);
        Call(Enabled, component);
    }

    private void Disable(Component component)
    {
        if (!component.IsRunning)
            return;

        // The lists read this flag: a run in progress passes the component over at once, and the
        // next tidying removes it.
        component.IsRunning = false;
        var kind = component.Kind;
        if (kind.HasAnyUpdate && !component.HasStarted)
            firstUpdates.Remove();
        if (kind.HasUpdate)
            updates.Remove();
        if (kind.HasLateUpdate)
            lateUpdates.Remove();
        Call(Disabled, component);
    }

    private void FirstUpdate(Component component)
    {
        // A component switched off and on during a drain can be handed out twice; HasStarted stops
        // the second call. A condemned one never starts here, so it gets no updates.
        if (component.HasStarted || component.IsCondemned || component.Object.IsCondemnedInHierarchy)
            return;
        // Set first, so an exception in the hook neither repeats it nor holds back later updates.
        component.HasStarted = true;
        component.OnFirstUpdate();
    }
}
