using Pivra.Ble.Messages;
using Pivra.Ble.Messages.Hub.Dynamics;
using static Pivra.Ble.Messages.Hub.Dynamics.PortOutputCommandSubCommandTypeEnum;

namespace Tool.Words;

/// <summary>What the payloads of the motor commands hold, each value with its number of bytes.</summary>
internal static class CommandWords
{
    private static readonly (string Name, int Size)[] Ending = [("max power", 1), ("end state", 1), ("profile", 1)];
    private static readonly (string Name, int Size)[] Speeds = [("speed 1", 1), ("speed 2", 1)];

    private static readonly Dictionary<PortOutputCommandSubCommandTypeEnum, (string Name, int Size)[]> Layouts = new()
    {
        [START_POWER_MOTOR_ONE_AND_TWO] = [("power 1", 1), ("power 2", 1)],
        [SET_ACC_TIME] = [("milliseconds", 2), ("profile", 1)],
        [SET_DEC_TIME] = [("milliseconds", 2), ("profile", 1)],
        [START_SPEED] = [("speed", 1), ("max power", 1), ("profile", 1)],
        [START_SPEED_MOTOR_ONE_AND_TWO] = [.. Speeds, ("max power", 1), ("profile", 1)],
        [SPEED_FOR_TIME] = [("milliseconds", 2), ("speed", 1), .. Ending],
        [SPEED_FOR_TIME_MOTOR_ONE_AND_TWO] = [("milliseconds", 2), .. Speeds, .. Ending],
        [START_SPEED_FOR_DEGREES] = [("degrees", 4), ("speed", 1), .. Ending],
        [START_SPEED_FOR_DEGREES_MOTOR_ONE_AND_TWO] = [("degrees", 4), .. Speeds, .. Ending],
        [START_SPEED_GOTO_ABSOLUTE_POSITION] = [("position", 4), ("speed", 1), .. Ending],
        [START_SPEED_GOTO_ABSOLUTE_POSITION_MOTOR_ONE_AND_TWO] =
            [("position 1", 4), ("position 2", 4), ("speed", 1), .. Ending],
        [PRESET_ENCODER_MOTOR_ONE_AND_TWO] = [("position 1", 4), ("position 2", 4)],
    };

    /// <summary>Nothing for a payload that isn't laid out as its sub-command wants it.</summary>
    public static List<(string Name, object Value)> Parameters(MessagePortOutputCommand command)
    {
        var parameters = new List<(string, object)>();
        if (!Layouts.TryGetValue(command.subCommand, out var layout)
            || layout.Sum(parameter => parameter.Size) != command.payload.Length)
            return parameters;

        var reader = new ByteReader(command.payload);
        foreach (var (name, size) in layout)
        {
            parameters.Add((name, size switch
            {
                1 => (sbyte)reader.ReadByte(),
                2 => reader.ReadUInt16(),
                _ => (int)reader.ReadUInt32(),
            }));
        }

        return parameters;
    }
}
