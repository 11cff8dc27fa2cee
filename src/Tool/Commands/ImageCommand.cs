/*
 * Makes the bytes of a firmware image for one hub model, stores them under a name derived from
 * model and version, and prints the path.
 */
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Tool.Commands;

internal sealed class ImageCommand : IToolCommand
{
    public string Name => "image";

    public string Arguments => "FOLDER [VERSION]";

    public string Summary => "makes a firmware image for the simulated hub, of the version that a new one runs or of another";

    public int Run(string[] args)
    {
        var model = HubModel.Hub64;
        var version = args switch
        {
            [_] => model.Firmware,
            [_, var text] when Version.Parse(text) is { Major: < 10, Minor: < 10, Build: < 100, Revision: >= 0 and < 10_000 } wanted => wanted,
            _ => throw new ArgumentException("Name a folder, and perhaps a version up to 9.9.99.9999."),
        };

        var path = Path.Combine(Directory.CreateDirectory(args[0]).FullName, FirmwareImage.FileName(model, version));
        File.WriteAllBytes(path, FirmwareImage.Make(model, version));
        Console.WriteLine(path);
        return 0;
    }
}
