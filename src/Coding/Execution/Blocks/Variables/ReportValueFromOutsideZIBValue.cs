namespace Programming.AtomicBlocks;

/// <summary>A value that the host has set.</summary>
internal sealed class ReportValueFromOutsideZIBValue(IParameter number) : GlobalVariableFetchValue(number)
{
    protected override string VariablePrefix => "e";
}
