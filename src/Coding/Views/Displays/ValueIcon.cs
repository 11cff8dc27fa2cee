namespace Programming.Block.Views;

/// <summary>A value that is shown as a picture or as a dot of colour.</summary>
internal sealed class ValueIcon : UiComponent
{
    [Authored]
    public Image Picture { get; set; } = null!;

    /// <summary>Parts the dot from its plate.</summary>
    [Authored]
    public Image Border { get; set; } = null!;
}
