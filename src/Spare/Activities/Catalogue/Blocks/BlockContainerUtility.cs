namespace Halix;

public static class BlockContainerUtility
{
    /// <summary>Appends the candidates whose names are new, and tells whether there were any.</summary>
    public static bool GetMergedBlocks(ref BlockContainerData[] blocks, BlockContainerData[] candidates)
    {
        var before = blocks.Length;
        blocks = [.. blocks, .. candidates.Except(blocks)];
        return blocks.Length > before;
    }

    /// <summary>Whether both hold the very same entries in the same order.</summary>
    public static bool IsEqual(ref BlockContainerData[] blocks, BlockContainerData[] others) =>
        blocks.SequenceEqual<BlockContainerData>(others, ReferenceEqualityComparer.Instance);

    public static bool Contains(BlockContainerData[] blocks, string name) => Array.Exists(blocks, block => block.Name == name);
}
