/*
 * Draws two blocks of red text on a pale ground: the counter's figures at the bottom left and the
 * texts of FrameCounter.PrintMe at the top right. Draw has FiguresOf format the figures only twice
 * a second and shows the kept list in between, while the extra texts are asked for anew on each
 * call. Both blocks call Underlay before their text, because it also sets the text colour.
 */
namespace Modules.Common.Features;

/// <summary>What the frame counter shows over the app.</summary>
internal sealed class FrameCounterOverlay
{
    private const float Margin = 10;
    private const float Rim = 4;
    private const float LabelWidth = 130;
    private const float Width = 270;
    private const float LineHeight = 20;

    /// <summary>Figures that change in every frame can't be read, and drawing them would be most of what they measure.</summary>
    private const double SecondsShown = 0.5;

    private List<(string Label, string Value)> figures = [];
    private double shownUntil;

    public void Draw(DeveloperGui gui, FrameCounter counter, bool withResources)
    {
        var now = counter.World.Clock.RealTime;
        // The first call finds shownUntil at 0 and fills the list at once. A change of
        // withResources shows only when the list is next renewed.
        if (now >= shownUntil)
            (figures, shownUntil) = (FiguresOf(counter, withResources), now + SecondsShown);

        DrawFigures(gui, figures);

        var place = new Rect(gui.ScreenSize.X - Width - Margin, Margin, Width, gui.ScreenSize.Y);
        // The ground covers just one line for each extra object, whereas the area for the texts
        // may reach down the whole screen.
        Underlay(gui, place with { Height = FrameCounter.PrintMe.Count * LineHeight });
        gui.Area(place, () => FrameCounter.PrintMe.ForEach(extra => gui.Text(extra.ToString() ?? "")));
    }

    /// <summary>Red can be read on little of what the app shows. Controls must still show through.</summary>
    private static void Underlay(DeveloperGui gui, Rect place)
    {
        gui.Color = Color.White.WithAlpha(0.7f);
        // The rim goes round the left, right and top: a width of 270 becomes 278, while the lower
        // edge stays at that of the place.
        gui.Fill(new Rect(place.X - Rim, place.Y - Rim, place.Width + 2 * Rim, place.Height + Rim));
        // Stays set on return, so that the text drawn next is red.
        gui.Color = new Color(1, 0, 0);
    }

    private static void DrawFigures(DeveloperGui gui, List<(string Label, string Value)> figures)
    {
        var height = figures.Count * LineHeight;
        // Measured from the bottom edge, so the block grows upwards: five figures are 100 high and
        // start 110 above the edge, six start 130 above it.
        var place = new Rect(Margin, gui.ScreenSize.Y - height - Margin, Width, height);
        Underlay(gui, place);
        gui.Area(place, () =>
        {
            foreach (var (label, value) in figures)
            {
                gui.Row(() =>
                {
                    gui.Text(label, LabelWidth);
                    gui.Text(value, Width - LabelWidth);
                });
            }
        });
    }

    private static List<(string Label, string Value)> FiguresOf(FrameCounter counter, bool withResources)
    {
        List<(string Label, string Value)> figures =
        [
            ("FPS: ", $"{counter.FramesPerSecond}"),
            ("maxDeltaTime: ", $"{counter.MaxDeltaTime:F4}"),
            ("RAM: ", $"{counter.Ram:F2}mb"),
            ("MaxRAMRate: ", $"{counter.MaxRamRate:F2}mb/s"),
            ("Execution speed: ", $"{counter.ExecutionSpeed:F3} ins/s"),
        ];
        if (withResources)
            figures.Insert(0, ("ResCount: ", $"Textures: {Texture.LoadedCount} Audios: {AudioClip.LoadedCount}"));
        return figures;
    }
}
