/*
 * Picks a command by exact name and turns its outcome into an exit code. Expected failures become
 * a message and the code 1; any other exception passes through.
 */
using Engine.Platform;
using Tool.Commands;

namespace Tool;

/// <summary>Runs the command that the first argument names, or tells which there are.</summary>
internal sealed class CommandLine(params IToolCommand[] commands)
{
    public int Run(string[] args)
    {
        // Without arguments the name sought is null, no command matches and the list is shown.
        var command = commands.FirstOrDefault(command => command.Name == args.FirstOrDefault());
        if (command is null)
            return ShowCommands();

        try
        {
            // The command gets only what follows its name.
            return command.Run(args[1..]);
        }
        catch (Exception error) when (error is ArgumentException or FormatException or CannotStartException)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    private int ShowCommands()
    {
        Console.Error.WriteLine("Commands:");
        foreach (var command in commands)
            Console.Error.WriteLine($"  {command.Name + " " + command.Arguments,-16} {command.Summary}");
        return 1;
    }
}
