namespace Tool.Sounds.Music;

/// <summary>What one instrument plays in one section of a piece.</summary>
/// <param name="Level">In decibels; the tune has 0.</param>
/// <param name="Side">From −1 on the left to 1 on the right.</param>
internal sealed record Line(Instrument Instrument, string Notes, double Level = 0, double Side = 0);
