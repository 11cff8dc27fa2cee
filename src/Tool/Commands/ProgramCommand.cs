using Tool.Words;

namespace Tool.Commands;

/// <summary>Snaps blocks together without a canvas, and prints how they are joined, how much room they take and what kinds of values they need.</summary>
internal sealed class ProgramCommand : IToolCommand
{
    public string Name => "program";

    public string Arguments => "TYPE…";

    public string Summary => "snaps blocks into a strip and prints their points, sizes and flavours";

    public int Run(string[] args)
    {
        if (args.Length == 0)
            throw new ArgumentException("Which blocks? For example: program Start CountLoop [ TachoMotorSpeed speed=PlusOperator ]");

        using var app = new RunningApp();
        var strip = new StripBuilder();
        foreach (var arg in args)
            strip.Add(arg);
        foreach (var block in strip.Blocks)
            Console.WriteLine(BlockWords.Describe(block));
        return 0;
    }
}
