using System.Globalization;

namespace KivoDeviceSDK;

/// <summary>A reading of one mode, with a number for each of its data sets.</summary>
public sealed class KivoValue(
    int mode, string modeName, float[] rawValues, float[]? pctValues, float[]? siValues, byte[] rawData)
{
    public int Mode { get; } = mode;

    public string ModeName { get; } = modeName;

    /// <summary>As received.</summary>
    public float[] RawValues { get; } = rawValues;

    /// <summary>In percent, or none for a mode without a range.</summary>
    public float[]? PctValues { get; } = pctValues;

    /// <summary>In SI units, or none for a mode without a range.</summary>
    public float[]? SIValues { get; } = siValues;

    /// <summary>The bytes from which the reading was taken.</summary>
    public byte[] RawData { get; } = rawData;

    public override string ToString() =>
        $"[KivoValue: Mode:{Mode}, ModeName={ModeName}, "
        + $"RawValues={RawValues}, PctValues={PctValues}, SIValues={SIValues}]";

    public string RawValuesToString() =>
        string.Join(", ", RawValues.Select(value => value.ToString(CultureInfo.InvariantCulture)));
}
