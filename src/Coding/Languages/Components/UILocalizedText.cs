namespace Tovmark.Localization;

/// <summary>Builders add it with <see cref="Pivra.Wording.Saying"/>.</summary>
internal sealed class UILocalizedText : LocalizedListener
{
    [Authored] public bool usePrefix;
    [Authored] public string prefix = "";

    private bool hasBeenUpdated;

    /// <summary>Unless another is set, the one on its own object.</summary>
    [Authored]
    public Label Label { get => field ??= GetComponent<Label>()!; set; }

    /// <summary>Shown until a language has given a text.</summary>
    [Authored]
    public string DefaultText { get; set; } = "";

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!hasBeenUpdated)
            Label.Text = DefaultText;
    }

    protected override void OnLocalizedTextUpdated(string text)
    {
        Label.Text = usePrefix ? prefix + text : text;
        hasBeenUpdated = true;
    }
}
