using Journey;

namespace Speed;

/// <summary>Opens and leaves an activity of each of five models, round after round. Nobody collects garbage for it: resident memory is read as it is.</summary>
internal sealed class MemoryRounds(Runs runs, int rounds)
{
    public const int Usual = 10;

    private static readonly (string Model, int? Theme, int Activity)[] Activities =
        [("Halixo", 10, 11), ("Cat", 210, 211), ("Guitar", 310, 311), ("Factory", 410, 411), ("GettingStarted", null, FirstDay.Activity)];

    public void Measure(Table table) => runs.Play("The rounds", child =>
    {
        child.Arrive();
        child.TapBesideHub("Port D/Motor");
        var resident = new List<double>();
        for (var round = 1; round <= rounds; round++)
        {
            foreach (var (model, theme, activity) in Activities)
                Visit(child, model, theme, activity);
            child.Find(Ways.MenuBack);
            resident.Add(Report(child.App, round));
        }

        table.Add($"growth of memory from round 1 to round {rounds}", resident[^1] - resident[0], limit: 10, "MB");
    });

    private static void Visit(Child child, string model, int? theme, int activity)
    {
        child.CloseMenu();
        child.Choose(model);
        if (theme is not null)
            child.Tap($"Theme {theme}");
        child.Open(activity);
        if (child.App.Ask("station") == "BuildingInstructions")
            child.SkipInstructions();
        child.Connect();
        if (child.App.Ask("station") == "SpecialSetup")
            child.Tap("SpecialSetup/Done");
        child.Leave();
    }

    private static double Report(RunningApp app, int round)
    {
        var heap = Runs.AskMegabytes(app, "heap");
        app.Process.Refresh();
        var resident = Runs.Megabytes(app.Process.WorkingSet64);
        Console.WriteLine($"  round {round,2}: {resident:F1} MB resident; the last collection left {heap[0]:F1} MB of objects in {heap[1]:F1} MB of heap");
        return resident;
    }
}
