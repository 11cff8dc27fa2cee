namespace Programming;

/// <summary>The round buttons on a block of the palette that is being edited. The caller places them.</summary>
internal static class ConfirmButtonTemplate
{
    public const float Size = 84;

    public static void BuildDelete(EngineObject home) => Build(home, "paletteDelete");

    public static void BuildUpgrade(EngineObject home) => Build(home, "paletteUpgrade");

    private static void Build(EngineObject home, string picture) => home.Area(Color.Clear).Center(width: Size, height: Size).With<ConfirmPaletteBlockButton>(button =>
    {
        button.DefaultIcon = BodyParts.Sprite(picture)!;
        button.DisabledIcon = BodyParts.Sprite(picture + "Disabled")!;
        button.ConfirmIcon = BodyParts.Sprite(picture + "Confirm")!;
        button.Image = button.Picture("Icon", button.DefaultIcon).Stretch();
    });
}
