using System.Text;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The colours of blocks by name. Four of them make a set: they paint one enamelled tile.</summary>
public sealed class BlockCategoryColorLibrary : IManager
{
    /// <summary>Of composite blocks that were given no colour.</summary>
    public const string CompositeBlockColorName = "CompositeBlock";

    private const string LibraryFile = "Programming/ColorLibrary.json";
    private const string DefaultColorSetName = "Final_Undefined";

    private static readonly ILog Logger = LogManager.GetLogger<BlockCategoryColorLibrary>();
    private static readonly ClassWide<BlockCategoryColorLibrary> Registered = new();

    private static readonly Color Cyan = new(0, 1, 1);

    private Dictionary<string, Color> colors = [];

    public static BlockCategoryColorLibrary Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    /// <param name="hex">Two hexadecimal digits each for red, green and blue; what follows them doesn't count.</param>
    public static Color HexStringToColor(string hex) => Color.FromHex(hex.AsSpan().Trim()[..6]);

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        var file = App.World.Resources.Load<TextResource>(LibraryFile)
            ?? throw new FileNotFoundException($"The colours of blocks are missing: load the app's resources, which hold \"{LibraryFile}\".");
        colors = JsonParser.Parser.DeserializeJson<Dictionary<string, string>>(file.Text)!
            .ToDictionary(entry => entry.Key, entry => HexStringToColor(entry.Value));
    }

    public void TearDown()
    {
    }

    /// <summary>Cyan, with an error in the log, where there is no such colour.</summary>
    public Color GetColorFromName(string colorName)
    {
        if (colors.TryGetValue(colorName, out var color))
            return color;

        Logger.Error("No color with the color name: " + colorName + " found in the color library");
        return Cyan;
    }

    public ColorSet? GetColorSetFromName(string colorSetName) =>
        colors.ContainsKey(colorSetName + "_Top") ? ReadColorSet(colorSetName) : null;

    public ColorSet GetColorSetFromNameOrDefault(string colorSetName) =>
        GetColorSetFromName(colorSetName) ?? ReadColorSet(DefaultColorSetName);

    /// <param name="colorCategory">What the names of the sets begin with.</param>
    public ColorSet GetBlockColorSet(IBlockDefinition definition, string colorCategory)
    {
        var colorName = GetCategoryColorName(definition);
        if (GetColorSetFromName(colorCategory + "_" + colorName) is { } colorSet)
            return colorSet;

        Logger.Warn("No color with the color name: " + colorName + " found in the color library. Using default color");
        return GetColorSetFromNameOrDefault(colorName);
    }

    public ColorSet GetDefaultColorSet() => new("Default", Cyan, Lit(-30), Lit(60), Lit(-80));

    public void PrintColors()
    {
        var text = new StringBuilder("ColorLibrary contains these colors\n");
        foreach (var (name, color) in colors)
            text.Append("{Key, Value} : {").Append(name).Append(", ").Append(color).Append("}\n");
        Logger.Debug(text);
    }

    private static string GetCategoryColorName(IBlockDefinition definition) => definition.Category switch
    {
        Category.SensorTrigger or Category.SensorReporter => "Sensor",
        Category.AdvSensor or Category.UIControl => "AdvSensor",
        Category.Variable or Category.AdvVariable => "Variable",
        Category.Comparison or Category.Math or Category.AdvMath => "Math",
        Category.Composite => (definition as ICompositeBlockDefinition)?.SerializableBlockDefinition.colorName ?? CompositeBlockColorName,
        var category => category.ToString(),
    };

    private static Color Lit(int light)
    {
        var change = light / 255f;
        return new Color(MathF.Max(0, change), MathF.Min(1, 1 + change), MathF.Min(1, 1 + change));
    }

    private ColorSet ReadColorSet(string name) => new(
        name,
        GetColorFromName(name + "_Top"),
        GetColorFromName(name + "_Bottom"),
        GetColorFromName(name + "_Highlight"),
        GetColorFromName(name + "_Shadow"));

    /// <summary>The four tones of a tile.</summary>
    /// <param name="Name">The set that it really is: the one asked for may have been missing.</param>
    /// <param name="TopColor">Of what faces up.</param>
    /// <param name="BottomColor">Of what lies lower: most of the tile.</param>
    /// <param name="HighlightColor">Of the edge that catches the light.</param>
    /// <param name="ShadowColor">Of the edge that lies in its own shade.</param>
    public readonly record struct ColorSet(string Name, Color TopColor, Color BottomColor, Color HighlightColor, Color ShadowColor);
}
