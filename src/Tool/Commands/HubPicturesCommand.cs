/*
 * Checks its one argument and leaves the drawing to ConnectionPictures, which gets the folder
 * "resources/Connection". Only "resources" has to exist beforehand; its presence shows that the
 * argument is a content folder.
 */
using Tool.Models.Connecting;

namespace Tool.Commands;

internal sealed class HubPicturesCommand : IToolCommand
{
    public string Name => "hub-pictures";

    public string Arguments => "CONTENT";

    public string Summary => "draws the pictures of the connection dialog and of the hub's indicator into the content folder";

    public int Run(string[] args)
    {
        if (args is not [var content] || !Directory.Exists(Path.Combine(content, "resources")))
            throw new ArgumentException("Name the content folder.");

        ConnectionPictures.WriteInto(Path.Combine(content, "resources", "Connection"));
        return 0;
    }
}
