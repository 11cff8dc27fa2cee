namespace Programming;

/// <summary>How much of a strip may be copied: no more of a type than could still be taken from the palette.</summary>
/// <param name="restrictionsLeft">For each type of which there are only so many.</param>
internal sealed class CopyAllowance(IReadOnlyDictionary<string, int> restrictionsLeft, Predicate<string> isGreyedOut)
{
    private readonly Dictionary<string, int> left = new(restrictionsLeft);

    /// <summary>Ask it for one block after the other: it counts each that it lets pass.</summary>
    public bool StopsAt(IBlockDefinition block) => left.ContainsKey(block.TypeName) ? left[block.TypeName]-- < 1 : isGreyedOut(block.TypeName);
}
