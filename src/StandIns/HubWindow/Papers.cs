using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.HubWindow;

/// <summary>What the hub's sensors look at: a sheet of coloured paper that can be moved along a ruler, and more colours to choose from.</summary>
internal sealed class Papers(Craft craft, HubState hub)
{
    private const int Farthest = 10;
    private const float FirstMark = 48;
    private const float MarkDistance = 26;
    private const float Width = 320;

    private static readonly SensedColor[] Colors = Enum.GetValues<SensedColor>().OrderBy(color => (int)color).ToArray();

    private readonly View view = new(hub);

    public void Build(Transform table, float x, float y)
    {
        var place = Craft.Spot(table, "Papers", x, y);
        BuildRuler(place);
        for (var i = 0; i < Colors.Length; i++)
            AddPaper(place, Colors[i], (i - (Colors.Length - 1) / 2f) * Width / Colors.Length);
    }

    private void BuildRuler(Transform place)
    {
        var ruler = craft.Lay(place, "Ruler", 0, 40);
        ruler.TakesHits = true;
        craft.Lay(ruler.Transform, "Eye", 22 - Width / 2, 2).RectTransform.SizeDelta = new(34);
        for (var mark = 0; mark <= Farthest; mark++)
            Craft.Write(ruler.Transform, $"{mark}", FirstMark + mark * MarkDistance - Width / 2, -13, 12, width: MarkDistance);

        var way = Craft.Spot(ruler.Transform, "Way", FirstMark + Farthest * MarkDistance / 2f - Width / 2, 12, Farthest * MarkDistance, 40);
        var sheet = craft.Lay(way, "Paper");
        sheet.TakesHits = true;
        var slider = ruler.Object.AddComponent<Slider>(made => (made.MaxValue, made.HasWholeNumbers, made.Knob) = (Farthest, true, sheet.RectTransform));
        slider.ValueChanged += distance => view.Distance = (int)distance;
        slider.Object.AddComponent<Follower>(made => made.Follow = () =>
        {
            slider.SetWithoutEvent(hub.Distance);
            sheet.Color = ColorOf(hub.Color);
        });
    }

    private void AddPaper(Transform place, SensedColor color, float x)
    {
        var paper = craft.Lay(place, "Paper", x, -50);
        (paper.Color, paper.TakesHits) = (ColorOf(color), true);
        paper.RectTransform.SizeDelta = new Vector2(29, 40);
        paper.Object.AddComponent<Button>().Clicked += () => view.Color = color;
        paper.Object.AddComponent<Follower>(made => made.Follow = () =>
            paper.RectTransform.AnchoredPosition = new Vector2(x, hub.Color == color ? -42 : -50));
    }

    private static Color ColorOf(SensedColor color) => color == SensedColor.None ? Color.FromHex("#b08d5c") : Palette.Find((int)color);

    /// <summary>What lies before the sensors decides how much light comes back to them.</summary>
    private sealed class View(HubState hub)
    {
        public SensedColor Color
        {
            set
            {
                hub.Color = value;
                Reflect();
            }
        }

        public int Distance
        {
            set
            {
                if (value <= 3 && hub.Distance > 3)
                    hub.Passings++;
                hub.Distance = value;
                Reflect();
            }
        }

        private void Reflect()
        {
            var (r, g, b, _) = ColorOf(hub.Color);
            hub.Reflection = (int)(100 * (0.3f * r + 0.6f * g + 0.1f * b) * (1 - hub.Distance / (Farthest + 1f)));
        }
    }
}
