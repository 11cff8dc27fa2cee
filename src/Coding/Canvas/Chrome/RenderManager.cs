using System.Collections;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Switches the coding component's canvases on while a project is open: those on its layers that were there at its start.</summary>
public sealed class RenderManager : Component, IManager
{
    /// <summary>These come and go by themselves.</summary>
    private static readonly string[] CanvasesToIgnore = [UIBlockWidgetPanel.CanvasName, "DevelopmentSettingsCanvas", "BigLibCanvas"];

    private static readonly ClassWide<RenderManager?> Registered = new();

    private List<Canvas> zibCanvases = [];
    private int togglesAskedFor;

    /// <summary>None until it has been initialised.</summary>
    public static RenderManager? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle)
    {
        zibCanvases = World.FindComponents<Canvas>().FindAll(IsSwitchedHere);
        ToggleCanvases(false);
        Registered.Value = this;
    }

    public void TearDown() => zibCanvases = [];

    public void ToggleCanvases(bool enable) => StartRoutine(DelayedToggle(enable));

    /// <summary>Switches on at once, but off only after this frame's end, at which the last thumbnail is taken. The latest wish counts.</summary>
    public IEnumerator DelayedToggle(bool enable)
    {
        var toggle = ++togglesAskedFor;
        if (!enable)
        {
            yield return Pause.EndOfFrame;
            yield return null;
        }

        if (toggle != togglesAskedFor)
            yield break;

        foreach (var canvas in zibCanvases.Where(canvas => canvas.IsAlive()))
            canvas.Enabled = enable;
    }

    private bool IsSwitchedHere(Canvas canvas) => World.Layers[canvas.Object.Layer].StartsWith(LayerManager.LayerPrefix, StringComparison.Ordinal)
        && !CanvasesToIgnore.Contains(canvas.Object.Name);
}
