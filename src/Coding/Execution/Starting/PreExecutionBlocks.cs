namespace Programming;

/// <summary>The types of the blocks that run before a project's program, or beside it. None of them takes parameters.</summary>
/// <param name="Calibration">Runs in a row when the hardware has changed.</param>
/// <param name="Initialization">Runs in a row before every start.</param>
/// <param name="Backdrops">Each runs by itself while the program runs.</param>
internal sealed record PreExecutionBlocks(
    IReadOnlyList<string>? Calibration, IReadOnlyList<string>? Initialization, IReadOnlyList<string>? Backdrops);
