/*
 * Invents a random reading for a kind of device and a mode. MakeValue looks up the name, range and
 * number of values in a fixed table, falls back to a default entry for pairs that aren't listed,
 * and keeps nothing between calls, so two readings in a row are unrelated.
 */
using KivoDeviceSDK;
using Pivra;
using static KivoDeviceSDK.IOType;

namespace Programming;

/// <summary>Makes readings up, so that programs can be tried without a hub.</summary>
internal sealed class MockKivoValues
{
    private static readonly ModeInfo DefaultModeInfo = new("mock-default", 0, 100);

    /// <summary>
    /// Max has to stay above zero, because MakeValue divides by it to get the percentage.
    /// </summary>
    private static readonly Dictionary<(IOType, int Mode), ModeInfo> ModeInfos = new()
    {
        [(JovIOTypeMotorWithTacho, 0)] = new("power", 0, 100),
        [(JovIOTypeMotorWithTacho, 1)] = new("speed", -100, 100),
        [(JovIOTypeMotorWithTacho, 2)] = new("position", -9999.9f, 9999.9f),
        [(JovIOTypeMotor, 0)] = new("speed", 0, 100),
        [(JovIOTypeMotor, 1)] = new("speed", -100, 100),
        [(JovIOTypeMotor, 2)] = new("position", 0, 360),
        [(JovIOTypeInternalMotorWithTacho, 0)] = new("power", 0, 100),
        [(JovIOTypeInternalMotorWithTacho, 1)] = new("speed", -100, 100),
        [(JovIOTypeInternalMotorWithTacho, 2)] = new("position", 0, 360),
        [(JovIOTypeInternalTiltSensorThreeAxis, 0)] = new("angle", -90, 90, DataSets: 2),
        [(JovIOTypeInternalTiltSensorThreeAxis, 1)] = new("tilt", 0, 360),
        [(JovIOTypeInternalTiltSensorThreeAxis, 2)] = new("orientation", 0, 360),
        [(JovIOTypeInternalTiltSensorThreeAxis, 3)] = new("impact", 0, 100),
        [(JovIOTypeTiltSensor, 0)] = new("angle", -90, 90, DataSets: 2),
        [(JovIOTypeTiltSensor, 1)] = new("tilt", 0, 10),
        [(JovIOTypeTiltSensor, 2)] = new("crash", 0, 100),
        [(JovIOTypeVisionSensor, 8)] = new("special", 0, 10, DataSets: 2),
        [(JovIOTypeMotionSensor, 0)] = new("detect", 0, 10),
    };

    public KivoValue MakeValue(IOType ioType, int mode)
    {
        var info = ModeInfos.GetValueOrDefault((ioType, mode), DefaultModeInfo);
        var random = App.World.Random;
        var values = new float[info.DataSets];
        // The upper bound is left out and fractions are cut off: 0 to 100 gives whole numbers from
        // 0 to 99.
        for (var i = 0; i < values.Length; i++)
            values[i] = random.Next((int)info.Min, (int)info.Max);

        var rawData = new byte[info.DataSets];
        random.NextBytes(rawData);
        // The percentage is relative to Max alone, so with a range of -90 to 90 a value of -45
        // becomes -50.
        return new KivoValue(mode, info.Name, values, Array.ConvertAll(values, value => value / info.Max * 100), values, rawData);
    }

    private sealed record ModeInfo(string Name, float Min, float Max, int DataSets = 1);
}
