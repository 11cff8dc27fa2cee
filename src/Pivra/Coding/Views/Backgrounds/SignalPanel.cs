namespace Programming;

/// <summary>
/// Lies on the body of a block that was built from other blocks, and shows the colour that its program gives it. Without
/// one it can't be seen.
/// </summary>
internal static class SignalPanel
{
    public static void AddTo(BlockViewBackgroundHandler handler, IBlockDefinition definition)
    {
        var insets = new Border(
            Left: BlockFactoryUtility.IsRoundedShape(definition.Shape) ? 2 : 14,
            Bottom: definition.ParameterDefinitions.Count > 0 ? 22 : 12,
            Right: definition.Shape == BlockShape.RegularData ? 12 : 20,
            Top: 10);

        var body = handler.AllBackgroundImages[0].Transform.Parent!;
        var panel = body.AddPicture("Signal", "signalPanel");
        panel.RectTransform.Fill(insets);
        (panel.Color, panel.TakesHits) = (Color.Clear, false);
        handler.AllSignalImages = [panel];
    }
}
