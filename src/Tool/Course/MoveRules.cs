using Newtonsoft.Json.Linq;
using Tool.Models;

namespace Tool.Course;

/// <summary>Refuses a program that would turn a part of its model further than it swings. A position that is worked out in the run passes.</summary>
internal sealed class MoveRules(Model model)
{
    /// <summary>How the types of the blocks begin that set a motor going.</summary>
    private static readonly (string Blocks, Drive Drive)[] Movers =
    [
        ("DrivebasePortASpeed", Drive.A),
        ("DrivebasePortBSpeed", Drive.B),
        ("DrivebaseBothSpeed", Drive.A),
        ("DrivebaseBothSpeed", Drive.B),
        ("EncMotorSpeed", Drive.Motor),
    ];

    public static bool GoesToPosition(string type) => type.EndsWith("SpeedPosition", StringComparison.Ordinal);

    /// <exception cref="FormatException">For the first such move.</exception>
    public void Enforce(IEnumerable<List<Card.Line>> programs)
    {
        foreach (var (line, strip) in programs.SelectMany(StripText.ReadAll))
        {
            if (StripText.BlocksIn(strip).SelectMany(Faults).FirstOrDefault() is { } fault)
                throw line.Fault(fault);
        }
    }

    private static string? Fault(JObject block, string type, Group group) => block["literalParams"]?.ElementAtOrDefault(1) switch
    {
        _ when !GoesToPosition(type) => $"\"{group.Name}\" can't go all the way round: move it to a position, not with {type}.",
        JValue { Value: double position } when !group.Reaches(group.AngleAt((float)position)) => $"\"{group.Name}\" doesn't swing as far as the position {position}.",
        _ => null,
    };

    private IEnumerable<string> Faults(JObject block) =>
        from mover in Movers
        let type = (string)block["operation"]!
        where type.StartsWith(mover.Blocks, StringComparison.Ordinal)
        from part in model.Groups.Values
        where part.Drive == mover.Drive && part.Swing is not null
        let fault = Fault(block, type, part)
        where fault is not null
        select fault;
}
