/*
 * Lists the shipped sample folders and keeps the index of the open one. Build makes the row of
 * buttons and starts a routine that opens the sample named by First after a frame's end. The
 * buttons and that routine all go through the local Open, which wraps the index, loads the
 * project, gives it to the canvas and then shows its name.
 */
using System.Collections;
using Cardboard;
using Engine.Files;
using Engine.Objects;
using Engine.Routines;
using Engine.Ui;
using Engine.Ui.Building;
using Programming;
using Programming.Persistence;

namespace Desktop.Samples;

/// <summary>Names the open sample project, and leafs through all of them.</summary>
internal sealed class SampleShelf
{
    private const string First = "SweetSorter";

    private readonly string[] samples = [.. Directory.GetDirectories(Folders.Shipped("samples")).Order()];

    private Label name = null!;
    private int open;

    public void Build(Transform panel)
    {
        var row = panel.Place("Samples").TopLeft(left: Sizes.Gap, top: Sizes.Gap).Row(Sizes.Tight).Hug();
        row.Button("Previous", Sign.Previous).OnClick(() => Open(open - 1));
        name = row.Paper("Note").Sized(width: 200, height: Sizes.Button - 4).Text("Name", "", Letters.Caption).Inset(Sizes.Tight);
        row.Button("Next", Sign.Next).OnClick(() => Open(open + 1));
        panel.World.Runner.StartRoutine(OpenFirst());

        // The table is there at once; the blocks follow when it has been seen.
        IEnumerator OpenFirst()
        {
            yield return Pause.EndOfFrame;
            // Without such a folder FindIndex gives -1, which Open wraps to the last sample.
            Open(Array.FindIndex(samples, sample => Path.GetFileName(sample) == First));
        }

        void Open(int index)
        {
            // With 5 samples, -1 becomes 4 and 5 becomes 0. At least one folder must exist, as a
            // remainder by zero throws.
            open = (index + samples.Length) % samples.Length;
            var project = PersistenceManager.Instance.LoadProject(
                new ProjectFolder(samples[open], SaveStrategy.NeverSave), allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
            CanvasHandler.Instance.LoadProject(project, paletteContent: null, new DefaultPersistence(), resourceScope: null, PaletteLevel.LevelNotSet);
            name.Text = project.metaData?.name ?? "";
        }
    }
}
