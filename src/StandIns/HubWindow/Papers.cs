using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using StandIns.Hubs.Devices;

namespace StandIns.HubWindow;

/// <summary>A sheet that can be moved along a ruler before the eye of the sensors, and more colours to choose from.</summary>
internal sealed class Papers(Craft craft, SeenPaper seen)
{
    private const float Width = 324;
    private const float FirstMark = 62 - Width / 2;
    private const float MarkDistance = 24;
    private const float Rise = 8;

    private static readonly SensedColor[] Colors = [.. Enum.GetValues<SensedColor>().OrderBy(color => (int)color)];

    private readonly Sprite unknown = craft.Picture("Unknown");

    public void Build(Transform table, float x, float y)
    {
        var place = Craft.Spot(table, "Papers", x, y);
        Craft.Write(place, "The sensors see", -Width / 2, 106, 17, HorizontalAlignment.Left, isBold: true);
        Craft.Write(place, () => (seen.Color, seen.Distance), Describe, Width / 2, 106, 17, HorizontalAlignment.Right);
        AddRuler(place);
        for (var i = 0; i < Colors.Length; i++)
            AddChoice(place, Colors[i], (i - (Colors.Length - 1) / 2f) * Width / Colors.Length, -86);
    }

    private static string Describe((SensedColor Color, int Distance) paper) =>
        $"{(paper.Color == SensedColor.None ? "no colour" : $"{paper.Color}".ToLowerInvariant())} at {paper.Distance}";

    private void AddRuler(Transform place)
    {
        var ruler = craft.Lay(place, "Ruler", 0, -12);
        for (var mark = 0; mark <= SeenPaper.Farthest; mark++)
            Craft.Write(ruler.Transform, $"{mark}", FirstMark + mark * MarkDistance, -6, 14);

        var length = SeenPaper.Farthest * MarkDistance;
        var way = place.AddChild<Image>("Way", made => made.Color = Color.Clear).RectTransform;
        way.Pin(new Vector2(0.5f), new Vector2(FirstMark + length / 2, 44), new Vector2(length, 64));
        craft.Lay(place, "Eye", 23 - Width / 2, 44, 42);
        var sheet = AddSheet(way, 0, 0);
        var slider = way.Object.AddComponent<Slider>(made => (made.MaxValue, made.HasWholeNumbers, made.Knob) = (SeenPaper.Farthest, true, sheet.RectTransform));
        slider.ValueChanged += distance => seen.Distance = (int)distance;
        way.Object.AddComponent<Follower>(made => made.Follow = () =>
        {
            slider.SetWithoutEvent(seen.Distance);
            Paint(sheet, seen.Color);
        });
    }

    private void AddChoice(Transform place, SensedColor color, float x, float y)
    {
        var sheet = AddSheet(place, x, y, 39);
        Paint(sheet, color);
        sheet.Object.Name = $"{color}";
        sheet.Object.AddComponent<Button>().Clicked += () => seen.Color = color;
        sheet.Object.AddComponent<Follower>(made => made.Follow = () =>
            sheet.RectTransform.AnchoredPosition = new Vector2(x, seen.Color == color ? y + Rise : y));
    }

    private Image AddSheet(Transform parent, float x, float y, float width = 54)
    {
        var sheet = craft.Lay(parent, "Paper", x, y, width);
        sheet.TakesHits = true;
        return sheet;
    }

    private void Paint(Image sheet, SensedColor color)
    {
        sheet.OverrideSprite = color == SensedColor.None ? unknown : null;
        sheet.Color = color == SensedColor.None ? Color.White : Palette.Find((int)color);
    }
}
