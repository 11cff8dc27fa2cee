/*
 * Separates a program's run from a calibration's, as passed when a run is created.
 */
namespace Programming;

public enum ExecutionType
{
    Program = 0,
    Calibration = 1,
}
