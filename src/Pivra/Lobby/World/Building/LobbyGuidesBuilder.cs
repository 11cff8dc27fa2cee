using Cardboard;

namespace Halix;

/// <summary>What points and tempts: the first start's arrow, the thought bubbles, and the flow controller's overlay.</summary>
internal static class LobbyGuidesBuilder
{
    public static void Build(Transform room, LobbyLayer models)
    {
        var layer = new LobbyLayer(room, "Guidance", depth: 0, models.Material);
        RectTransform Over(ModelType model, string name) => layer.Spot(name, layer.Behind(Cast.PlaceOf(model)), SmallWorldBuilder.FeetLine);

        LobbyLayer.Picture(Over(ModelType.GettingStarted, "Pointer"), "Guides/Arrow", material: null).Center(y: 400)
            .With<LobbyArrowAnimation>(made => made.OffsetCurve = new Curve(new CurveKey(0, 1), new CurveKey(0.5f, 0.9f), new CurveKey(1, 1)));
        foreach (var role in Cast.Roles.Where(role => role.Model != ModelType.CreativeCanvas))
            BuildBubble(Over(role.Model, $"Thought of {role.Model}"), role.Model);
        layer.Canvas.With<ThoughtController>();
        BuildFlow(room, models);
    }

    private static void BuildBubble(RectTransform home, ModelType model)
    {
        Image Puff(string name) => LobbyLayer.Picture(home, "Guides/" + name, material: null);
        Image[] puffs = [Puff("Puff").Center(-76, 336, width: 34, height: 34), Puff("Puff").Center(-92, 374), Puff("Bubble").Center(-30, 494)];
        var window = LobbyLayer.Picture(puffs[^1], "Guides/Window", material: null).Clipping().RectTransform;
        var picture = window.Picture("Picture", sprite: null).TopLeft();
        var modifiers = Array.ConvertAll(puffs, puff => puff.Pop(from: 0, seconds: 0.3f));
        home.With<ThoughtAnimation>(made => (made.GetModelType, made.BubbleImage, made.MaskRectTransform, made.ScaleModifiers) = (model, picture, window, modifiers));
    }

    private static void BuildFlow(Transform room, LobbyLayer models)
    {
        var overlay = room.World.Canvas("Highlight", CanvasOrder.Scene);
        overlay.TakesHits = false;
        var hole = overlay.Picture("Lobby/Guides/Hole").BottomLeft(width: 640, height: 640).HeldAt(0.5f, 0.26f);
        hole.With<Mask>(made => (made.IsInverse, made.ShowsShape) = (true, false));
        var darkening = hole.Area("Shade", Color.Clear).Inset(-6000).With<UIImageColorModifier>(made => (made.From, made.To, made.Duration) = (Paints.Shade.WithAlpha(0), Paints.Shade, Motions.Slow));
        room.With<LobbyFlowController>(made =>
        {
            (made.ModelsRoot, made.CanvasRect, made.OverlayContentRect) = (models.Canvas.Object, overlay.RectTransform, overlay.RectTransform);
            (made.InverseMask, made.OverlayColorModifier) = (hole.RectTransform, darkening);
        });
    }
}
