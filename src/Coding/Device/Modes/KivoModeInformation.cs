/*
 * Holds the name, number, value ranges and data format of one mode, and converts raw readings into
 * percent or SI values. Both conversions go through ConvertRaw, which maps the raw range linearly
 * onto the target range and clamps the result. The nested Builder gathers the same values one at a
 * time, and its Build passes them to the constructor. The properties stay settable afterwards, and
 * each conversion uses the ranges as they are at the time of the call.
 */
namespace KivoDeviceSDK;

/// <summary>One mode of an IO device, as the hub describes it.</summary>
public sealed class KivoModeInformation(
    string name,
    int number,
    float minRaw,
    float maxRaw,
    float minPct,
    float maxPct,
    float minSI,
    float maxSI,
    string symbol,
    uint valueFormatDataSetCount,
    KivoModeInformationValueFormatType valueFormatDataSetType,
    uint valueFormatFigures,
    uint valueFormatDecimals,
    uint valueDataLength,
    uint valueDataSetSize)
{
    public string Name { get; set; } = name;

    public int Number { get; set; } = number;

    public float MinRaw { get; set; } = minRaw;

    public float MaxRaw { get; set; } = maxRaw;

    public float MinPct { get; set; } = minPct;

    public float MaxPct { get; set; } = maxPct;

    public float MinSI { get; set; } = minSI;

    public float MaxSI { get; set; } = maxSI;

    /// <summary>The SI unit.</summary>
    public string Symbol { get; set; } = symbol;

    /// <summary>How many numbers make a reading.</summary>
    public uint ValueFormatDataSetCount { get; set; } = valueFormatDataSetCount;

    public KivoModeInformationValueFormatType ValueFormatDataSetType { get; set; } = valueFormatDataSetType;

    /// <summary>How many figures a display should show.</summary>
    public uint ValueFormatFigures { get; set; } = valueFormatFigures;

    /// <summary>How many of them after the point.</summary>
    public uint ValueFormatDecimals { get; set; } = valueFormatDecimals;

    /// <summary>The bytes of a whole reading.</summary>
    public uint ValueDataLength { get; set; } = valueDataLength;

    /// <summary>The bytes of each of its numbers.</summary>
    public uint ValueDataSetSize { get; set; } = valueDataSetSize;

    /// <summary>
    /// Null for null input as well as for an empty raw range, so callers have to check the result.
    /// </summary>
    public float[]? ConvertRawToPct(float[]? rawValues) => ConvertRaw(rawValues, MinPct, MaxPct);

    public float[]? ConvertRawToSI(float[]? rawValues) => ConvertRaw(rawValues, MinSI, MaxSI);

    /// <summary>The values carried from the raw range onto another one and kept within it.</summary>
    /// <returns>None for a mode whose raw range is empty.</returns>
    public float[]? ConvertRaw(float[]? rawValues, float minTarget, float maxTarget)
    {
        var span = MaxRaw - MinRaw;
        // The span is the divisor below; zero would yield infinities or NaN instead of usable
        // values.
        if (rawValues is null || span == 0)
            return null;

        // The results go into a new array of the same length, so the caller's readings stay
        // unchanged and an empty array gives an empty one.
        var converted = new float[rawValues.Length];
        for (var i = 0; i < converted.Length; i++)
        {
            // With a raw range of 0 to 200 and a target of -50 to 50, a reading of 50 becomes 100
            // * 50 / 200 - 50 = -25.
            var value = (maxTarget - minTarget) * (rawValues[i] - MinRaw) / span + minTarget;
            // Readings outside the raw range end at the nearer limit: in the same example 250
            // gives 75, which is cut to 50.
            converted[i] = value < minTarget ? minTarget : value > maxTarget ? maxTarget : value;
        }

        return converted;
    }

    public override string ToString() =>
        $"[KivoModeInformation: Name={Name}, Number={Number}, Symbol={Symbol}, ValueDataLength={ValueDataLength}, "
        + $"ValueDataSetSize={ValueDataSetSize}, MinRaw={MinRaw}, MaxRaw={MaxRaw}, MinPct={MinPct}, MaxPct={MaxPct}, "
        + $"MinSI={MinSI}, MaxSI={MaxSI}, ValueFormatDataSetCount={ValueFormatDataSetCount}, "
        + $"ValueFormatDataSetType={ValueFormatDataSetType}, ValueFormatFigures={ValueFormatFigures}, "
        + $"ValueDataSetSize={ValueDataSetSize}, ValueFormatDecimals={ValueFormatDecimals}]";

    /// <summary>Collects what the hub tells of a mode, piece by piece.</summary>
    public sealed class Builder(int number)
    {
        public string Name { get; set; } = "";

        public int Number { get; set; } = number;

        /// <summary>
        /// If this and MaxRaw are both left at zero, the built mode has an empty raw range and its
        /// conversions return null.
        /// </summary>
        public float MinRaw { get; set; }

        public float MaxRaw { get; set; }

        public float MinPct { get; set; }

        public float MaxPct { get; set; }

        public float MinSI { get; set; }

        public float MaxSI { get; set; }

        public string Symbol { get; set; } = "";

        public uint ValueFormatDataSetCount { get; set; }

        public KivoModeInformationValueFormatType ValueFormatDataSetType { get; set; }

        public uint ValueFormatFigures { get; set; }

        public uint ValueFormatDecimals { get; set; }

        public uint ValueDataLength { get; set; }

        public uint ValueDataSetSize { get; set; }

        /// <summary>
        /// Arguments go by position, and many neighbours share a type, so two swapped ranges would
        /// still compile. Keep the order in step with the constructor. The result holds its own
        /// values; later changes to the builder don't reach it.
        /// </summary>
        public KivoModeInformation Build() => new(
            Name,
            Number,
            MinRaw,
            MaxRaw,
            MinPct,
            MaxPct,
            MinSI,
            MaxSI,
            Symbol,
            ValueFormatDataSetCount,
            ValueFormatDataSetType,
            ValueFormatFigures,
            ValueFormatDecimals,
            ValueDataLength,
            ValueDataSetSize);
    }
}
