using Engine.Objects;
using Engine.Windows;
using Halix;
using StandIns;

namespace Desktop;

/// <summary>
/// Has the simulated hub lie beside the app like a real one: in sight wherever a program may drive it, and back from wherever
/// its user has put it when the app asks for it.
/// </summary>
/// <param name="plan">The place of its window at the start.</param>
internal sealed class HubBesideApp(SimulatedKit kit, WindowSystem system, WindowLoop loop, WindowPlan plan, WorldWindow app)
{
    private const double SecondsBetweenLooks = 0.5;

    private ConnectionFlowController? flow;
    private DynamicBriefingController? bubbles;
    private WorldWindow? window;
    private bool wasAskedFor;
    private double looksAt;

    private static bool IsOnCanvas => SceneChanger.Instance?.Current?.SceneType == EScene.CodeCanvas;

    /// <summary>For a hand on it or before it. Without one, a hub that is on and in reach connects by itself.</summary>
    private bool IsAskedFor
    {
        get
        {
            if (!IsOnCanvas)
                return false;
            if (ZIBHub.DeviceConnectionController.IsHardwareDialogOpen || Find(ref bubbles)?.IsAsking == true)
                return true;

            return Find(ref flow)?.Due.Task switch
            {
                ConnectionTask.Scan => !kit.Hub.IsOn || kit.Hub.State.Radio.IsOutOfReach,
                ConnectionTask.AskForPlug => true,
                _ => false,
            };
        }
    }

    public void Unpack()
    {
        kit.UnpackInWindow(system, loop, plan, KeepInSight);
        app.World.Phases.Input += BringBack;
    }

    private void KeepInSight(WorldWindow opened)
    {
        window = opened;
        opened.KeepInSight(app, () => IsOnCanvas);
    }

    private T? Find<T>(ref T? known) where T : Component => known = known.IsAlive() ? known : app.World.FindComponent<T>();

    /// <summary>Whoever puts it away while it is asked for has its rest until the next time.</summary>
    private void BringBack()
    {
        if (window is null or { IsClosed: false, HasOwnPlace: true })
        {
            wasAskedFor = true;
            return;
        }

        var now = app.World.Clock.Time;
        if (now < looksAt)
            return;

        looksAt = now + SecondsBetweenLooks;
        var (isAskedFor, before) = (IsAskedFor, wasAskedFor);
        wasAskedFor = isAskedFor;
        if (!isAskedFor || before)
            return;

        if (window.IsClosed)
            kit.OpenWindowAgain(system, loop, plan, KeepInSight);
        else
            window.Restore();
    }
}
