/*
 * Runs a hub update in a stepped world between App.Start and App.End, and turns its success into
 * the exit code.
 */
using Engine.Objects;
using Pivra;
using Tool.Hubs;

namespace Tool.Commands;

internal sealed class FlashCommand : IToolCommand
{
    public string Name => "flash";

    public string Arguments => "[FILE]";

    public string Summary => "updates a simulated hub that has an old firmware, with this image or the one that ships";

    public int Run(string[] args)
    {
        // The file is read before a world exists, so a wrong path fails early. Null stands for the
        // image that ships.
        var image = args switch
        {
            [] => null,
            [var file] => File.Exists(file) ? File.ReadAllBytes(file) : throw new ArgumentException($"There is no file {file}."),
            _ => throw new ArgumentException("Name one image, or none."),
        };

        using var world = World.CreateStepped();
        App.Start(world);
        var hasSucceeded = new HubUpdate(world).Run(image);
        App.End();
        return hasSucceeded ? 0 : 1;
    }
}
