namespace Tool.Commands;

internal interface IToolCommand
{
    string Name { get; }

    /// <summary>What to write behind the name, for the list of commands.</summary>
    string Arguments { get; }

    string Summary { get; }

    /// <summary>Gives the exit code. Arguments that won't do raise an <see cref="ArgumentException"/>.</summary>
    int Run(string[] args);
}
