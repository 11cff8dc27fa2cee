using Engine.Drawing.Texts;
using Engine.Files;
using Engine.Objects;
using Engine.Ui.Layouts;
using Programming;
using Programming.Persistence;

namespace Desktop.Workbench;

/// <summary>Plays the sample projects on the first hub in reach, and tells each block that starts.</summary>
internal sealed class ProgramCard(Kit kit)
{
    private const int LinesShown = 16;

    private readonly Queue<string> lines = [];

    public void Build(Transform parent)
    {
        var card = kit.Card(parent, "Programs", share: 1.4f);
        foreach (var pair in Directory.GetDirectories(Folders.Shipped("samples")).Order().Chunk(2))
        {
            var row = kit.Row(card);
            foreach (var project in pair)
                kit.Button(row, Path.GetFileName(project), Kit.Green).Clicked += () => Play(project);
        }

        var stop = kit.Button(kit.Row(card), "Stop", Kit.Red);
        stop.Clicked += ExecutionManager.Instance.GlobalStop;
        stop.Interactable = false;
        ExecutionEngine.Instance.RegisterExecutionStatusChangedAction((_, isRunning) => stop.Interactable = isRunning);

        var hub = kit.Text(card, "", 13);
        card.Object.AddComponent<HubConnection>(connection =>
        {
            connection.StateChanged += state => hub.Text = state;
            connection.Switch();
        });

        var text = kit.Text(card, "", 13);
        text.Style = text.Style with { Vertical = VerticalAlignment.Top };
        text.Object.AddComponent<LayoutElement>(made => made.FlexibleHeight = 1);
        _ = new BlockTrace(line =>
        {
            lines.Enqueue(line);
            if (lines.Count > LinesShown)
                lines.Dequeue();
            text.Text = string.Join('\n', lines);
        });
    }

    private void Play(string path)
    {
        ExecutionManager.Instance.GlobalStop();
        lines.Clear();
        var project = PersistenceManager.Instance.LoadProject(
            new ProjectFolder(path, SaveStrategy.NeverSave), allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
        BareCanvas.Open(project);
        CanvasHandler.Instance.RunAllBlockVisitors(project);
        ExecutionManager.Instance.GlobalStart();
    }
}
