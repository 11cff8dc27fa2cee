using System.Numerics;

namespace Programming;

/// <summary>The sign over a parameter stands right above its socket. It is smaller on blocks that are lower.</summary>
internal static class ParameterIconTemplate
{
    private const float SocketHeight = 18;
    private const float ShareOfHeight = 0.27f;
    private const float Width = 48;

    public static void Build(EngineObject home)
    {
        var view = home.AddComponent<ParameterBlockView>();
        view.Anchor(Vector2.Zero, new Vector2(0, 1), new Vector2(0.5f), Vector2.Zero, new Vector2(Width, 0));
        view.Icon = home.Transform.AddChild<Pictogram>("Icon", image => (image.KeepsAspect, image.TakesHits) = (true, false));
        view.Icon.RectTransform.AnchorMin = Vector2.Zero;
        view.Icon.RectTransform.AnchorMax = new Vector2(1, ShareOfHeight);
        (view.Icon.RectTransform.OffsetMin, view.Icon.RectTransform.OffsetMax) = (new Vector2(0, SocketHeight), new Vector2(0, SocketHeight + 2));
    }
}
