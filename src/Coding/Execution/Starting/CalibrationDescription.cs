/*
 * Reduces a calibration to the type names of its blocks, in order, and compares calibrations by
 * them. CalibrationHandler keeps the description of the last successful run and skips a
 * calibration that equals it.
 */
using Kivo.Logger;

namespace Programming;

/// <summary>Tells calibrations apart by the blocks that they consist of.</summary>
internal sealed class CalibrationDescription(IReadOnlyList<string> calibrationSequence)
{
    private static readonly ILog Logger = LogManager.GetLogger<CalibrationDescription>();

    /// <summary>
    /// The separator keeps the sequences "ab", "c" and "a", "bc" from giving the same text.
    /// </summary>
    private readonly string calibrationSequenceSummary = string.Join('\0', calibrationSequence);

    /// <summary>Whether it means something only in its own project.</summary>
    public bool ContainsProjectBlocks { get; } = !calibrationSequence.All(ModelUtil.TypeNameIsLibraryBlock);

    /// <summary>
    /// Two nulls are equal, and null equals no description, so a forgotten calibration always leads
    /// to a new run.
    /// </summary>
    public static bool Equals(CalibrationDescription? a, CalibrationDescription? b) => a?.Equals(b) ?? b is null;

    public override bool Equals(object? other)
    {
        if (ReferenceEquals(this, other))
            return true;
        if (other is not CalibrationDescription description)
            return false;

        Logger.Debug($"CalDesc comparison: {calibrationSequenceSummary}' / '{description.calibrationSequenceSummary}'");
        return calibrationSequenceSummary == description.calibrationSequenceSummary;
    }

    /// <summary>
    /// Hashes the same text that Equals compares, so equal descriptions have equal hash codes.
    /// </summary>
    public override int GetHashCode() => calibrationSequenceSummary.GetHashCode(StringComparison.Ordinal);
}
