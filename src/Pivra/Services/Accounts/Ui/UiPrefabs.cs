namespace Kivo.Core.UI;

/// <summary>Where the templates of the services' own screens lie among the resources.</summary>
public sealed class UiPrefabs
{
    public string alertPopup { get; set; } = "Kivo/Ui/AlertPopup";
}
