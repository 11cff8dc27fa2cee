/*
 * Gathers the mode data of an attached device piece by piece, in any order, until Build passes it
 * all to the constructor.
 */
namespace KivoDeviceSDK;

public sealed partial class KivoAttachedIOModeInformation
{
    public sealed class Builder
    {
        public int[]? InputModes { get; set; }

        public int[]? OutputModes { get; set; }

        public int[][]? AllowedModeCombinations { get; set; }

        public uint[]? AllowedModeCombinationMasks { get; set; }

        public int ModeCount { get; set; }

        public KivoModeInformation?[]? AttachedIOModeInformation { get; set; }

        /// <summary>
        /// Unset arrays are passed on as null and an unset ModeCount as 0; each call creates a new
        /// object.
        /// </summary>
        public KivoAttachedIOModeInformation Build() => new(
            InputModes,
            OutputModes,
            AllowedModeCombinations,
            AllowedModeCombinationMasks,
            ModeCount,
            AttachedIOModeInformation);
    }
}
