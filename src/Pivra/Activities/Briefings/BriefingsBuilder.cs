using System.Numerics;
using Cardboard;
using Programming;

namespace Halix;

/// <summary>Speech bubbles of paper. They lie over the blocks, and under the play canvas and the palette.</summary>
public static class BriefingsBuilder
{
    private const float ArrowLength = 24;

    /// <summary>A body that is lower is drawn smaller as a whole, since its round corners don't shrink.</summary>
    private const float LeastHeight = 60;

    public static void Build(World world)
    {
        var canvas = world.Canvas("BriefingsCanvas", CanvasOrder.PlayCanvas);
        (canvas.Mode, canvas.Object.Layer) = (CanvasMode.Camera, LayerManager.RenderLayer);
        canvas.With<ProgrammingCameraHookup>(made => (made.Canvas, made.PlaneDistance) = (canvas, 101));
        var widgets = canvas.Place("AtWidgets").Stretch();

        canvas.With<DynamicBriefingController>(made =>
        {
            (made.DynamicBriefingsRoot, made.WidgetBriefingsRoot) = (canvas.Place("AtBlocks").Stretch(), widgets);
            made.DynamicBriefingTemplate = new Template("Briefing", home => BuildBubble<UIDynamicBriefing>(home, AddButton));
            made.WidgetBriefingTemplate = new Template("WidgetBriefing", home => BuildBubble<UIWidgetBriefing>(home));
            made.WidgetAppearPositions =
            [
                new(EWidgetElement.Joystick, widgets.Place("Joystick").BottomLeft(left: 165, bottom: 288, width: 0, height: 0)),
                new(EWidgetElement.Slider, widgets.Place("Slider").BottomRight(right: 340, bottom: 288, width: 0, height: 0)),
                new(EWidgetElement.Button, widgets.Place("Button").BottomRight(right: 136, bottom: 224, width: 0, height: 0)),
            ];
        });
    }

    private static void AddButton(UIDynamicBriefing bubble)
    {
        bubble.Button = bubble.PivotRectTransform.Pressable().With<Button>();
        bubble.Button.With<SingleStep>();
    }

    private static void BuildBubble<T>(EngineObject home, Action<T>? finish = null) where T : UIBriefing, new()
    {
        home.Layer = LayerManager.RenderLayer;
        var place = home.Place().Center(width: 0, height: 0);
        Vector2[] sides = [new(0, 1), new(-1, 0), new(0, -1), new(1, 0)];
        var points = Array.ConvertAll(sides, side => Beside("Point", side, ArrowLength - 2, size: 0));
        var areas = Array.ConvertAll(sides, side => Beside("Area", side, ArrowLength / 2, ArrowLength));
        var body = points[0].Place("Body").Center(width: 0, height: 0);
        var look = body.Place("Look").Stretch();
        look.Shadow();
        look.Sliced("Briefings/Bubble").PassingHits();
        var picture = look.Picture("Picture", sprite: null).Inset(12);
        var sign = look.Picture(Sign.Info, size: 44);
        var arrow = areas[0].Place("Arrow");
        var tip = arrow.Picture("Briefings/Tip");

        place.With<T>(made =>
        {
            (made.PivotRectTransform, made.Arrow, made.AttatchPoints, made.Areas) = (body, arrow, points, areas);
            (made.ExpandedImage, made.ExpandedModifier, made.CollapsedModifier) = (picture, Appearing(picture, Color.White), Appearing(sign, Paints.Blue));
            made.Duration = Motions.Slow;
            finish?.Invoke(made);
        });
        place.Following(() =>
        {
            look.Transform.LocalScale = tip.Transform.LocalScale = new Vector3(Math.Clamp(body.Height / LeastHeight, 0, 1));
            picture.Enabled = picture.Sprite is not null;
        });

        RectTransform Beside(string name, Vector2 side, float distance, float size) =>
            place.Place(name).Center(side.X * distance, side.Y * distance, size, size).HungAt(0.5f + side.X / 2, 0.5f + side.Y / 2);
    }

    private static UIImageColorModifier Appearing(Image image, Color color) => image.Tinted(color.WithAlpha(0))
        .With<UIImageColorModifier>(made => (made.From, made.To, made.Duration) = (color.WithAlpha(0), color, Motions.Usual));
}
