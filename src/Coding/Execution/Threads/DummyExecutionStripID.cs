namespace Programming;

/// <summary>Names a strip without blocks. It equals only itself.</summary>
internal sealed class DummyExecutionStripID : IExecutionStripID;
