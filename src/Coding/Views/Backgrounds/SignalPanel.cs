namespace Programming;

/// <summary>
/// Lies on the body of a block that was built from other blocks, and shows the colour that its program gives it. Without
/// one it can't be seen.
/// </summary>
internal static class SignalPanel
{
    public static void AddTo(BlockViewBackgroundHandler handler, IBlockDefinition definition)
    {
        var body = handler.AllBackgroundImages[0].Transform.Parent!;
        var panel = body.Sliced("Signal", BodyParts.Sprite("signalPanel")).Tinted(Color.Clear).PassingHits().Stretch(
            left: BlockFactoryUtility.IsRoundedShape(definition.Shape) ? 2 : 14,
            right: definition.Shape == BlockShape.RegularData ? 12 : 20,
            top: 10,
            bottom: definition.ParameterDefinitions.Count > 0 ? 22 : 12);
        handler.AllSignalImages = [panel];
    }
}
