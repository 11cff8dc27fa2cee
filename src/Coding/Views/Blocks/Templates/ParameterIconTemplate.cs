namespace Programming;

/// <summary>The sign over a parameter stands right above its socket. It is smaller on blocks that are lower.</summary>
internal static class ParameterIconTemplate
{
    private const float SocketHeight = 18;
    private const float ShareOfHeight = 0.27f;
    private const float Width = 48;

    public static void Build(EngineObject home)
    {
        var view = home.AddComponent<ParameterBlockView>().AlongLeft(Width).HeldAt(x: 0.5f, y: 0.5f);
        view.Icon = view.Pictogram("Icon").Spanning(toY: ShareOfHeight);
        view.Icon.RectTransform.OffsetMin = new(0, SocketHeight);
        view.Icon.RectTransform.OffsetMax = new(0, SocketHeight + 2);
    }
}
