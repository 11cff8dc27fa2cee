using Halix;
using Newtonsoft.Json.Linq;
using Tool.Models;

namespace Tool.Course;

/// <summary>All that is written for one model in "content/course", and what is made of it.</summary>
internal sealed class ModelCourse
{
    private readonly string folder;
    private readonly List<ThemeText> themes;
    private readonly List<LibraryBlockText> blocks;

    public ModelCourse(string folder)
    {
        this.folder = folder;
        Model = Enum.TryParse<ModelType>(Path.GetFileName(folder), out var model) ? model : throw new FormatException($"{folder}: There is no such model.");
        themes = [.. Directory.GetFiles(folder, ThemeText.FileName, SearchOption.AllDirectories).Select(file => new ThemeText(Path.GetDirectoryName(file)!)).OrderBy(theme => theme.Id)];
        blocks = [.. FilesIn("blocks", "*.txt").Select(file => new LibraryBlockText(file))];
        if (themes.SelectMany(theme => theme.Activities).GroupBy(FolderOf).FirstOrDefault(alike => alike.Count() > 1) is { } twins)
            throw new FormatException($"{string.Join(" and ", twins.Select(twin => twin.Card.Folder))}: A model's activities need folders of different names.");
    }

    public ModelType Model { get; }

    /// <summary>Below the content folder; nothing else lies in them.</summary>
    public string[] OwnFolders => [Activities, Themes, Library];

    private string Activities => $"bundles/activities/{Model}".ToLowerInvariant();

    private string Themes => $"bundles/themes/{Model}".ToLowerInvariant();

    private string Library => $"streaming/ZIB/BlockLibrary/{Model}";

    /// <summary>Its blocks before their programs can be measured, which takes an app that knows them.</summary>
    public IEnumerable<(string Path, JToken Json)> RoughBlocks => Blocks(CanvasSetter.Heap);

    /// <summary>By their paths below the content folder. They need a running app.</summary>
    public IEnumerable<(string Path, JToken Json)> Records =>
    [
        .. Blocks(lines => CanvasSetter.ToWorkOn(lines)),
        .. themes.Select((theme, i) => ($"{Themes}/{theme.Name}.json", (JToken)theme.Record(Model, themes[..i]))),
        .. themes.SelectMany(theme => theme.Activities.SelectMany((activity, i) =>
            activity.Files(Model, theme.Activities.ElementAtOrDefault(i - 1)).Select(file => ($"{FolderOf(activity)}/{file.Key}", file.Value)))),
    ];

    /// <summary>Each drawing with the picture that is made of it.</summary>
    public IEnumerable<(string Path, string Drawing)> Pictures =>
    [
        .. themes.Select(theme => ($"{Themes}/pictures.bundle/{theme.Name}.webp", Path.Combine(theme.Card.Folder, "tile.svg"))),
        .. themes.SelectMany(theme => theme.Activities).Select(activity => ($"{FolderOf(activity)}/pictures.bundle/tile.webp", TileOf(activity))),
        .. Shared("briefings", "dynamicbriefings"),
        .. Shared("hints", "hints"),
    ];

    /// <exception cref="FormatException">A move doesn't fit the model, or has no calibration to count from.</exception>
    public void CheckMoves(ModelShelf models)
    {
        var activities = themes.SelectMany(theme => theme.Activities).ToList();
        new MoveRules(models[$"{Model}"]).Enforce(blocks.Select(block => block.Program).Concat(activities.SelectMany(activity => activity.Programs)));

        foreach (var theme in themes)
        {
            foreach (var activity in theme.Activities.Where(activity => activity.Card.Find("calibration") is null))
            {
                var offered = theme.IsFreePlay ? activities.SelectMany(any => any.Offered) : activity.Offered;
                if (offered.FirstOrDefault(type => GoesToPosition(type, within: [])) is { } found)
                    throw activity.Card["palette"].Head.Fault($"{found} goes to a position, and the hub may have counted for another model: name a calibration.");
            }
        }
    }

    /// <summary>An activity without a tile of its own, such as that of free play, has its theme's.</summary>
    private static string TileOf(ActivityText activity) =>
        Path.Combine(activity.Card.Folder, File.Exists(Path.Combine(activity.Card.Folder, "tile.svg")) ? "" : "..", "tile.svg");

    /// <param name="within">The blocks that lead to it, since one may use itself.</param>
    private bool GoesToPosition(string type, string[] within) => blocks.Find(block => type == $"/{Model}/{block.Name}") is { } found
        ? !within.Contains(type) && StripText.TypesIn(found.Program).Any(inner => GoesToPosition(inner, [.. within, type]))
        : MoveRules.GoesToPosition(type);

    private IEnumerable<(string, JToken)> Blocks(Func<List<Card.Line>, JObject> set) =>
        blocks.Select(block => ($"{Library}/{block.Name}/compositeBlock.json", (JToken)block.Record(set)));

    private IEnumerable<(string, string)> Shared(string name, string bundle) =>
        FilesIn(name, "*.svg").Select(file => ($"bundles/{bundle}/{Path.GetFileNameWithoutExtension(file)}.webp", file));

    private string FolderOf(ActivityText activity) => $"{Activities}/{Path.GetFileName(activity.Card.Folder)}";

    private string[] FilesIn(string name, string pattern) => Directory.Exists(Path.Combine(folder, name)) ? Directory.GetFiles(Path.Combine(folder, name), pattern) : [];
}
