using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Programming;

namespace Desktop.Samples;

/// <summary>Plays the program, stops it, and brings all blocks into view.</summary>
internal static class RunButtons
{
    public static void Build(Transform panel)
    {
        var row = panel.Place("Run").TopRight(right: Sizes.Gap, top: Sizes.Gap).Row(Sizes.Tight).Hug();
        row.Button("Fit", Sign.Fit).OnClick(() => CameraManager.Instance.ZoomToFit());
        var stop = row.Button("Stop", Sign.Stop, Paints.Red).OnClick(ExecutionManager.Instance.GlobalStop);
        row.Button("Play", Sign.Play, Paints.Green).OnClick(ExecutionManager.Instance.GlobalStart);

        stop.Interactable = false;
        ExecutionEngine.Instance.RegisterExecutionStatusChangedAction((_, isRunning) => stop.Interactable = isRunning);
    }
}
