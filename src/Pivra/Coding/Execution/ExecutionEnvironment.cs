namespace Programming;

/// <summary>What every run works against.</summary>
public sealed class ExecutionEnvironment;
