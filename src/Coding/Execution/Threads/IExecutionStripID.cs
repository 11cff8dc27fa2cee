namespace Programming;

/// <summary>Names what a thread runs: a scope runs at most one thread for each.</summary>
public interface IExecutionStripID;
