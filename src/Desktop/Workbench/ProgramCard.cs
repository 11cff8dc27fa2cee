/*
 * Builds a card that runs the shipped sample projects and shows the hub's state and a trace of
 * what runs. Build makes the buttons and connects them, the connection and the trace to their
 * callbacks. A tap on a project calls Play, which stops the present run before it loads, opens and
 * starts the next.
 */
using Cardboard;
using Engine.Files;
using Engine.Objects;
using Engine.Ui.Building;
using Programming;
using Programming.Persistence;

namespace Desktop.Workbench;

/// <summary>Plays the sample projects on the first hub in reach, and tells each block that starts.</summary>
internal sealed class ProgramCard
{
    private const int LinesShown = 16;

    private readonly Queue<string> lines = [];

    public void Build(Transform parent)
    {
        var card = parent.Card("Programs", share: 1.4f);
        // Sorted by path and set two to a row; with an odd number the last row has one button.
        foreach (var pair in Directory.GetDirectories(Folders.Shipped("samples")).Order().Chunk(2))
        {
            var row = card.Pair();
            foreach (var project in pair)
                row.Action(Path.GetFileName(project), Paints.Green).Clicked += () => Play(project);
        }

        var stop = card.Action("Stop", Paints.Red);
        stop.Clicked += ExecutionManager.Instance.GlobalStop;
        stop.Interactable = false;
        ExecutionEngine.Instance.RegisterExecutionStatusChangedAction((_, isRunning) => stop.Interactable = isRunning);

        var hub = card.Note();
        card.Object.AddComponent<HubConnection>(connection =>
        {
            // Subscribed before Switch, so that a state reported during that call already reaches
            // the note.
            connection.StateChanged += state => hub.Text = state;
            connection.Switch();
        });

        var text = card.Text("Trace", "", Letters.Small.OfSize(13).FromTop).GrowHigh();
        _ = new BlockTrace(line =>
        {
            lines.Enqueue(line);
            // The 17th line pushes out the first, so 16 at most are shown.
            if (lines.Count > LinesShown)
                lines.Dequeue();
            text.Text = string.Join('\n', lines);
        });
    }

    private void Play(string path)
    {
        ExecutionManager.Instance.GlobalStop();
        // Empties only the queue; the text on the card changes with the next traced line.
        lines.Clear();
        var project = PersistenceManager.Instance.LoadProject(
            new ProjectFolder(path, SaveStrategy.NeverSave), allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
        BareCanvas.Open(project);
        CanvasHandler.Instance.RunAllBlockVisitors(project);
        ExecutionManager.Instance.GlobalStart();
    }
}
