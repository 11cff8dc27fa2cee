using Engine.Platform;

namespace Desktop;

/// <summary>What the command line asks for. A new option is a property and a row of the table.</summary>
internal sealed class Options
{
    private static readonly Option[] Table =
    [
        new("--no-hub-window", "Leaves out the window of the simulated hub.", options => options.HasHubWindow = false),
        new("--dev", "Starts for developers: their features, a frame counter, the log under left Ctrl and L.", options => options.IsForDevelopers = true),
        new("--workbench", "Shows the engine's pictures and controls.", options => options.ShowsWorkbench = true),
        new("--help", "Tells these options.", options => options.AsksForHelp = true),
    ];

    /// <exception cref="CannotStartException">An argument is no option.</exception>
    public Options(string[] arguments)
    {
        foreach (var argument in arguments)
        {
            var option = Array.Find(Table, option => option.Name == argument)
                ?? throw new CannotStartException($"There is no option \"{argument}\": --help tells which there are.");
            option.Choose(this);
        }
    }

    public static string Help => string.Join('\n', ["Options:", .. Table.Select(option => $"  {option.Name,-18} {option.Meaning}")]);

    public bool HasHubWindow { get; private set; } = true;

    public bool IsForDevelopers { get; private set; }

    public bool ShowsWorkbench { get; private set; }

    public bool AsksForHelp { get; private set; }

    private sealed record Option(string Name, string Meaning, Action<Options> Choose);
}
