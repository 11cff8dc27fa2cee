using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Programming;

namespace Tool.Samples;

/// <summary>Plays the open sample, and stops it.</summary>
internal static class RunButtons
{
    public static void Build(Transform panel, SampleShelf shelf, ICanvasHandling canvases)
    {
        var row = panel.Place("Run").TopRight(right: Sizes.Gap, top: Sizes.Gap).Row(Sizes.Tight).Hug();
        var stop = row.Button("Stop", Sign.Stop, Paints.Red).OnClick(Stop);
        row.Button("Play", Sign.Play, Paints.Green).OnClick(() => shelf.Project?.StartExecution());
        shelf.UnrestChanged += unrest => stop.Interactable = unrest != Unrest.None;

        // A program that is stopped on its play canvas can no longer lead back from there.
        void Stop()
        {
            shelf.Project?.StopExecution();
            canvases.SetCanvasVisibility(new CanvasVisibilitySettings(visible: false, CanvasType.Play), null);
            canvases.SetCanvasVisibility(new CanvasVisibilitySettings(visible: true, CanvasType.Programming), null);
        }
    }
}
