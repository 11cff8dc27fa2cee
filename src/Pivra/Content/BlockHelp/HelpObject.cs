namespace Halix;

/// <summary>The block help of one culture, as its file has it.</summary>
public sealed class HelpObject
{
    public AllBlocks AllBlocks = new();
}
