/*
 * Gathers the values of one mode in settable properties until Build passes them to the constructor
 * of KivoModeInformation in one go. The number comes with the builder's creation; the other values
 * start at zero or as an empty text, and one that was never set goes through like that. Nothing is
 * checked here, neither ranges nor whether a minimum lies below its maximum.
 */
namespace KivoDeviceSDK;

public sealed partial class KivoModeInformation
{
    /// <summary>Collects what the hub tells of a mode, piece by piece.</summary>
    public sealed class Builder(int number)
    {
        public string Name { get; set; } = "";

        public int Number { get; set; } = number;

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
        /// The arguments go by position, and neighbours share a type, such as the six floats in a
        /// row, so two swapped ones would still compile.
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
