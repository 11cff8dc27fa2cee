/*
 * Writes the gallery's files into the content folder, but only once the block colours have passed
 * a check for confusions.
 */
using Tool.Art;
using Tool.Art.Colors;

namespace Tool.Commands;

/// <summary>Makes the files of all pictures and colours that are put together by rules.</summary>
internal sealed class DrawCommand : IToolCommand
{
    public string Name => "draw";

    public string Arguments => "CONTENT";

    public string Summary => "draws the pictures of blocks, values and symbols into the content folder";

    public int Run(string[] args)
    {
        if (args is not [var content])
            throw new ArgumentException("Name the content folder.");

        // The pattern matches a list with at least one entry. The error then names all confusions,
        // one a line, and no file has been written yet.
        if (BlockColors.Confusions.ToList() is [_, ..] confusions)
            throw new FormatException(string.Join('\n', confusions));

        foreach (var file in Gallery.Files)
            file.WriteInto(content);

        return 0;
    }
}
