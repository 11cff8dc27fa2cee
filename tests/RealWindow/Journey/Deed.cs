namespace Journey;

/// <summary>Something that the child has done with mouse or keys, between two timestamps of the stopwatch.</summary>
public sealed record Deed(string What, long Start, long End);
