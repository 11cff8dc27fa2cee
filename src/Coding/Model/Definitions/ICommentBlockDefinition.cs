/*
 * Marks a definition as that of a comment, adding no members.
 */
namespace Programming;

public interface ICommentBlockDefinition : IBlockDefinition;
