using Bluetooth.BlueZ;
using Engine.Platform;

namespace Desktop;

/// <summary>What the command line asks for. A new option is a property and a row of the table.</summary>
internal sealed class Options
{
    private static readonly Option[] Table =
    [
        new("--no-hub-window", "Leaves the simulated hub out of the window, and on.", options => options.ShowsHub = false),
        new("--bluetooth", "Drives real hubs over this machine's Bluetooth, in place of the simulated one. On Linux only.", options => (options.UsesBluetooth, options.ShowsHub) = (true, false)),
        new("--adapter", "NAME", "With --bluetooth: takes this adapter, such as hci1, instead of the first.", (options, name) => options.Radio = options.Radio with { Adapter = name }),
        new("--bus", "ADDRESS", "With --bluetooth: looks for BlueZ on this bus instead of the system's.", (options, bus) => options.Radio = options.Radio with { Bus = bus }),
        new("--dev", "Starts for developers: their panel, a frame counter, the log under left Ctrl and L.", options => options.IsForDevelopers = true),
        new("--levels", "With --dev: leads to a list of all activities in place of the lobby.", options => options.ShowsLevels = true),
        new("--services", "With --dev: shows the online services, and has switches for those that stand in.", options => options.ShowsServices = true),
        new("--centre", "With --dev: starts a connection centre alone, with several simulated hubs.", options => options.ShowsCenter = true),
        new("--data", "FOLDER", "Keeps the app's data there, so that a second window is a second device.", (options, folder) => options.DataFolder = folder),
        new("--help", "Tells these options.", options => options.AsksForHelp = true),
    ];

    /// <exception cref="CannotStartException">An argument is no option.</exception>
    public Options(string[] arguments)
    {
        var left = new Queue<string>(arguments);
        while (left.TryDequeue(out var argument))
        {
            var option = Array.Find(Table, option => option.Name == argument)
                ?? throw new CannotStartException($"There is no option \"{argument}\": --help tells which there are.");
            if (option.Value.Length > 0 && left.Count == 0)
                throw new CannotStartException($"{option.Name} needs a {option.Value} behind it.");
            option.Choose(this, option.Value.Length > 0 ? left.Dequeue() : "");
        }

        if ((ShowsServices || ShowsLevels || ShowsCenter) && !IsForDevelopers)
            throw new CannotStartException($"{(ShowsServices ? "--services" : ShowsLevels ? "--levels" : "--centre")} is for developers: give --dev with it.");
        if (UsesBluetooth && !OperatingSystem.IsLinux())
            throw new CannotStartException("--bluetooth reaches real hubs only on Linux: leave it out, and a simulated hub takes their place.");
        if (!UsesBluetooth && Radio != new BlueZSettings())
            throw new CannotStartException("--adapter and --bus are for real hubs: give --bluetooth with them.");
    }

    public static string Help => string.Join('\n', ["Options:", .. Table.Select(option => $"  {option.Name + " " + option.Value,-18} {option.Meaning}")]);

    public bool ShowsHub { get; private set; } = true;

    public bool UsesBluetooth { get; private set; }

    public BlueZSettings Radio { get; private set; } = new();

    public bool IsForDevelopers { get; private set; }

    public bool ShowsServices { get; private set; }

    public bool ShowsLevels { get; private set; }

    public bool ShowsCenter { get; private set; }

    /// <summary>Null for the user's usual one.</summary>
    public string? DataFolder { get; private set; }

    public bool AsksForHelp { get; private set; }

    /// <param name="Value">What the help calls the argument that follows it; empty when none does.</param>
    private sealed record Option(string Name, string Value, string Meaning, Action<Options, string> Choose)
    {
        public Option(string name, string meaning, Action<Options> choose)
            : this(name, "", meaning, (options, _) => choose(options))
        {
        }
    }
}
