using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>A sheet that can be moved along a ruler before the eye of the sensors, and its colours. Without one it is a bare hand.</summary>
internal sealed class Papers(SeenPaper seen)
{
    private const float FirstMark = 66;
    private const float AfterLastMark = 24;

    private static readonly SensedColor[] Colors = [.. Enum.GetValues<SensedColor>().OrderBy(color => (int)color)];

    public RectTransform Build(Transform table)
    {
        var place = table.Place("Papers");
        place.Text("Heading", "The sensors see", Letters.Small.Bold).AlongTop(height: 24);
        place.Text("Seen", "", Letters.Small.Right).AlongTop(height: 24).Showing(() => (seen.Color, seen.Distance), Describe);
        AddRuler(place);

        var choices = place.Place("Choices").AlongBottom(height: Sizes.LeastTap).Row(along: Align.Fill, across: Align.Fill);
        foreach (var color in Colors)
            AddChoice(choices, color);
        return place;
    }

    private static string Describe((SensedColor Color, int Distance) paper) =>
        $"{(paper.Color == SensedColor.None ? "no color" : $"{paper.Color}".ToLowerInvariant())} at {paper.Distance}";

    private static Color PaintOf(SensedColor color) => color == SensedColor.None ? Paints.Paper : Palette.Find((int)color);

    private void AddRuler(Transform place)
    {
        place.Sliced("Hub/Ruler").AlongTop(height: 42, top: 86);
        place.Picture("Hub/Eye", width: 42).TopLeft(left: 4, top: 36);

        // It reaches down over the ruler, so that a click on a mark moves the sheet there.
        var way = place.Area("Way", Color.Clear).AlongTop(height: 104, top: 24, left: FirstMark, right: AfterLastMark);
        for (var mark = 0; mark <= SeenPaper.Farthest; mark++)
            AddMark(way.Transform, mark);
        var sheet = way.Picture("Hub/Paper").Top().TakingHits();
        var hand = place.World.Sprite("Hub/Hand");
        var slider = way.With<Slider>(made => (made.MaxValue, made.HasWholeNumbers) = (SeenPaper.Farthest, true));
        slider.Knob = sheet.RectTransform;
        slider.ValueChanged += distance => seen.Distance = (int)distance;
        way.Following(() =>
        {
            slider.SetWithoutEvent(seen.Distance);
            sheet.OverrideSprite = seen.Color == SensedColor.None ? hand : null;
            sheet.Color = PaintOf(seen.Color);
        });
    }

    private static void AddMark(Transform way, int mark)
    {
        var spot = way.Place($"{mark}").Bottom(width: 32, height: 42).HungAt(x: (float)mark / SeenPaper.Farthest, y: 0);
        spot.Area("Line", Paints.Ink).PassingHits().Top(width: 2, height: mark % 5 == 0 ? 11 : 7);
        spot.Text("Number", $"{mark}", Letters.Small.Centered).AlongBottom(height: 24, bottom: 6);
    }

    private void AddChoice(Transform choices, SensedColor color)
    {
        var choice = choices.Place($"{color}").Pressable().With<Button>().OnClick(() => seen.Color = color);
        var rim = choice.Patch("Rim", Paints.Ink).Stretch(left: 1, right: 1);
        choice.Patch("Paint", PaintOf(color)).Stretch(left: 5, right: 5, top: 4, bottom: 4);
        if (color == SensedColor.None)
            choice.Picture(Sign.Question, size: 22).Tinted(Paints.FaintInk);
        choice.Following(() => rim.Enabled = seen.Color == color);
    }
}
