namespace Halix;

/// <summary>Advice on batteries. The flow itself never shows it: a low battery is seen in the list of hubs.</summary>
public sealed class UIBatteryMessageContent : DismissableConnectionDialogContent
{
    [Authored]
    public string OldAndNewKey { get; set; } = "";

    [Authored]
    public string TypesKey { get; set; } = "";

    [Authored]
    public string BrandsKey { get; set; } = "";

    [Authored]
    public Label Text { get; set; } = null!;

    public override void SetContent(CompositionContent content) => Text.Text = Line(OldAndNewKey, "\n") + Line(TypesKey, "\n") + Line(BrandsKey, "");

    private static string Line(string key, string end) => new LocalizedString(key).Value is { Length: > 0 } text ? text + end : "";
}
