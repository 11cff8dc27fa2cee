namespace Programming;

/// <summary>Names a strip without blocks. It equals only itself.</summary>
public sealed class DummyExecutionStripID : IExecutionStripID;
