/*
 * Adds only the ICommentBlockDefinition marker to SerializableBlockDefinition, passing its
 * arguments on unchanged, so that comments can be told by their definition's type.
 */
namespace Programming;

internal sealed class CommentBlockDefinition(
    string typeName,
    Category category,
    BlockShape shape,
    IEnumerable<ParameterDefinition> parameterDefinitions,
    bool showSingleParameterIcon,
    long order,
    PaletteVisibilityMode paletteVisibility,
    IReadOnlyList<string>? tags)
    : SerializableBlockDefinition(typeName, category, shape, parameterDefinitions, showSingleParameterIcon, order, paletteVisibility, tags),
        ICommentBlockDefinition;
