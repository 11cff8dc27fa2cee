namespace Halix;

/// <summary>The moment at which a program enters or leaves a block whose name contains <see cref="blockName"/>.</summary>
public sealed class ShowBlock
{
    public string blockName = "";
    public EShowBlockState state;

    public bool IsIn(string instructionId) => instructionId.Contains(blockName, StringComparison.Ordinal);

    public bool IsReached(string instructionId, bool entered) => IsIn(instructionId) && entered == (state == EShowBlockState.Entered);
}
