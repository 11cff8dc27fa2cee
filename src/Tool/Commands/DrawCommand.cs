using System.Text.Json;
using Tool.Art;
using Tool.Art.Colors;

namespace Tool.Commands;

/// <summary>Makes the files of the pictures and colours that are put together by rules.</summary>
internal sealed class DrawCommand : IToolCommand
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    public string Name => "draw";

    public string Arguments => "FOLDER";

    public string Summary => "draws the blocks' pictures and mixes their colours, into content/resources";

    public int Run(string[] args)
    {
        if (args is not [var resources])
            throw new ArgumentException("Name the folder of the packaged resources, content/resources.");

        if (BlockColors.Confusions.ToList() is [_, ..] confusions)
            throw new FormatException(string.Join('\n', confusions));

        foreach (var (name, drawings) in Gallery.All)
        {
            var folder = Directory.CreateDirectory(Path.Combine(resources, name)).FullName;
            foreach (var drawing in drawings)
                File.WriteAllText(Path.Combine(folder, drawing.Name + ".svg"), drawing.ToSvg());
        }

        File.WriteAllText(Path.Combine(resources, "Programming/ColorLibrary.json"), JsonSerializer.Serialize(new Dictionary<string, string>(BlockColors.All), Readable) + "\n");
        return 0;
    }
}
