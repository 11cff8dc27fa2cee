/*
 * Carries the help entries of one language, which BlockHelpFormatter searches by ID.
 */
namespace Halix;

public sealed class AllBlocks
{
    public string language = "";
    public string updated = "";
    public Blocks[] blocks = [];
}
