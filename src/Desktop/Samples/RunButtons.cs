/*
 * Puts a stop and a play button at the panel's upper right, whose clicks each read the shelf's
 * project anew, so that they act on the one open at that moment and do nothing while it is null.
 */
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Programming;

namespace Desktop.Samples;

/// <summary>Plays the open sample, and stops it.</summary>
internal static class RunButtons
{
    public static void Build(Transform panel, SampleShelf shelf)
    {
        var row = panel.Place("Run").TopRight(right: Sizes.Gap, top: Sizes.Gap).Row(Sizes.Tight).Hug();
        var stop = row.Button("Stop", Sign.Stop, Paints.Red).OnClick(() => shelf.Project?.StopExecution());
        row.Button("Play", Sign.Play, Paints.Green).OnClick(() => shelf.Project?.StartExecution());
        shelf.UnrestChanged += unrest => stop.Interactable = unrest != Unrest.None;
    }
}
