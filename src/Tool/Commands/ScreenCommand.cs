/*
 * Lists the known screens, or shows one or many of them on a stage and stores what the display
 * captures as PNG. Run reads size and culture from the options, picks the screens and passes each
 * to Draw, which builds a fresh stage for it. The result of Draw becomes the exit code: 1 as soon
 * as one screen has a flaw.
 */
using System.Globalization;
using Engine.Platform;
using Tool.Screens;

namespace Tool.Commands;

/// <summary>Draws any screen on its own, and tells its flaws.</summary>
internal sealed class ScreenCommand : IToolCommand
{
    public string Name => "screen";

    public string Arguments => "[NAME PNG-OR-FOLDER | all FOLDER | PREFIX* FOLDER] [WIDTHxHEIGHT | phone] [CULTURE]";

    public string Summary => "lists all screens in their typical states, or draws one or many";

    public int Run(string[] args)
    {
        if (args.Length == 0)
        {
            foreach (var listed in ScreenList.All)
                Console.WriteLine(listed.Name);
            return 0;
        }

        if (args is not [var name, var target, .. var options] || options.Length > 2)
            throw new ArgumentException("Which screen, and where to? For example: screen kit kit.png 1024x768 de-DE");

        // Size and culture may come in either order: an option that is "phone" or begins with a
        // digit is a size, and the first other one is the culture. Without them it is the desktop
        // and "en-US".
        var screen = options.FirstOrDefault(IsSize) is { } size ? ScreenOf(size) : Stage.Desktop;
        // With predefinedOnly a made-up culture name raises an error instead of giving an empty
        // culture.
        var culture = CultureInfo.GetCultureInfo(options.FirstOrDefault(option => !IsSize(option)) ?? "en-US", predefinedOnly: true);
        // For a single screen the target may be the file itself or an existing folder, which then
        // gets a file named after the screen.
        if (name != "all" && !name.EndsWith('*'))
            return Draw(ScreenList.Named(name), Directory.Exists(target) ? FileIn(target, name) : target, screen, culture) ? 0 : 1;

        // Cuts off the star: "kit*" takes the names that begin with "kit", and "*" alone takes
        // all.
        var chosen = ScreenList.All.Where(listed => name == "all" || listed.Name.StartsWith(name[..^1], StringComparison.Ordinal));
        // Count goes through the whole list, so each screen is drawn even after a flawed one. All
        // or Any would stop at the first that decides the answer.
        return chosen.Count(listed => !Draw(listed, FileIn(target, listed.Name), screen, culture)) == 0 ? 0 : 1;
    }

    private static string FileIn(string folder, string screen) => Path.Combine(folder, screen + ".png");

    private static bool IsSize(string option) => option is "phone" or [>= '0' and <= '9', ..];

    /// <summary>
    /// "1024x768" splits into two parts and becomes a screen with the desktop's density. "1024" has
    /// only one part and gives the error. Parts that aren't whole numbers make int.Parse fail.
    /// </summary>
    private static Screen ScreenOf(string size) => size.Split('x') switch
    {
        ["phone"] => Stage.Phone,
        [var width, var height] => new Screen(int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture), Stage.Desktop.Dpi),
        _ => throw new ArgumentException($"\"{size}\" is no size: write it as in 1024x768."),
    };

    /// <returns>Whether it is without flaws.</returns>
    private static bool Draw(ListedScreen listed, string file, Screen screen, CultureInfo culture)
    {
        using var stage = new Stage(screen, culture);
        stage.Show(listed);
        new FileInfo(file).Directory!.Create();
        // The picture is stored before flaws are looked for, so a flawed screen can be looked at
        // too.
        File.WriteAllBytes(file, stage.World.Display.Capture().ToPng());

        // Cramped texts are only a hint: they go to the normal output and don't touch the result,
        // unlike the flaws below.
        foreach (var cramped in Flaws.CrampedTexts(stage.World))
            Console.WriteLine($"{listed.Name}: {cramped}");

        var flaws = Flaws.Of(stage.World).ToList();
        foreach (var flaw in flaws)
            Console.Error.WriteLine($"{listed.Name}: {flaw}");
        return flaws.Count == 0;
    }
}
