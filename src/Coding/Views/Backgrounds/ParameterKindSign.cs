namespace Programming;

/// <summary>
/// The two blocks that read a composite block's parameter share their icon, a numbered tag. Beside it, this tells the one
/// for yes and no from the one for numbers, by the signs that parameters of those kinds have everywhere.
/// </summary>
internal static class ParameterKindSign
{
    private const float Size = 50;

    public static void AddTo(BlockViewBackgroundHandler handler, ParameterValueType type)
    {
        var sign = handler.Pictogram("Kind").Center(width: Size, height: Size);
        sign.Sprite = BodyParts.Sprite(type == ParameterValueType.Boolean ? "icnParamBool" : "icnParamPlain");
        sign.RectTransform.AnchoredPosition = new(33, 0);
    }
}
